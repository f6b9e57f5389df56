import css from './theme_list_skeleton.module.css';

/** Stands where topics will be, while their list loads. */
export const ThemeListSkeleton = () => (
  <div aria-busy="true">
    {[0, 1, 2].map((theme) => (
      <div key={theme} className={css.theme}>
        <i className={css.title} />
        <div className={css.pictures}>
          <i />
          <i />
          <i />
        </div>
        <i className={css.line} />
        <i className={css.half} />
        <div className={css.counts}>
          <i />
          <i />
        </div>
      </div>
    ))}
  </div>
);
