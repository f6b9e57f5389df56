/*
 * Draws the form for a home's place, size, pattern, budget and tastes. It keeps no state of its
 * own: values come from DecorationController and its `home`, and each change is written back
 * there, which makes the observing Form render again. The small components below Form know nothing
 * of the controller; they get a value and a callback. Checking and sending happen in the
 * controller once the save button is tapped.
 */
import { wholeNumber } from '@atrio/basics';
import { BasePage, PageTitle } from '@atrio/toolkit';
import { Tags, WrapperAppBar, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { OptionData } from '../../platform_settings/server_config';
import { DecorationController } from './decoration_controller';
import css from './decoration_page.module.css';

/** What a home to be decorated is like. */
export const DecorationPage = BasePage({
  name: 'DecorationPage',
  binding: () => new DecorationController(),
  backgroundColor: '#fff',
  // The two ways out exclude each other: with `alreadySet` there is a back button and no skip
  // button, during the first start it is the other way round.
  appBar: ({ alreadySet, onSkipBtnTap }) => (
    <WrapperAppBar
      automaticallyImplyLeading={alreadySet}
      actions={
        !alreadySet && (
          <button type="button" className={css.skip} onClick={onSkipBtnTap}>
            跳過
          </button>
        )
      }
    />
  ),
  body: (decoration) => <Form decoration={decoration} />,
});

/**
 * An observer of its own, so what it reads from the controller and from `home` is tracked in its
 * own render. The option lists are undefined until loaded, and their tags appear when they come.
 */
const Form = observer(({ decoration }: { decoration: DecorationController }) => {
  const { home } = decoration;
  return (
    <div className={css.form}>
      <header>
        <PageTitle>裝修檔案</PageTitle>
        <p>填寫房屋信息與喜好，{'\n'}會爲您精準推薦優質作品及設計師</p>
      </header>
      <Part title="房屋所在地" isRequired>
        <Choice label="房屋所在地" value={home.regionText} onTap={() => home.pickRegion('房屋所在地')} />
      </Part>
      <Part title="房屋面積" isRequired>
        <NumberField
          label="房屋面積"
          placeholder="輸入房屋面積，如：30"
          unit="坪"
          maxLength={6}
          value={decoration.size}
          onChanged={(text) => {
            decoration.size = text;
          }}
        />
      </Part>
      <Part title="屋況格局" isRequired>
        <Choice label="屋況格局" value={home.patternText} onTap={() => home.pickPattern()} />
      </Part>
      <Part title="裝修預算" isRequired>
        <NumberField
          label="裝修預算"
          placeholder="輸入裝修預算，如：100"
          unit="萬"
          maxLength={8}
          value={decoration.budget}
          onChanged={(text) => {
            decoration.budget = text;
          }}
        />
      </Part>
      <Part title="風格喜好">
        <OptionTags
          options={home.options?.style}
          selected={decoration.style}
          onSelect={(id) => {
            decoration.style = id;
          }}
        />
      </Part>
      <Part title="關注空間">
        <OptionTags
          options={home.options?.space}
          selected={decoration.space}
          onSelect={(id) => {
            decoration.space = id;
          }}
        />
      </Part>
      <footer>
        <button type="button" className={css.save} onClick={() => void decoration.onSaveBtnTap()}>
          保存
        </button>
      </footer>
    </div>
  );
});

/**
 * `isRequired` draws the star and nothing more. What must really be filled in is decided by
 * `missing` in the controller, so the two have to be changed together.
 */
const Part = ({
  title,
  isRequired,
  children,
}: {
  title: string;
  isRequired?: boolean;
  children: ReactNode;
}) => (
  <section>
    <h2>
      {isRequired && <i>*</i>}
      {title}
    </h2>
    {children}
  </section>
);

type ChoiceProps = { label: string; value: string; onTap: () => unknown };

/**
 * The aria-label replaces the visible text for screen readers, so it has to hold both the row's
 * name and its value: '屋況格局 選擇' while nothing is chosen. `onTap` may return a promise; its result
 * is dropped.
 */
const Choice = ({ label, value, onTap }: ChoiceProps) => (
  <button
    type="button"
    className={css.choice}
    aria-label={`${label} ${value || '選擇'}`}
    onClick={() => void onTap()}
  >
    {value || '選擇'}
  </button>
);

type NumberFieldProps = {
  label: string;
  placeholder: string;
  unit: string;
  maxLength: number;
  value: string;
  onChanged: (text: string) => void;
};

/**
 * The number stays a string throughout, so '' can stand for an empty field. The label goes into
 * aria-label because the heading in Part isn't tied to the input.
 */
const NumberField = ({ label, unit, ...field }: NumberFieldProps) => (
  <WrapperTextField
    {...field}
    aria-label={label}
    inputMode="numeric"
    inputFormatter={wholeNumber}
    hasCounter={false}
    border="outline"
    className={css.field}
    suffixWidget={<span>{unit}</span>}
  />
);

type OptionTagsProps = { options?: readonly OptionData[]; selected: string; onSelect: (id: string) => void };

/**
 * Tags deals in texts, the form in ids, and the index links them: `tags` must keep the order and
 * length of `options`. Going by index also keeps two options with the same wording apart. A tap on
 * the marked tag passes the same id again and doesn't unmark it.
 */
const OptionTags = ({ options = [], selected, onSelect }: OptionTagsProps) => (
  <Tags
    tags={options.map(({ value }) => value)}
    className={css.tag}
    isSelected={(_, index) => options[index].id === selected}
    onTap={(_, index) => onSelect(options[index].id)}
  />
);
