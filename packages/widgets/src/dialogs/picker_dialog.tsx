import css from './picker_dialog.module.css';

export type PickerOptionType = 'album' | 'camera' | 'cancel';

const options: [PickerOptionType, string][] = [
  ['album', '相冊'],
  ['camera', '相機'],
  ['cancel', '取消'],
];

/** Asks where a photo comes from. Whoever opened the sheet closes it. */
export const PickerDialog = ({ onSelect }: { onSelect: (option: PickerOptionType) => void }) => (
  <div className={css.rows}>
    {options.map(([option, label]) => (
      <button key={option} type="button" onClick={() => onSelect(option)}>
        {label}
      </button>
    ))}
  </div>
);
