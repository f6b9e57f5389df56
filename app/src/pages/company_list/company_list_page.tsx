/*
 * Puts together the page of companies: app bar, scrolling list, banner and drop-down menus, all
 * sharing one CompanyListController. Scrolling writes appBarOpacity, from which the bar takes its
 * opacity and the menu titles their corners. A tap on a title measures where the menus have to
 * open and passes that to the controller, which keeps it as menusTop for DropDownView. What is
 * confirmed in a panel goes straight to the filters, and they set off the new request.
 */
import { BasePage, u } from '@atrio/toolkit';
import {
  DropDownCascadeList,
  DropDownGrid,
  DropDownHeader,
  DropDownView,
  useCssVariables,
  usePassing,
  useScrollToTop,
  WrapperAppBar,
  WrapperEasyRefresh,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { regionControl } from '../../platform_settings/region_control';
import { ItemAdBanner } from '../../widgets/cards/item_ad_banner';
import { ItemCompany } from '../../widgets/cards/item_company';
import { CompanyListView } from '../../widgets/company';
import { CompanyEntrances } from './company_entrances';
import { CompanyListController } from './company_list_controller';
import css from './company_list_page.module.css';
import { CompanyTags } from './company_tags';

type ListProps = { list: CompanyListController };

/** The third tab, or a page: all design companies, narrowed by place, budget, style and what they are good at. */
export const CompanyListPage = BasePage({
  name: 'CompanyListPage',
  title: () => '找設計師',
  binding: () => new CompanyListController(),
  backgroundColor: 'var(--ground)',
  extendBodyBehindAppBar: true,
  appBar: (list) => <AppBar list={list} />,
  body: (list) => (
    <div className={css.page}>
      <Companies list={list} />
      <ItemAdBanner slot={list.banner} isNeedClose useSwiper={false} />
      <Menus list={list} />
    </div>
  ),
});

const AppBar = observer(({ list }: ListProps) => {
  // There may be no region yet. The button then holds nothing but icons, so it gets an aria-label;
  // otherwise the name itself serves as its label.
  const name = regionControl.defaultRegion?.name;
  const region = (
    <button
      type="button"
      className={css.region}
      aria-label={name ? undefined : '選擇地區'}
      onClick={list.onRegionSelected}
    >
      <WrapperImage name="common/icon_loaction_q" size={u(40)} color="var(--brand)" />
      <span className="line1">{name}</span>
      <WrapperImage name="common/icon_arrow_fill_down_q" size={u(32)} />
    </button>
  );
  // As a tab the page shows the region button in the leading place. Opened as a page of its own,
  // it leaves that place to WrapperAppBar and uses the button as its title.
  const { isTab } = list.scope;
  return (
    <div ref={useCssVariables(() => ({ '--opacity': list.appBarOpacity }))} className={css.place}>
      <WrapperAppBar
        className={css.bar}
        leading={isTab ? region : undefined}
        title={isTab ? undefined : region}
        actions={
          <>
            <button type="button" className={css.icon} aria-label="搜索" onClick={list.onSearchIconTap}>
              <WrapperImage name="search/search_icon" size={u(48)} />
            </button>
            <button type="button" className={css.icon} aria-label="消息" onClick={list.onMessageIconTap}>
              <WrapperImage name="home/home_icon_msg" size={u(48)} />
            </button>
          </>
        }
      />
    </div>
  );
});

const Companies = observer(({ list }: ListProps) => {
  const { companies, filters } = list;
  // The progress is only written here. This component doesn't read appBarOpacity while rendering,
  // so MobX has no cause to render the whole list again as it scrolls.
  const fade = usePassing((progress) => {
    list.appBarOpacity = progress;
  });

  // While a menu is open the scroller has the class css.still. The position of the menus is
  // measured once, at the tap, and would not follow a later scroll.
  return (
    <WrapperEasyRefresh
      ref={useScrollToTop(list)}
      list={companies}
      onRefresh={false}
      className={`${css.scroller} ${filters.dropDownController.isExpanded ? css.still : ''}`}
    >
      <div className={css.content}>
        <div ref={fade} className={css.fade} />
        <CompanyEntrances list={list} />
        <MenuTitles list={list} />
        <CompanyTags filters={filters} />
        <div className={css.companies}>
          <CompanyListView list={companies} onAppear={list.listExposure}>
            {(company) => <ItemCompany model={company} onTap={list.onItemTap} />}
          </CompanyListView>
        </div>
      </div>
    </WrapperEasyRefresh>
  );
});

/** Stays under the app bar, where its corners become square. */
const MenuTitles = ({ list }: ListProps) => {
  // A switch rather than a gradual value: at an opacity of 0.6 it is 1, and only at a full 1 does
  // it become 0.
  const titles = useCssVariables(() => ({ '--round': list.appBarOpacity < 1 ? 1 : 0 }));
  return (
    <div ref={titles} className={css.menus}>
      <DropDownHeader
        controller={list.filters.dropDownController}
        onTap={() => list.onDropDownTap(makeRoomBelow(titles.current!))}
      />
    </div>
  );
};

/** Answers where the menus begin. On a phone on its side they have room only once the titles are at the top. */
function makeRoomBelow(titles: HTMLElement): number {
  // The titles must lie inside the element with css.page, since the result of closest() is used
  // without a check.
  const page = titles.closest(`.${css.page}`)!;
  // Both edges are measured from the viewport, so their difference is the distance within the
  // page: a bottom of 300 and a page top of 20 give 280. It is a function because it is needed
  // both before and after scrolling.
  const lowerEdge = () => titles.getBoundingClientRect().bottom - page.getBoundingClientRect().top;
  // On a page 360 high, a lower edge at 280 is past the middle at 180, so the titles are scrolled
  // up and measured again. At 150 nothing moves and 150 is the answer.
  if (lowerEdge() > page.clientHeight / 2) titles.scrollIntoView();
  return lowerEdge();
}

/**
 * The props are taken apart inside the observer, so a new menusTop moves the view. The panels have
 * to keep the order of the titles in dropDownController. The confirm handlers are arrow functions
 * on the filters and can be passed on without losing their object.
 */
const Menus = observer(({ list: { filters, menusTop } }: ListProps) => (
  <DropDownView
    controller={filters.dropDownController}
    top={`${menusTop}px`}
    panels={[
      <DropDownCascadeList
        key="address"
        choices={filters.addresses}
        onConfirm={filters.onAddressDropDownsConfirm}
      />,
      <DropDownGrid
        key="budget"
        title="裝修預算"
        choices={filters.budgets}
        onConfirm={filters.onBudgetDropDownItemChanged}
      />,
      <DropDownGrid
        key="style"
        title="裝修風格"
        choices={filters.styles}
        onConfirm={filters.onStyleDropDownsConfirm}
        confirmText="篩選"
      />,
    ]}
  />
));
