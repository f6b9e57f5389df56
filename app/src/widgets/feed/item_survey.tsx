/*
 * Asks the user how they like the page and reports the chosen face as a score together with the
 * model. The wording depends on the page the card stands on and on the title of the entry. Nothing
 * is remembered here: the card stays as it is after a tap, and the caller decides what follows.
 */
import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { CSSProperties } from 'react';
import type { ItemSourcePage, ItemWorkModel } from '../../models/item_work_model';
import card from '../cards/card.module.css';
import css from './item_survey.module.css';

type ItemSurveyProps = {
  model: ItemWorkModel;
  sourcePage: ItemSourcePage;
  /** `score` is 1, the worst, to 5. */
  onTap: (model: ItemWorkModel, score: number) => void;
};

/**
 * A page that isn't listed gets the general question, even when the entry has a title.
 */
const usualQuestions: Partial<Record<ItemSourcePage, string>> = {
  home: '您對推薦的內容感興趣嗎?',
  search: '您對新版搜尋推薦滿意嗎?',
};
/**
 * Each score also names its picture and its label, so a new one needs a matching picture.
 */
const scores = [1, 2, 3, 4, 5];

/** A question with five faces to answer it. */
export function ItemSurvey({ model, sourcePage, onTap }: ItemSurveyProps) {
  const usual = usualQuestions[sourcePage];
  // On the home page a title replaces the usual question, and an empty one falls back to it. The
  // length is handed to the stylesheet as `--letters`; the general question gives 10.
  const question = usual ? model.title || usual : '您對新版內容滿意嗎?';
  return (
    <section className={`${card.card} ${css.survey}`}>
      <h3 className={css.title}>
        <WrapperImage name="icon/icon_checklist" size={u(36)} />
        用戶調研
      </h3>
      <p className={css.question} style={{ '--letters': question.length } as CSSProperties}>
        <span>{question}</span>
      </p>
      <div className={css.faces}>
        {scores.map((score) => (
          <button type="button" key={score} aria-label={`${score}分`} onClick={() => onTap(model, score)}>
            <WrapperImage name={`search/survey_satisfaction_${score}`} size={u(48)} />
          </button>
        ))}
      </div>
      <p className={css.ends}>
        <span>我要吐槽</span>
        <span>我要表揚</span>
      </p>
    </section>
  );
}
