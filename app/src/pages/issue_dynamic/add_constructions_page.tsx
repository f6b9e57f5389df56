/*
 * Draws the form for a new home on top of an AddConstructionsController. Typed text is written
 * straight to the controller's fields, while the picker rows and the finish button call its tap
 * handlers. What is missing is told by the controller when the finish button is tapped, not by the
 * rows.
 */
import { decimalNumber } from '@atrio/basics';
import { BasePage } from '@atrio/toolkit';
import { FormPickerRow, FormTextRow, NavBar } from '@atrio/widgets';
import { AddConstructionsController } from './add_constructions_controller';
import css from './add_constructions_page.module.css';

/** Where a designer enters a home that the company builds. */
export const AddConstructionsPage = BasePage({
  name: 'AddConstructionsPage',
  binding: () => new AddConstructionsController(),
  appBar: (page) => (
    <NavBar
      title="新增案場"
      actions={
        <button type="button" className={css.finish} onClick={page.onFinishTap}>
          完成
        </button>
      }
    />
  ),
  // Both pickers get an empty string until something is chosen: the region by its fallback, the
  // pattern from patternText. The two number fields stay text here; the controller sends them as
  // typed.
  body: (page) => (
    <div className={css.rows}>
      <FormTextRow
        label="案場名稱"
        placeholder="請輸入案場名稱"
        value={page.name}
        onChanged={(text) => (page.name = text)}
      />
      <FormPickerRow
        label="裝修地區"
        placeholder="請選擇"
        value={page.region?.value ?? ''}
        onTap={page.onSelectRegionTap}
      />
      <FormPickerRow
        label="房屋格局"
        placeholder="請選擇"
        value={page.patternText}
        onTap={page.onSelectPatternTap}
      />
      <FormTextRow
        label="房屋坪數"
        placeholder="請輸入"
        unit="坪"
        inputMode="decimal"
        inputFormatter={decimalNumber}
        value={page.size}
        onChanged={(text) => (page.size = text)}
      />
      <FormTextRow
        label="裝修總預算(非必填)"
        placeholder="請輸入"
        unit="萬"
        inputMode="decimal"
        inputFormatter={decimalNumber}
        value={page.budget}
        onChanged={(text) => (page.budget = text)}
      />
    </div>
  ),
});
