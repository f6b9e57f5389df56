import { u } from '@atrio/toolkit';
import { FlowSkeleton } from '@atrio/widgets';
import type { ComponentProps } from 'react';

type WaterfallFlowSkeletonProps = Pick<ComponentProps<typeof FlowSkeleton>, 'gap' | 'rowGap' | 'padding'>;

/** Stands where the works will be, while a list of them loads. */
export const WaterfallFlowSkeleton = ({
  gap = u(14),
  padding = `${u(16)} ${u(12)}`,
  ...space
}: WaterfallFlowSkeletonProps) => (
  <FlowSkeleton heights={[100, 200, 300, 100, 200, 300, 100, 200]} gap={gap} padding={padding} {...space} />
);
