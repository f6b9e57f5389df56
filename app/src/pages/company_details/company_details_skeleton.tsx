/*
 * Holds the page's place while the company loads, with the real app bar above a header skeleton
 * and two cards of grey bones.
 */
import { Bone } from '@atrio/widgets';
import { CompanyAppBar } from './company_app_bar';
import type { CompanyDetailsController } from './company_details_controller';
import css from './company_details_skeleton.module.css';
import { HeaderSkeleton } from './company_header';

export const CompanyDetailsSkeleton = ({ company }: { company: CompanyDetailsController }) => (
  <div className={css.page} aria-busy="true">
    <CompanyAppBar company={company} />
    <HeaderSkeleton />
    <Card lines={4} />
    <Card lines={1} />
  </div>
);

/**
 * The wide bone stands for a heading and the others for lines of text. Their number is fixed for
 * each card, so the index will do as a key.
 */
const Card = ({ lines }: { lines: number }) => (
  <div className={css.card}>
    <Bone width={280} height={44} radius={8} />
    {Array.from({ length: lines }, (_, line) => (
      <Bone key={line} width={420} height={32} top={28} radius={8} />
    ))}
  </div>
);
