/*
 * Draws two modules of a company's page, the design team and its awards. Each returns null when it
 * has nothing to show, so neither its section nor its exposure event exists then. Taps in the team
 * module go to handlers of the contacts, while the awards open their own sheet from the same list
 * that fills the card.
 */
import { u } from '@atrio/toolkit';
import { ExpandableTextOneLine, showSheet, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { AwardItem } from './award_item';
import { AwardsDialog } from './awards_dialog';
import type { CompanyDetailsController } from './company_details_controller';
import { designerText, hasTeam } from './company_details_texts';
import { CompanyModule } from './company_module';
import css from './company_people.module.css';
import { SideRow } from './side_row';

type Props = { company: CompanyDetailsController };

/** What its designers believe in, where else one finds them, and who they are. */
export const DesignTeam = observer(({ company: { info, contacts } }: Props) => {
  // This decides on the card as a whole. The concept, each channel and the designers are then
  // tested one by one, so the card can hold any mix of them.
  if (!hasTeam(info)) return null;
  return (
    <CompanyModule section="團隊" event="設計團隊模塊" title="設計團隊" className={css.team}>
      {info.conceptRemark && (
        <div className={css.concept}>
          <h3>設計理念</h3>
          <ExpandableTextOneLine
            text={info.conceptRemark}
            maxLines={3}
            isExpand={false}
            className={css.words}
            more="…繼續閱讀"
            onExpand={() => FirebaseEventV2.companyDetailElement('理念繼續閱讀')}
          />
        </div>
      )}
      <div className={css.channels}>
        {info.facebook && <Channel icon="share/icon_share_fb" label="FB社群" onTap={contacts.onFBIconTap} />}
        {info.line && (
          <Channel icon="share/icon_share_line" label="添加LINE" onTap={contacts.onLineIconTap} />
        )}
        {info.website && (
          <Channel
            icon="company/company_server_url"
            label="查看官網"
            background="var(--ground)"
            onTap={contacts.onOfficialIconTap}
          />
        )}
      </div>
      {info.designers.length > 0 && (
        <SideRow className={css.designers} event="設計師圖片側滑">
          {info.designers.map((designer) => (
            <article key={designer.id} className={css.designer}>
              <WrapperCachedNetworkImage url={designer.avatar.url} className={css.avatar} />
              <h3 className="line1">{designer.name}</h3>
              <p className="line1">{designerText(designer)}</p>
              <button type="button" onClick={contacts.onFindDesignerTap}>
                找我設計
              </button>
            </article>
          ))}
        </SideRow>
      )}
    </CompanyModule>
  );
});

type ChannelProps = { icon: string; label: string; background?: string; onTap: () => void };

/**
 * Without a background the inline style sets nothing and the stylesheet decides. The website's
 * channel is the one that passes a colour.
 */
const Channel = ({ icon, label, background, onTap }: ChannelProps) => (
  <button type="button" className={css.channel} style={{ background }} onClick={onTap}>
    <WrapperImage name={icon} size={u(40)} />
    <u>{label}</u>
  </button>
);

/** The latest awards; a sheet holds them all. */
export const Awards = observer(({ company: { info } }: Props) => {
  // Honours without a name are dropped within their year, and the order of the years is kept. A
  // 2021 with two named honours and one unnamed becomes "2021年" with two.
  const years = info.honorsTimeline.map(({ year, honors }) => ({
    year: `${year}年`,
    honors: honors.filter(({ name }) => name),
  }));
  // The card below reads years[0] unchecked, so an empty timeline has to leave here.
  if (!years.length) return null;
  const showAll = () => {
    FirebaseEventV2.companyDetailElement('獲獎經歷全部');
    showSheet(<AwardsDialog years={years} />, { height: 0.8, radius: 20 });
  };
  // The first year is shown as the latest, with three honours at most. Nothing here sorts, so the
  // timeline must arrive with its newest year first.
  return (
    <CompanyModule section="獲獎" event="獲獎經歷模塊" title="獲獎經歷" onMoreTap={showAll}>
      <div className={css.awards}>
        <AwardItem year={years[0].year} honors={years[0].honors.slice(0, 3)} />
      </div>
    </CompanyModule>
  );
});
