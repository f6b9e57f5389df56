/*
 * Draws a design company as a picture of fixed 2:3 shape with its area, styles and name below.
 * Styles are joined into tags, so "法式風" and "輕奢風" read "#法式風 #輕奢風". The collection count is turned
 * into a number for the comparison: 5 is left out, 6 is shown.
 */
import { toInt } from '@atrio/basics';
import { DesignImageNetwork } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ItemWorkModel } from '../../models/item_work_model';
import card from '../cards/card.module.css';
import { CardTap } from '../cards/card_tap';
import { CollectCount, CompanyLine } from '../cards/company_line';
import css from './item_company_flow.module.css';

/**
 * `onTap` gets the whole model. The card is an observer, so it redraws when an observable field
 * that it reads from the model changes.
 */
type ItemCompanyFlowProps = { model: ItemWorkModel; onTap: (model: ItemWorkModel) => void };

/** Fewer collections than these speak for nobody. */
const worthShowing = 6;

/** A design company in a waterfall. */
export const ItemCompanyFlow = observer(({ model, onTap }: ItemCompanyFlowProps) => (
  <article className={card.card}>
    <DesignImageNetwork src={model.backgroundUrl} aspectRatio={2 / 3} />
    <div className={card.panel}>
      <p className={`${css.area} line1`}>{`${model.regionCn}·${model.sectionCn}`}</p>
      <p className={`${css.styles} line1`}>{model.styles.map((style) => `#${style}`).join(' ')}</p>
      <CompanyLine name={model.name} logoUrl={model.logoUrl}>
        {toInt(model.collectCount) >= worthShowing && <CollectCount count={model.collectCount} isPale />}
      </CompanyLine>
    </div>
    <CardTap label={model.name} onTap={() => onTap(model)} />
  </article>
));
