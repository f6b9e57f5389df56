import { u } from '@atrio/toolkit';
import { Fragment, type ReactNode } from 'react';
import css from './skeleton.module.css';

type SkeletonProps = {
  count?: number;
  /** Between the rows, in design units. */
  gap?: number;
  children: ReactNode;
};

/** Stands where a list will be: so many times the bones of one row. */
export const Skeleton = ({ count = 1, gap, children }: SkeletonProps) => (
  <div className={css.skeleton} style={{ rowGap: length(gap) }} aria-busy="true">
    {Array.from({ length: count }, (_, row) => (
      <Fragment key={row}>{children}</Fragment>
    ))}
  </div>
);

/** In design units. */
type BoneProps = {
  /** Without it the bone is as wide as its place. */
  width?: number;
  height?: number;
  /** In place of a height. */
  aspectRatio?: number;
  /** From what is above. */
  top?: number;
  radius?: number;
};

/** A grey shape where a picture or a line of text will be. */
export const Bone = ({ width, height, aspectRatio, top, radius }: BoneProps) => (
  <i
    className={css.bone}
    style={{
      width: length(width),
      height: length(height),
      aspectRatio,
      marginTop: length(top),
      borderRadius: length(radius),
    }}
  />
);

type AvatarBonesProps = { size?: number; lines: readonly number[] };

/** Somebody's picture, and beside it lines of these widths. */
export const AvatarBones = ({ size = 80, lines }: AvatarBonesProps) => (
  <div className={css.beside}>
    <Bone width={size} height={size} radius={size / 2} />
    <div>
      {lines.map((width, line) => (
        <Bone key={line} width={width} height={24} />
      ))}
    </div>
  </div>
);

const length = (amount?: number) => (amount === undefined ? undefined : u(amount));
