/*
 * Lists the text widgets as named demos, each a function that draws one state worth seeing: cut,
 * opened for good, too short to cut, shrunk to fit, and fields with different borders and line
 * counts. The expandable texts and the fitting line keep no state here, while the fields go
 * through a small wrapper that holds what is typed.
 */
import { useState } from 'react';
import { AssetIcon } from '../buttons';
import { ExpandableTextOneLine, ExpandableTextWithIcon } from './expandable_text';
import { FittingText } from './fitting_text';
import css from './text.gallery.module.css';
import { type InputBorderType, WrapperTextField } from './wrapper_text_field';

const concept =
  '我們相信家不只是一個住處。從動線、採光到每一個收納角落，都應該回到住在裡面的人。二十年來，我們陪伴超過三百個家庭，把想像變成日常。材料選擇以自然木質為主，搭配低彩度的塗料與布料，讓空間隨著時間越來越耐看。';

const arrow = (name: string) => (
  <div className={css.arrow}>
    <AssetIcon src={`/assets/images/icon/${name}.svg`} size="14px" />
  </div>
);

/**
 * `maxLines` alone gives a field of fixed height, as `minLines` defaults to it; a smaller
 * `minLines` lets it grow. `maxLength` also brings the counter.
 */
type FieldProps = { border: InputBorderType; minLines?: number; maxLines?: number; maxLength?: number };

/**
 * The text field draws the `value` it is given, so without this state typed text would not stay.
 */
function Field(props: FieldProps) {
  const [value, setValue] = useState('');
  return (
    <div className={css.place}>
      <WrapperTextField {...props} value={value} onChanged={setValue} placeholder="說說您對家的想像" />
    </div>
  );
}

export const gallery = {
  title: 'Text',
  demos: {
    'opens and closes': () => (
      <div className={css.place}>
        <ExpandableTextWithIcon
          text={concept}
          maxLines={3}
          upIcon={arrow('icon_arrow_up')}
          downIcon={arrow('icon_arrow_down')}
        />
      </div>
    ),
    'opens for good': () => (
      <div className={css.place}>
        <ExpandableTextOneLine text={concept} maxLines={2} isExpand={false} more="…查看更多" />
      </div>
    ),
    'short enough': () => (
      <div className={css.place}>
        <ExpandableTextWithIcon text="溫潤木質，回家就放鬆。" maxLines={3} upIcon="▲" downIcon="▼" />
      </div>
    ),
    'as large as there is room': () => (
      <div className={css.place}>
        <FittingText text="一行文字，再大也不會被切掉，字會自己縮小" />
      </div>
    ),
    'field, plain': () => <Field border="none" />,
    'field, underlined': () => <Field border="underline" />,
    'field that grows to four lines': () => <Field border="underline" minLines={1} maxLines={4} />,
    'field of four lines, counted': () => <Field border="outline" maxLines={4} maxLength={200} />,
  },
};
