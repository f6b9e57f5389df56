/*
 * Shows the tags plain, cut to a number of lines, with a word too long for a line, and as a choice
 * of one. Only `Styles` keeps a state; the others draw fixed props.
 */
import { useState } from 'react';
import { Tags } from './tags';
import css from './tags.gallery.module.css';

/**
 * No word comes twice: `Styles` compares words, so a double would be marked along with its twin.
 */
const words = [
  '北歐風',
  '小坪數收納',
  '老屋翻新',
  '輕工業',
  '無印風客廳',
  '開放式廚房',
  '樂活宅',
  '侘寂',
  '兒童房',
  '中島',
];

function Styles() {
  // `onTap` also passes an index, which the setter ignores.
  const [chosen, setChosen] = useState('侘寂');
  return (
    <Tags
      tags={words}
      className={css.style}
      onTap={setChosen}
      isSelected={(word) => word === chosen}
      fontSize={26}
      spacing={24}
    />
  );
}

/**
 * In the second demo `iconWidth` is counted for every tag, though only the one at index 0 has a
 * picture: each text gets 2 * 32 + 32 = 96 units of extra room. The empty `onTap` is there to make
 * the tags buttons.
 */
export const gallery = {
  title: 'Tags',
  demos: {
    'all of them': () => (
      <div className={css.place}>
        <Tags tags={words} />
      </div>
    ),
    'two lines, one word marked': () => (
      <div className={css.place}>
        <Tags
          tags={words}
          maxLines={2}
          iconWidth={32}
          itemBuilder={(word, i) => (
            <span className={css.hot}>
              {!i && <img src="/assets/images/icon/icon_fire.svg" alt="" />}
              {word}
            </span>
          )}
          onTap={() => {}}
        />
      </div>
    ),
    'a word longer than the line': () => (
      <div className={css.place}>
        <Tags tags={['新北市三十年公寓老屋翻新成為溫暖明亮的北歐風格小家庭', '侘寂', '中島']} maxLines={2} />
      </div>
    ),
    'to choose from': () => (
      <div className={css.place}>
        <Styles />
      </div>
    ),
  },
};
