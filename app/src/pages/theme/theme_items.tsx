/*
 * Draws the rows of a topic, its operation buttons and the caption of a related topic, with no
 * state of its own. The small and the large card each carry a tap area that hands the whole
 * article back to the caller. The company card is a large card with a further row passed in as
 * children, so a change to the large card's layout shows in both.
 */
import { LumoButton, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import type { ArticleModel } from '../../models/article_model';
import { CardTap } from '../../widgets/cards/card_tap';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './theme_items.module.css';

type ItemProps = { article: ArticleModel; onTap: (article: ArticleModel) => void };

export const ThemeItemTitle = ({ title }: { title: string }) => <h2 className={css.title}>{title}</h2>;

/**
 * The tap area stands beside the content and not around it, since children may hold buttons and
 * HTML allows no button inside another. The children come below the texts, in the same panel.
 */
export const ThemeItemLarge = ({ article, onTap, children }: ItemProps & { children?: React.ReactNode }) => (
  <article className={css.large}>
    <WrapperCachedNetworkImage url={article.coverImg} aspectRatio={16 / 9} background="var(--fill)" />
    <div className={css.panel}>
      <Texts article={article} />
      {children}
    </div>
    <CardTap label={article.title} onTap={() => onTap(article)} />
  </article>
);

/**
 * The words at the end are plain text and no button; opening the article is left to the tap area,
 * labelled with its title.
 */
export const ThemeItemSmall = ({ article, onTap }: ItemProps) => (
  <article className={css.small}>
    <WrapperCachedNetworkImage url={article.coverImg} className={css.cover} background="var(--fill)" />
    <div className={css.column}>
      <Texts article={article} />
      <span className={css.more}>立即查看 &gt;&gt;</span>
    </div>
    <CardTap label={article.title} onTap={() => onTap(article)} />
  </article>
);

type CompanyItemProps = ItemProps & {
  /**
   * Both handlers get the article, as onTap does, and pick the company out of it themselves.
   */
  onCompanyTap: (article: ArticleModel) => void;
  onConsultTap: (article: ArticleModel) => void;
};

/** A large card with a row for its company, which can be asked for a design of one's own. */
export const ThemeItemCompany = ({ article, onTap, onCompanyTap, onConsultTap }: CompanyItemProps) => {
  const { id, logo, name, isSelfEditorialDepartment: isEditor, isOpenMessage } = article.company;
  // The editors can be asked whatever their message setting, any other company only with an id and
  // open messages. A company with id "9" and closed messages thus gets a disabled button.
  const canConsult = isEditor || (id !== '' && isOpenMessage);
  // A company without a name makes its button inert, so it takes neither taps nor focus. The
  // consult button checks canConsult again in its handler, so a press that came through while
  // disabled would still do nothing.
  return (
    <ThemeItemLarge article={article} onTap={onTap}>
      <div className={css.company}>
        <button type="button" className={css.name} inert={!name} onClick={() => onCompanyTap(article)}>
          <CompanyLogo url={logo} size={64} hasRing placeholder="icon/icon_avatar" />
          <span className="line1">{name}</span>
        </button>
        <LumoButton
          text={isEditor ? '聯絡我們' : '找他設計'}
          style="capsule"
          size="mini"
          enable={canConsult}
          className={css.consult}
          onPressed={() => canConsult && onConsultTap(article)}
        />
      </div>
    </ThemeItemLarge>
  );
};

/**
 * Shared by the small and large cards so that their texts look alike. The heading is one level
 * below the group titles, which are h2.
 */
const Texts = ({ article: { title, intro } }: Pick<ItemProps, 'article'>) => (
  <>
    <h3 className="fs16 fw6 ink line2">{title}</h3>
    <p className={`${css.intro} fs12 ink3 line2`}>{intro}</p>
  </>
);

type OperationButtonProps = {
  /** Path of the picture, as in "share/icon_share_fb". */
  icon: string;
  label: string;
  /**
   * Ready to show, as text: the caller has already turned a zero into an empty string.
   */
  count: string;
  /**
   * Left out for a button that isn't a switch: React then writes no aria-pressed at all, whereas
   * false would announce a switch that is off.
   */
  isPressed?: boolean;
  onTap: () => void;
};

/** One of the things to do with the whole topic; an empty count keeps its line. */
export const OperationButton = ({ icon, label, count, isPressed, onTap }: OperationButtonProps) => (
  <button type="button" className={css.operation} aria-pressed={isPressed} onClick={onTap}>
    <WrapperImage name={icon} />
    <span>{label}</span>
    <span>{count}</span>
  </button>
);

/** The caption over a related topic's cover, between two corner brackets. */
export const ThemeTextView = ({ text }: { text: string }) => (
  <div className={css.frame}>
    <span className={css.caption}>{text}</span>
  </div>
);
