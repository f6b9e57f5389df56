import css from './asset_icon.module.css';

type AssetIconProps = {
  src: string;
  /** A CSS length. */
  size: string;
};

/** A drawing used as a stencil: it takes the colour of the text around it. */
export function AssetIcon({ src, size }: AssetIconProps) {
  return <i className={css.icon} style={{ width: size, height: size, maskImage: `url("${src}")` }} />;
}
