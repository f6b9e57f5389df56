import { u } from '@atrio/toolkit';
import { CloseButton } from '@atrio/widgets';
import css from './sheet_head.module.css';

type SheetHeadProps = {
  title: string;
  /** Without it there is nothing to finish. */
  onFinish?: () => void;
};

/** The top of a tall sheet: a cross, a title, "完成". */
export function SheetHead({ title, onFinish }: SheetHeadProps) {
  return (
    <header className={css.head}>
      <CloseButton size={u(32)} />
      <h2 className="fs16 fw6">{title}</h2>
      {onFinish && (
        <button type="button" className="fs14 brand" onClick={onFinish}>
          完成
        </button>
      )}
    </header>
  );
}
