/*
 * Draws works and videos as the same kind of card. WorkListItem and WorkVideoItem each pick the
 * matching fields from their model and hand them to Card, which knows neither model. The tap goes
 * back with the original model, so the caller can tell what was opened.
 */
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import type { VideoModel } from '../../models/video_model';
import type { WorkModel } from '../../models/work_model';
import css from './work_list_item.module.css';

type WorkListItemProps = { work: WorkModel; onTap: (work: WorkModel) => void };

/** A work in the list of a company's works. */
export function WorkListItem({ work, onTap }: WorkListItemProps) {
  // isRepresent decides on the badge: when it is false the mark is false too, and React renders
  // nothing for it.
  const { name, coverImg, isRepresent, styleCn, sizeCn, budgetCn, regionCn, viewCount } = work;
  return (
    <Card
      coverUrl={coverImg.url}
      mark={isRepresent && <span className={css.badge}>代表作</span>}
      name={name}
      facts={[styleCn, sizeCn, budgetCn, regionCn]}
      viewCount={viewCount}
      onTap={() => onTap(work)}
    />
  );
}

/**
 * A video has labels where a work has style, size, budget and region, and its mark is always the
 * play icon.
 */
type WorkVideoItemProps = { video: VideoModel; onTap: (video: VideoModel) => void };

/** A video among the works. */
export const WorkVideoItem = ({ video, onTap }: WorkVideoItemProps) => (
  <Card
    coverUrl={video.image.url}
    mark={<WrapperImage name="icon_play" size={u(112)} className={css.play} />}
    name={video.title}
    facts={video.labels}
    viewCount={video.watchCount}
    onTap={() => onTap(video)}
  />
);

type CardProps = {
  coverUrl: string;
  /** Over the cover. */
  mark: ReactNode;
  name: string;
  /**
   * Empty texts are dropped, so a work that knows only its style and region shows two facts
   * without gaps. Each text is its own React key, so the facts of one card should differ from one
   * another.
   */
  facts: readonly string[];
  /**
   * Already a text for display; Card prints it unchanged after the eye icon.
   */
  viewCount: string;
  onTap: () => void;
};

const Card = ({ coverUrl, mark, name, facts, viewCount, onTap }: CardProps) => (
  <button type="button" className={css.card} onClick={onTap}>
    <span className={css.cover}>
      <WrapperCachedNetworkImage url={coverUrl} />
      {mark}
    </span>
    <strong className={`${css.name} line2`}>{name}</strong>
    <span className={css.facts}>
      {facts.filter(Boolean).map((fact) => (
        <span key={fact}>{fact}</span>
      ))}
      <span className={css.views}>
        <WrapperImage name="icon/icon_eye" size={u(32)} />
        {viewCount}
      </span>
    </span>
  </button>
);
