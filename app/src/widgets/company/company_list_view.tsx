import { u } from '@atrio/toolkit';
import { Bone, ListView, type RefreshNotifier, Skeleton, watchAppearance } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useRef } from 'react';
import type { ItemCompanyModel } from '../../models/item_company_model';
import css from './company_list_view.module.css';

type CompanyListViewProps = {
  list: RefreshNotifier<ItemCompanyModel>;
  /** Most of a company is in view: told once, and once more after each further page of the list. */
  onAppear: (company: ItemCompanyModel) => void;
  empty?: ReactNode;
  children: (company: ItemCompanyModel, index: number) => ReactNode;
};

/** The cards of a list of companies, one below the other, and what stands there while there are none. */
export const CompanyListView = ({ list, onAppear, empty, children }: CompanyListViewProps) => (
  <ListView
    list={list}
    empty={empty}
    rowGap={u(20)}
    skeleton={<CompanyListSkeleton />}
    className={css.rows}
    noticeClassName={css.notice}
  >
    {(company, index) => (
      <Seen list={list} company={company} onAppear={onAppear}>
        {children(company, index)}
      </Seen>
    )}
  </ListView>
);

type SeenProps = Pick<CompanyListViewProps, 'list' | 'onAppear'> & {
  company: ItemCompanyModel;
  children: ReactNode;
};

/** By company, how far its list had been loaded when it was last told of. */
const toldAt = new WeakMap<ItemCompanyModel, number>();

const Seen = observer(({ list: { page }, company, onAppear, children }: SeenProps) => {
  const root = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (toldAt.get(company) === page) return;
    const stop = watchAppearance(
      root.current!,
      () => {
        stop();
        toldAt.set(company, page);
        onAppear(company);
      },
      0.8,
    );
    return stop;
  }, [page, company, onAppear]);
  return <div ref={root}>{children}</div>;
});

const CompanyListSkeleton = () => (
  <div className={css.skeleton}>
    <Skeleton count={4} gap={20}>
      <div className={css.card}>
        <Bone width={224} height={256} />
        <div className={css.lines}>
          <Bone width={150} height={20} />
          <Bone width={300} height={20} top={16} />
          <Bone width={250} height={20} top={16} />
          <div className={css.bottom}>
            <Bone width={300} height={20} />
            <Bone width={250} height={20} top={16} />
          </div>
        </div>
      </div>
    </Skeleton>
  </div>
);
