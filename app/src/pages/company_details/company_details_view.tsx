/*
 * Lays out a loaded company and ties its scrolling to the controller. As the header passes, the
 * controller works out barsShown, which comes back here as a CSS variable that fades the tabs in.
 * followSections connects the scroller and the tab bar with the controller, and a tap on a tab
 * goes to onTabTap. The first frame draws only the header, the guarantee and the facts; the longer
 * sections follow one frame later.
 */
import { RoundTabIndicator, useCssVariables, usePassing, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { CompanyAppBar } from './company_app_bar';
import { CompanyBottomBar } from './company_bottom_bar';
import type { CompanyDetailsController } from './company_details_controller';
import { hasServiceGuarantee } from './company_details_texts';
import css from './company_details_view.module.css';
import { CompanyFacts, ServiceGuarantee } from './company_facts';
import { CompanyFloats } from './company_floats';
import { CompanyHeader } from './company_header';
import { Awards, DesignTeam } from './company_people';
import { Dynamics, Reviews, Unboxings, Videos } from './company_stories';
import { Works } from './company_works_view';
import { followSections } from './follow_sections';

type Props = { company: CompanyDetailsController };

/** The page of a company that has been loaded. */
export const CompanyDetailsView = observer(({ company }: Props) => {
  const scroller = useRef<HTMLDivElement>(null);
  // Reports the share of the header that has passed: at 0.5 the controller sets barsShown to about
  // 0.47.
  const header = usePassing(company.onHeaderPass);
  const tabBar = useCssVariables(() => ({ '--tabs-shown': company.barsShown }));
  // Runs after the elements are mounted, so both refs are filled and the assertions hold. What
  // followSections returns is handed to React as the cleanup, for when the page goes or the
  // company changes.
  useEffect(
    () => followSections({ scroller: scroller.current!, tabBar: tabBar.current! }, company),
    [company, tabBar],
  );
  // What lies below the first screen is drawn once that can be seen.
  const [isSeen, setSeen] = useState(false);
  // The cleanup cancels the frame, so a page that closes at once doesn't set state after it is
  // gone.
  useEffect(() => {
    const frame = requestAnimationFrame(() => setSeen(true));
    return () => cancelAnimationFrame(frame);
  }, []);

  // A false data-guaranteed would still be written out as "false", so it is turned into undefined,
  // which leaves the attribute off for styles that test its presence.
  return (
    <div className={css.page}>
      <CompanyAppBar company={company} />
      <CompanyBottomBar contacts={company.contacts} />
      <div ref={scroller} className={css.scroller}>
        <div ref={header}>
          <CompanyHeader company={company} />
        </div>
        <div className={css.modules} data-guaranteed={hasServiceGuarantee(company.info) || undefined}>
          <ServiceGuarantee company={company} />
          <CompanyFacts company={company} />
          {isSeen && (
            <>
              <Works company={company} />
              <Videos company={company} />
              <Reviews company={company} />
              <Unboxings company={company} />
              <DesignTeam company={company} />
              <Awards company={company} />
              <Dynamics company={company} />
            </>
          )}
        </div>
        <CompanyFloats company={company} />
      </div>
      <div ref={tabBar} className={css.tabs}>
        <SectionTabs company={company} />
      </div>
    </div>
  );
});

/**
 * While the tabs are faint, inert keeps them from taking taps and focus. areTabsClear turns true
 * shortly after barsShown reaches 0.8. The index counts within moduleTitles, which leaves out
 * empty groups, so the same index can mean different sections for two companies.
 */
const SectionTabs = observer(({ company }: Props) => (
  <div inert={!company.areTabsClear}>
    <WrapperTabBar
      tabs={company.moduleTitles}
      index={company.sections.index}
      onTap={company.onTabTap}
      isScrollable
      className={css.tabRow}
      labelStyle={{ size: 32 }}
      labelPadding={20}
      indicator={<RoundTabIndicator width={60} height={6} radius={3} bottomOffset={15} />}
    />
  </div>
));
