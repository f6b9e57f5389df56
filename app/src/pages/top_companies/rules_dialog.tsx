/*
 * Shows a dialog with a heading, the paragraphs handed in and a close button; both company pages
 * open it through showRules, each with its own text.
 */
import { u } from '@atrio/toolkit';
import { CloseButton, showDialog } from '@atrio/widgets';
import type { ReactNode } from 'react';
import css from './rules_dialog.module.css';

type RulesDialogProps = {
  title: string;
  /** Paragraphs. */
  children: ReactNode;
};

/** Says how a company comes onto a list. */
const RulesDialog = ({ title, children }: RulesDialogProps) => (
  <section className={css.box}>
    <h2>{title}</h2>
    {children}
    <CloseButton className={css.close} size={u(24)} color="#bbb" />
  </section>
);

export const showRules = (title: string, rules: ReactNode) =>
  showDialog(<RulesDialog title={title}>{rules}</RulesDialog>);
