import css from './asset_icon.module.css';

type AssetIconProps = {
  src: string;
  /** A CSS length. */
  size: string;
  /** The text's own colour when absent. */
  color?: string;
};

/** A drawing used as a stencil, so that it takes any colour. */
export function AssetIcon({ src, size, color = 'currentcolor' }: AssetIconProps) {
  return (
    <i
      className={css.icon}
      style={{ width: size, height: size, backgroundColor: color, maskImage: `url("${src}")` }}
    />
  );
}
