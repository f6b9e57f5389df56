/*
 * Draws two kinds of chat message, a work and a home owner's wishes, from the raw content that was
 * sent. Each card reads the content through its model while drawing and leaves the tap to its
 * caller.
 */
import type { JsonMap } from '@atrio/network';
import { u } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperImage } from '@atrio/widgets';
import { SentProfile, SentWork } from '../../im/message_content';
import css from './chat_cards.module.css';

/** A work that was sent. */
export function SentWorkCard({ content, onTap }: { content: JsonMap; onTap: () => void }) {
  const work = new SentWork(content);
  return (
    <button type="button" className={css.work} onClick={onTap}>
      <DesignImageNetwork src={work.cover} className={css.workCover} />
      {work.label && <span className={`${css.label} line1`}>{work.label}</span>}
      <strong className="line2">{work.title}</strong>
    </button>
  );
}

/** What a home owner wants. */
export function SentProfileCard({ content, onCall }: { content: JsonMap; onCall: () => void }) {
  // A unit is added only to a value that is there: '30' becomes '30坪', while an empty size stays
  // empty and ends as '無' instead of a bare unit. No call times join to an empty text, with the
  // same result.
  const info = new SentProfile(content);
  return (
    <div className={css.info}>
      <WrapperImage name="chat/chat_info_cover" className={css.infoCover} />
      <h3>{info.name}個人裝修信息</h3>
      <dl>
        <Item label="房屋所在城市" value={info.city} isHalf />
        <Item label="房屋面積" value={info.size && `${info.size}坪`} isHalf />
        <Item label="房屋格局" value={info.pattern} />
        <Item label="計劃裝修時間" value={info.planTime} isHalf />
        <Item label="裝修預算" value={info.budget && `${info.budget}萬`} isHalf />
        <Item label="方便通話時間" value={info.callTimes.join('\n')} />
        <Item label="備註" value={info.remark} />
      </dl>
      <p className={css.phoneLabel}>手機號碼</p>
      <button type="button" className={css.phone} onClick={onCall}>
        <WrapperImage name="icon/icon_contact_tel" size={u(32)} color="var(--brand)" />
        {info.tel}
      </button>
    </div>
  );
}

/**
 * `data-half` is left out altogether, not set to false, for entries of full width.
 */
const Item = ({ label, value, isHalf }: { label: string; value: string; isHalf?: boolean }) => (
  <div data-half={isHalf || undefined}>
    <dt>{label}</dt>
    <dd>{value || '無'}</dd>
  </div>
);
