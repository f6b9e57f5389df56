import css from './common_state_page.module.css';
import { r } from './units';

type CommonStatePageProps = {
  imagePath: string;
  text: string;
  /** The picture's size in design units. */
  width?: number;
  height?: number;
  /** Fills the place and makes all of it a button. */
  onTap?: () => void;
};

/** A picture above one grey line: what an empty or failed page shows. It is read out as it comes. */
export function CommonStatePage({ imagePath, text, width = 600, height = 400, onTap }: CommonStatePageProps) {
  const content = (
    <>
      <img src={imagePath} alt="" style={{ width: r(width), height: r(height) }} />
      {text}
    </>
  );
  return (
    <div role="alert" className={css.place}>
      {onTap ? (
        <button type="button" className={css.retry} onClick={onTap}>
          {content}
        </button>
      ) : (
        <div className={css.view}>{content}</div>
      )}
    </div>
  );
}
