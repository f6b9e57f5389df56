import type { DynamicCaseModel } from '../../models/dynamic_content_model';
import css from './selection_case_show_widget.module.css';

/** The home that is being built. */
export const SelectionCaseShowWidget = ({ site }: { site: DynamicCaseModel }) => (
  <div className={css.site}>
    <p>{site.name}</p>
    <p>{site.showLabs}</p>
  </div>
);
