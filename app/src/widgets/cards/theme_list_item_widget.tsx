/*
 * Draws a topic with its title, pictures, a two-line introduction and its counts. Every image of
 * the model is drawn, however many there are, and their container is left out when there are none.
 * As an observer it is drawn again when observable fields that it read from the model change.
 */
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ThemeModel } from '../../models/theme_model';
import { CardTap } from './card_tap';
import { Count } from './company_line';
import css from './theme_list_item_widget.module.css';

/**
 * Without onTap the topic is only shown and has no tap area. The handler receives the model, so
 * one function can serve a whole list.
 */
type ThemeListItemWidgetProps = { model: ThemeModel; onTap?: (model: ThemeModel) => void };

/** A topic with all its pictures, in lists. */
export const ThemeListItemWidget = observer(({ model, onTap }: ThemeListItemWidgetProps) => (
  <article className={css.theme}>
    <h3 className={css.title}>{model.title}</h3>
    {model.images.length > 0 && (
      <div className={css.pictures}>
        {model.images.map((url, index) => (
          <WrapperCachedNetworkImage key={index} url={url} aspectRatio={1.2} background="var(--fill)" />
        ))}
      </div>
    )}
    <p className={`${css.intro} line2`}>{model.intro}</p>
    <p className={css.counts}>
      <span>共{model.articles}篇文章</span>
      <Count icon="icon/icon_eye" label="瀏覽" size={32} count={model.viewCount} />
      <Count icon="icon/icon_praise_grey" label="按讚" size={32} count={model.favorCount} />
      <Count icon="icon/icon_collect_grey" label="收藏" size={32} count={model.collectCount} />
    </p>
    {onTap && <CardTap label={model.title} onTap={() => onTap(model)} />}
  </article>
));
