/*
 * Draws a video with its cover, title, company and three counts. Nothing is played here: the play
 * icon is just a picture, and CardTap hands the model to onTap for the caller to act on. The
 * company line reports separately, through onCompanyTap.
 */
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CompanyModel } from '../../models/company_model';
import type { VideoModel } from '../../models/video_model';
import { CardTap } from './card_tap';
import { CompanyLine, Count } from './company_line';
import css from './video_list_item_widget.module.css';

type VideoListItemWidgetProps = {
  /**
   * The cover is framed at 16 / 9, whatever ratio the model's image states.
   */
  model: VideoModel;
  onTap?: (model: VideoModel) => void;
  /**
   * Gets the company alone, not the video. When it is left out, CompanyLine receives undefined and
   * not a function that does nothing.
   */
  onCompanyTap?: (company: CompanyModel) => void;
};

/** A video across the whole width of a list. */
export const VideoListItemWidget = observer(({ model, onTap, onCompanyTap }: VideoListItemWidgetProps) => (
  <article className={css.video}>
    <div className={css.cover}>
      <WrapperCachedNetworkImage url={model.image.url} aspectRatio={16 / 9} />
      <WrapperImage name="icon_play" size={u(112)} className={css.play} />
    </div>
    <h3 className={`${css.title} line2`}>{model.title}</h3>
    <CompanyLine
      name={model.company.name}
      logoUrl={model.company.logo}
      logoSize={40}
      onTap={onCompanyTap && (() => onCompanyTap(model.company))}
    >
      <span className={css.counts}>
        <Count icon="icon/icon_watch" label="觀看" size={32} count={model.watchCount} />
        <Count icon="icon/icon_praise_grey" label="按讚" size={32} count={model.favorCount} />
        <Count icon="icon/icon_collect_grey" label="收藏" size={32} count={model.collectCount} />
      </span>
    </CompanyLine>
    {onTap && <CardTap label={model.title} onTap={() => onTap(model)} />}
  </article>
));
