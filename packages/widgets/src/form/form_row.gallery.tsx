/*
 * Shows the form rows with two ways to report a missing value: the picker row works its error out
 * on each render, so it is there from the start, while the text row waits until the field is left.
 */
import { useState } from 'react';
import { FormPickerRow, FormTextRow } from './form_row';

const line = <hr style={{ margin: 0, border: 0, borderTop: '1px solid var(--line)' }} />;

function Form() {
  const [size, setSize] = useState('');
  // Kept apart from `size`, so that typing doesn't change the error; only the next blur does.
  const [sizeError, setSizeError] = useState('');
  const [place, setPlace] = useState('');
  return (
    <>
      <FormPickerRow
        label="房屋所在地"
        isRequired
        placeholder="請點選"
        value={place}
        error={place ? '' : '房屋所在地不能為空'}
        onTap={() => setPlace(place ? '' : '台北市 大安區')}
      />
      {line}
      <FormTextRow
        label="裝修面積"
        isRequired
        unit="坪"
        placeholder="請輸入"
        inputMode="numeric"
        maxLength={3}
        value={size}
        error={sizeError}
        onChanged={setSize}
        onBlur={() => setSizeError(size ? '' : '裝修面積不能為空')}
      />
      {line}
      <FormPickerRow label={'方便通話時段\n'} placeholder="請點選" value="" onTap={() => {}} />
    </>
  );
}

export const gallery = { title: 'Form rows', demos: { 'picked and written': Form } };
