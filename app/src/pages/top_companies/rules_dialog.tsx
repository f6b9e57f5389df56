import { u, useLayer } from '@atrio/toolkit';
import { showDialog, WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import css from './rules_dialog.module.css';

type RulesDialogProps = {
  title: string;
  /** Paragraphs. */
  children: ReactNode;
};

/** Says how a company comes onto a list. */
const RulesDialog = ({ title, children }: RulesDialogProps) => {
  const layer = useLayer();
  return (
    <section className={css.box}>
      <h2>{title}</h2>
      {children}
      <button type="button" className={css.close} aria-label="關閉" onClick={() => layer?.close()}>
        <WrapperImage name="icon/icon_close" size={u(24)} color="#bbb" />
      </button>
    </section>
  );
};

export const showRules = (title: string, rules: ReactNode) =>
  showDialog(<RulesDialog title={title}>{rules}</RulesDialog>);
