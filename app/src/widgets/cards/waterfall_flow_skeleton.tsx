import { FlowSkeleton } from '@atrio/widgets';
import type { ComponentProps } from 'react';

type WaterfallFlowSkeletonProps = Pick<ComponentProps<typeof FlowSkeleton>, 'gap' | 'rowGap' | 'padding'>;

/** Stands where the works will be, while a list of them loads. */
export const WaterfallFlowSkeleton = (space: WaterfallFlowSkeletonProps) => (
  <FlowSkeleton heights={[100, 200, 300, 100, 200, 300, 100, 200]} {...space} />
);
