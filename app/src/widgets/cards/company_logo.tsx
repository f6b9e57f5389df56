import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import css from './company_logo.module.css';

type CompanyLogoProps = {
  url: string;
  /** In design units. */
  size: number;
  hasRing?: boolean;
};

/** A company's logo in a circle; a house for companies without one. */
export function CompanyLogo({ url, size, hasRing }: CompanyLogoProps) {
  const house = <WrapperImage name="placeholder/bg_company_logo" size="100%" />;
  return (
    <WrapperCachedNetworkImage
      url={url}
      className={hasRing ? css.ringed : css.logo}
      style={{ width: u(size), height: u(size) }}
      background="#f6f6f6"
      placeholder={url ? undefined : house}
      errorWidget={house}
    />
  );
}
