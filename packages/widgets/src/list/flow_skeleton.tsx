import { r } from '@atrio/toolkit';
import css from './flow_skeleton.module.css';

type FlowSkeletonProps = {
  /** Of the tiles, in order. */
  heights: readonly number[];
  /** Turns a height into a CSS length. */
  unit?: (height: number) => string;
  gap?: string;
  rowGap?: string;
  padding?: string;
  color?: string;
};

const toPx = (height: number) => `${height}px`;

/** Grey tiles where the cards of a waterfall will stand. */
export const FlowSkeleton = ({
  heights,
  unit = toPx,
  gap = r(14),
  rowGap = gap,
  padding = `${r(24)} ${r(12)}`,
  color = '#eee',
}: FlowSkeletonProps) => (
  <div className={css.flow} style={{ gap, padding }} aria-busy="true">
    {splitColumns(heights).map((tiles, column) => (
      <div key={column} className={css.column} style={{ gap: rowGap }}>
        {tiles.map((height, row) => (
          <i key={row} className={css.tile} style={{ height: unit(height), backgroundColor: color }} />
        ))}
      </div>
    ))}
  </div>
);

/** Each tile stands under the shorter column, like the cards it stands for. */
function splitColumns(heights: readonly number[]): number[][] {
  const columns: number[][] = [[], []];
  const sums = [0, 0];
  for (const height of heights) {
    const column = sums[1] < sums[0] ? 1 : 0;
    columns[column].push(height);
    sums[column] += height;
  }
  return columns;
}

/** Shown while a picture list loads. */
export const PageStateFlowLoad = (space: Pick<FlowSkeletonProps, 'gap' | 'padding'>) => (
  <FlowSkeleton heights={[180, 240, 300, 180, 240, 300, 180, 240]} {...space} />
);
