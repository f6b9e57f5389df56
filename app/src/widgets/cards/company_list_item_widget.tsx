/*
 * Draws one company as a card, leaving out the parts for which the model has nothing to show. A
 * tap on the name, the chips, the pictures or the rest of the card leads to the same onTap, while
 * the chat button goes its own way through openChat. The chips come from countChips, and the
 * avatar joins the logo with the mark of what has been proved about the company.
 */
import { numberFormat } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { toIMPage } from '../../actions/consult_manager';
import type { CompanyListItemModel } from '../../models/company_list_item_model';
import { AdEvent } from '../../statistics/ad_event';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { CopySelection } from '../common';
import { CardTap } from './card_tap';
import { CheckMark } from './check_mark';
import css from './company_list_item_widget.module.css';
import { CompanyLogo } from './company_logo';

type CompanyListItemWidgetProps = {
  model: CompanyListItemModel;
  /** The page that a chat is opened from, by its code. */
  chatFromType: number;
  /**
   * Without it the card has no CardTap, and taps on the name, chips and pictures do nothing.
   */
  onTap?: (model: CompanyListItemModel) => void;
  /** After the chat button. */
  children?: ReactNode;
};

/** A design company with its numbers, latest pictures and a way to chat. */
export const CompanyListItemWidget = observer(
  ({ model, chatFromType, onTap, children }: CompanyListItemWidgetProps) => {
    // Shared by the inner buttons and CardTap. The inner ones have tabIndex -1, so the keyboard
    // stops at the card once and not at each strip.
    const tap = () => onTap?.(model);
    const { distanceText, imageList } = model;
    const chips = countChips(model);
    // CardTap is a sibling of the chat button and not its parent, so a tap on chat doesn't open
    // the company as well. Any hasIm other than 0 shows that button.
    return (
      <article className={css.company}>
        <div className={css.name}>
          <Avatar model={model} />
          <div className={css.title}>
            <button type="button" className={css.copy} tabIndex={-1} onClick={tap}>
              <CopySelection text={model.name} />
            </button>
            {model.isAd && <WrapperImage name="icon/icon_vip" alt="推廣" size={u(28)} />}
          </div>
          {model.hasIm !== 0 && (
            <button type="button" className={css.chat} onClick={() => openChat(model, chatFromType)}>
              <WrapperImage name="company/company_chat" size={u(32)} />
              {model.imButtonText}
            </button>
          )}
          {children}
        </div>
        <p className={css.budget}>
          <span className="line1">整屋預算：{model.costCn}</span>
          {distanceText && (
            <span className={css.distance}>
              <WrapperImage name="home/item_location_white" size={u(26)} color="#999" />
              {distanceText}
            </span>
          )}
        </p>
        {model.displayConstructionRegion && (
          <p className={`${css.line} line1`}>接案地區：{model.displayConstructionRegion}</p>
        )}
        {model.styleCn && <p className={`${css.line} line1`}>擅長風格：{model.styleCn}</p>}
        {chips.length > 0 && (
          <button type="button" className={css.strip} tabIndex={-1} onClick={tap}>
            {chips.map(({ text, isUnboxing }) => (
              <span key={text} className={isUnboxing ? `${css.chip} ${css.unboxing}` : css.chip}>
                {text}
              </span>
            ))}
          </button>
        )}
        {imageList.length > 0 && (
          <button type="button" className={css.strip} tabIndex={-1} onClick={tap}>
            {imageList.map(({ id, coverImg, appJumpModel }, index) => (
              <span key={`${index} ${id}`} className={css.picture}>
                <WrapperCachedNetworkImage url={coverImg.url} />
                {appJumpModel.page_type === 204 && (
                  <WrapperImage name="icon_play" alt="影片" size={u(48)} className={css.play} />
                )}
              </span>
            ))}
          </button>
        )}
        {onTap && <CardTap label={model.name} onTap={tap} />}
      </article>
    );
  },
);

/**
 * CheckMark draws nothing when neither a certificate nor an identity has been proved, which leaves
 * the bare logo.
 */
function Avatar({ model }: { model: CompanyListItemModel }) {
  return (
    <div className={css.avatar}>
      <CompanyLogo url={model.logoUrl} size={64} hasRing />
      <CheckMark company={model} size={24} className={css.mark} />
    </div>
  );
}

/**
 * The texts serve as React keys in the card, so each chip needs wording of its own. With all
 * counts at zero the list is empty and the card leaves out the whole strip.
 */
function countChips(model: CompanyListItemModel): { text: string; isUnboxing?: boolean }[] {
  // Videos count as works: 8 works and 3 videos give "作品數：11".
  const works = model.workCount + model.videosAmount;
  const { allInteractCount, collectCount, unboxingArticlesCount } = model;
  // A count of zero puts false in its place, and the filter takes it out; the order of the others
  // stays.
  return [
    works > 0 && { text: `作品數：${numberFormat(works)}` },
    allInteractCount > 0 && { text: `作品收藏：${numberFormat(allInteractCount)}` },
    collectCount > 0 && { text: `公司收藏：${numberFormat(collectCount)}` },
    unboxingArticlesCount > 0 && {
      text: `${numberFormat(unboxingArticlesCount)}篇業主開箱`,
      isUnboxing: true,
    },
  ].filter((chip) => chip !== false);
}

/**
 * Both statistics are logged before the chat is asked for, so they count the tap, whether or not a
 * chat comes of it.
 */
function openChat({ id, name, userId }: CompanyListItemModel, chatFromType: number): void {
  FirebaseEvent.add('SL_JSTXDJ');
  AdEvent.logEvent('VIEW_COMPANY', { COMPANY: name, CONVERSION: 'CONTACT' });
  // Not awaited: the click handler returns at once and nothing here depends on the outcome.
  void toIMPage(id, chatFromType, userId);
}
