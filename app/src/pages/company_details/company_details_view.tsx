import { RoundTabIndicator, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { CompanyAppBar } from './company_app_bar';
import { CompanyBottomBar } from './company_bottom_bar';
import type { CompanyDetailsController } from './company_details_controller';
import { hasServiceGuarantee } from './company_details_texts';
import css from './company_details_view.module.css';
import { FloatQuotation, ImTip } from './company_floats';
import { CompanyHeader } from './company_header';
import { CompanyInfo, ServiceGuarantee } from './company_info';
import { Awards, DesignTeam } from './company_people';
import { followScroll } from './company_scroll';
import { Dynamics, Reviews, Unboxings, Videos } from './company_stories';
import { Works } from './company_works_view';

type Props = { company: CompanyDetailsController };

/** The page of a company that has been loaded. */
export function CompanyDetailsView({ company }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const appBar = useRef<HTMLDivElement>(null);
  const tabBar = useRef<HTMLDivElement>(null);
  useEffect(
    () =>
      followScroll(
        { scroller: scroller.current!, appBar: appBar.current!, tabBar: tabBar.current! },
        company,
      ),
    [company],
  );

  return (
    <div className={css.page}>
      <div ref={scroller} className={css.scroller}>
        <CompanyHeader company={company} />
        <div className={css.modules} data-guaranteed={hasServiceGuarantee(company.info) || undefined}>
          <ServiceGuarantee company={company} />
          <CompanyInfo company={company} />
          <Works company={company} />
          <Videos company={company} />
          <Reviews company={company} />
          <Unboxings company={company} />
          <DesignTeam company={company} />
          <Awards company={company} />
          <Dynamics company={company} />
        </div>
      </div>
      <CompanyBottomBar company={company} />
      <FloatQuotation company={company} />
      <CompanyAppBar ref={appBar} company={company} />
      <div ref={tabBar} className={css.tabs} inert>
        <SectionTabs company={company} />
      </div>
      <ImTip company={company} />
    </div>
  );
}

const SectionTabs = observer(({ company }: Props) => (
  <WrapperTabBar
    tabs={company.moduleTitles}
    index={company.tabIndex}
    onTap={company.onTabTap}
    isScrollable
    className={css.tabRow}
    labelStyle={{ size: 32 }}
    labelPadding={20}
    indicator={<RoundTabIndicator width={60} height={6} radius={3} bottomOffset={15} />}
  />
));
