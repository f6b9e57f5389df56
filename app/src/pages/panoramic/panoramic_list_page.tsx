import { BasePage, NavBar } from '@atrio/ostra_mvc';
import { u } from '@atrio/toolkit';
import { OwnEasyRefresh, Waterfall, WrapperImage, watchAppearance } from '@atrio/widgets';
import { useEffect, useRef } from 'react';
import type { WorkModel } from '../../models/work_model';
import { WaterfallFlowSkeleton } from '../../widgets/cards/waterfall_flow_skeleton';
import { WorkListItemWidget2 } from '../../widgets/cards/work_list_item_widget';
import { PanoramicListController } from './panoramic_list_controller';
import css from './panoramic_list_page.module.css';

const space = { gap: u(12), rowGap: u(14) };

/** Homes that one can turn around in. */
export const PanoramicListPage = BasePage({
  name: 'PanoramicListPage',
  binding: () => new PanoramicListController(),
  backgroundColor: 'var(--ground)',
  appBar: (list) => (
    <NavBar
      title="720˚環景"
      actions={
        <button type="button" className={css.search} aria-label="搜尋" onClick={list.onNavigationSearchClick}>
          <WrapperImage name="icon/icon_search" size={22} />
        </button>
      }
    />
  ),
  load: () => <WaterfallFlowSkeleton {...space} padding={`${u(24)} ${u(12)}`} />,
  body: (list) => (
    <OwnEasyRefresh controller={list}>
      <div className={css.works}>
        <Waterfall items={list.items} {...space}>
          {(work, index) => <Work list={list} work={work} index={index} />}
        </Waterfall>
      </div>
    </OwnEasyRefresh>
  ),
});

type WorkProps = { list: PanoramicListController; work: WorkModel; index: number };

function Work({ list, work, index }: WorkProps) {
  const root = useRef<HTMLDivElement>(null);
  useEffect(() => watchAppearance(root.current!, () => list.onListItemAppear(work)), [list, work]);
  return (
    <div ref={root}>
      <WorkListItemWidget2
        index={index}
        model={work}
        onTap={list.onListItemClick}
        onCompanyTap={list.onListItemCompanyClick}
      />
    </div>
  );
}
