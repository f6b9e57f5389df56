/*
 * Draws the row of three shortcut buttons at the top of the company list and passes their taps to
 * the controller. The wrapper is an observer that reads constructionUpdateCount while rendering,
 * so the third subtitle follows the count, including its fall to zero once the news has been seen.
 * The count goes down to ConstructionNews as a plain number.
 */
import { CustomSwiper, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import css from './company_entrances.module.css';
import type { CompanyListController } from './company_list_controller';

/** Three ways to go on from the company list. */
export const CompanyEntrances = observer(({ list }: { list: CompanyListController }) => (
  <div className={css.entrances}>
    <Entrance
      icon="company_calculate_quotation"
      title="算報價"
      subtitle="3秒算裝修報價"
      color="#233d90"
      onTap={list.onQuotationTap}
    />
    <Entrance
      icon="company_prime"
      title="Atrio優選公司"
      subtitle="8項服務保障"
      color="#cc3c27"
      onTap={list.onPrimeTap}
    />
    <Entrance
      icon="company_construction"
      title="施工動態"
      subtitle={<ConstructionNews count={list.constructionUpdateCount} />}
      color="#a35e19"
      onTap={list.onConstructionTap}
    />
  </div>
));

/**
 * The icon is a bare name, to which Entrance adds the company/ folder. The subtitle is a node
 * because one entrance passes a component there.
 */
type EntranceProps = { icon: string; title: string; subtitle: ReactNode; color: string; onTap: () => void };

const Entrance = ({ icon, title, subtitle, color, onTap }: EntranceProps) => (
  <button type="button" className={css.entrance} style={{ color }} onClick={onTap}>
    <WrapperImage name={`company/${icon}`} size="100%" />
    <p className={css.title}>{title}</p>
    <div className={css.subtitle}>{subtitle}</div>
  </button>
);

/** What is behind the entrance, in turn with how much of it is new. */
function ConstructionNews({ count }: { count: number }) {
  const purpose = '追蹤全過程';
  // Without news there is nothing to alternate with, so the text stands still. A count of 5 takes
  // turns as 5條更新, and 120 is cut to 99+條更新.
  if (count <= 0) return purpose;
  return (
    <CustomSwiper
      itemCount={2}
      itemBuilder={(line) =>
        line === 0 ? purpose : <span className={css.news}>{count > 99 ? '99+' : count}條更新</span>
      }
    />
  );
}
