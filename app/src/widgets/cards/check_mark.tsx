import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';

type CheckMarkProps = {
  company: { readonly certificateCheckStatus: number; readonly checkIdentityStatus: number };
  /** In design units. */
  size: number;
  className?: string;
};

/** Says who stands behind a company, where that has been proved. */
export function CheckMark({ company, size, className }: CheckMarkProps) {
  const mark = markOf(company);
  return mark ? (
    <WrapperImage name={`company/company_check_certificate_${mark}`} size={u(size)} className={className} />
  ) : null;
}

/** A certificate, of a team (3) or a person (4), says more than a checked identity. */
function markOf({ certificateCheckStatus, checkIdentityStatus }: CheckMarkProps['company']): string {
  if (certificateCheckStatus === 3) return 'team';
  if (certificateCheckStatus === 4) return 'personal';
  return checkIdentityStatus === 3 ? 'company' : '';
}
