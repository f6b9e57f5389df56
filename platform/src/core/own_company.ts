import type { Company } from '../world';
import { ApiError } from './api_error';
import type { Call } from './call';

/** The company for which the signed-in designer answers; home owners have none. */
export function ownCompany({ member, world }: Call): Company {
  const company = world.companies.find(({ id }) => id === member.companyId);
  if (!company) throw new ApiError(403, '只有設計公司可以使用這項功能');
  return company;
}
