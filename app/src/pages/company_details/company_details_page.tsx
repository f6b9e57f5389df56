import { BasePage, EmbeddedPage, PageStateRequestError } from '@atrio/toolkit';
import { CompanyAppBar } from './company_app_bar';
import { CompanyDetailsController } from './company_details_controller';
import { CompanyDetailsSkeleton } from './company_details_skeleton';
import { CompanyDetailsView } from './company_details_view';

/** Who a design company is, what it has built, what others say of it, what it costs, and how to reach it. */
export const CompanyDetailsPage = BasePage({
  name: 'CompanyDetailsPage',
  binding: () => new CompanyDetailsController(),
  backgroundColor: 'var(--ground)',
  loading: (company) => <CompanyDetailsSkeleton company={company} />,
  error: (company) => (
    <>
      <CompanyAppBar company={company} />
      <PageStateRequestError retry={() => company.onRetry()} failure={company.waitsFor.failure} />
    </>
  ),
  body(company) {
    // The platform's own accounts have pages of another kind, which take this one's place.
    if (company.info.isSelf) return <EmbeddedPage name="CompanyAtrioPage" isInPlace />;
    if (company.info.isSelfEditorialDepartment)
      return <EmbeddedPage name="CompanyHomePage" arguments={{ companyID: company.companyID }} isInPlace />;
    return <CompanyDetailsView company={company} />;
  },
});
