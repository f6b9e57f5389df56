import { u } from '@atrio/toolkit';
import { Bone, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import css from './works_item.module.css';

type WorksItemProps = {
  cover: string;
  title: string;
  label: string;
  /** Whether it is ticked; without it there is nothing to tick. */
  isSelected?: boolean;
  onTap: () => void;
  /** Behind the texts. */
  background?: string;
};

/** A small tile of a work: for lists to pick from, and for those beside a chat. */
export const WorksItem = ({
  cover,
  title,
  label,
  isSelected,
  onTap,
  background = '#fff',
}: WorksItemProps) => (
  <button type="button" className={css.tile} style={{ background }} aria-pressed={isSelected} onClick={onTap}>
    <WrapperCachedNetworkImage url={cover} className={css.cover} background="var(--line)" />
    <strong className="line1">{title}</strong>
    <span className="line1">{label}</span>
    {isSelected !== undefined && (
      <WrapperImage
        name={isSelected ? 'box_selected' : 'collect/collect_select'}
        size={u(40)}
        className={css.mark}
      />
    )}
  </button>
);

/** Stands where such a tile will be. */
export const WorksItemSkeleton = ({ background = '#fff' }: { background?: string }) => (
  <div className={css.tile} style={{ background }}>
    <Bone aspectRatio={1.78} />
    <div className={css.lines}>
      <Bone height={16} top={24} />
      <Bone height={16} top={24} />
    </div>
  </div>
);
