import { PageStateEmpty, u } from '@atrio/toolkit';
import {
  showSheet,
  useBeginning,
  useCssVariables,
  usePassing,
  useScrollToTop,
  WrapperAppBar,
  WrapperEasyRefresh,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ShareDialog } from '../../widgets/share';
import type { TopCompaniesController } from './top_companies_controller';
import css from './top_companies_view.module.css';

type BarProps = { page: TopCompaniesController; title: ReactNode };

/** Clear over the header's picture, white once that has gone. */
export const TopCompaniesAppBar = ({ page, title }: BarProps) => {
  const bar = useCssVariables(() => ({
    '--passed': page.headerPassed,
    '--dark': page.headerPassed > 0.5 ? '100%' : '0%',
  }));
  return (
    <div ref={bar} className={css.place}>
      <WrapperAppBar
        className={css.bar}
        title={title}
        actions={
          <button type="button" className={css.share} aria-label="分享" onClick={() => share(page.shareUrl)}>
            <WrapperImage name="icon/icon_share" size={u(48)} color="currentcolor" />
          </button>
        }
      />
    </div>
  );
};

const share = (link: string) => showSheet(<ShareDialog model={{ type: 'other', link }} />);

type ViewProps = {
  page: TopCompaniesController;
  /** Scrolls away. */
  header: ReactNode;
  /** Stays under the app bar. */
  bar: ReactNode;
  hasMore: boolean;
  children: ReactNode;
};

/**
 * A header with a picture, a bar that stays when it has gone, and the companies. What is around it gives the
 * heights of header and bar, `--header` and `--bar`.
 */
export const TopCompaniesView = observer(({ page, header, bar, hasMore, children }: ViewProps) => {
  const passing = usePassing((progress) => {
    page.headerPassed = progress;
  });
  const pinned = useCssVariables(() => ({ '--pinned': Math.floor(page.headerPassed) }));
  const list = useBeginning(page.companies.status);

  return (
    <WrapperEasyRefresh
      ref={useScrollToTop(page)}
      list={page.companies}
      onRefresh={false}
      onLoad={hasMore ? undefined : false}
      className={css.scroller}
    >
      <div className={css.header}>
        <i ref={passing} className={css.passing} />
        {header}
      </div>
      <div ref={pinned} className={css.pinned}>
        {bar}
      </div>
      <div ref={list} className={css.list}>
        {children}
      </div>
    </WrapperEasyRefresh>
  );
});

/** What stands there where no company of the region is on the list. */
export const NoCompanies = () => (
  <PageStateEmpty text={'非常遺憾=。=\n當前該地區暫無上榜設計公司\n您可以看看其他周邊地區喲~'} />
);
