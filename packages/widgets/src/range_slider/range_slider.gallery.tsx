/*
 * Shows the slider with different ranges, thumb positions and texts. `Demo` keeps the pair in its
 * own state and hands it back, since the slider moves its thumbs only when `values` change; a demo
 * without `start` or `end` begins at the ends of its range.
 */
import { useState } from 'react';
import { CustomRangeSlider } from './range_slider';

type DemoProps = { min: number; max: number; start?: number; end?: number; text: (value: number) => string };

function Demo({ min, max, start = min, end = max, text }: DemoProps) {
  const [values, setValues] = useState({ start, end });
  return (
    <div style={{ paddingTop: 20 }}>
      <CustomRangeSlider
        min={min}
        max={max}
        values={values}
        onChanged={setValues}
        tooltipTextFormatterCallback={text}
      />
    </div>
  );
}

const budget = (value: number) => `NT$${value}萬`;

export const gallery = {
  title: 'CustomRangeSlider',
  demos: {
    坪數: () => <Demo min={10} max={500} text={(value) => `${value}坪`} />,
    // The thumbs begin at 170/970 and 570/970 of the track, under the texts NT$200萬 and NT$600萬.
    預算: () => <Demo min={30} max={1000} start={200} end={600} text={budget} />,
    'thumbs close to each other': () => <Demo min={30} max={1000} start={480} end={510} text={budget} />,
    'both near the end': () => <Demo min={30} max={1000} start={960} end={1000} text={budget} />,
    'nothing to choose': () => <Demo min={30} max={30} text={budget} />,
  },
};
