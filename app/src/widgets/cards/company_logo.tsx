import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import css from './company_logo.module.css';

type LogoProps = {
  url: string;
  /** In design units. */
  size: number;
  hasRing?: boolean;
  /** The picture that stands there without one. */
  placeholder?: string;
};

/**
 * A company's logo or a person's picture in a circle. What stands there without one, a house or a person, is laid down
 * for each place by itself: that two places differ is no mistake.
 */
export function CompanyLogo({ url, size, hasRing, placeholder = 'placeholder/bg_company_logo' }: LogoProps) {
  const drawn = <WrapperImage name={placeholder} size="100%" />;
  return (
    <WrapperCachedNetworkImage
      url={url}
      className={hasRing ? css.ringed : css.logo}
      style={{ width: u(size), height: u(size) }}
      background="#f6f6f6"
      placeholder={url ? undefined : drawn}
      errorWidget={drawn}
    />
  );
}
