/*
 * Shows the user's decoration profiles as cards to page through, each with its facts and buttons
 * to edit or send it, or a substitute while there are none. Profiles, status and actions come from
 * the UserController; only the position among the cards is kept here. The status is looked at only
 * when the list is empty, so existing cards are drawn whatever it says.
 */
import { CommonStatePage, errorPicture } from '@atrio/toolkit';
import { SnapPager, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { DecorationItem } from '../../models/decoration_data';
import css from './decoration_archives.module.css';
import type { UserController } from './user_controller';

/** The homes that the user wants decorated, one a card; or the invitation to describe one. */
export const DecorationArchives = observer(({ user }: { user: UserController }) => {
  const { decorationList } = user;
  // Has to stand before the early return, since React needs the same hooks in each render.
  const [index, setIndex] = useState(0);
  if (!decorationList.length) return <NoArchives user={user} />;
  // The list can shrink while a late card is shown. With index 2 and two cards left, Math.min(2,
  // 1) shows the last one.
  return (
    <SnapPager
      className={css.pages}
      index={Math.min(index, decorationList.length - 1)}
      onPageChange={setIndex}
    >
      {decorationList.map((item) => (
        <article key={item.id} className={css.page} aria-label={item.regionCn}>
          <dl className={css.facts}>
            {factsOf(item).map(([label, value]) => (
              <div key={label}>
                <dt>{label}</dt>
                <dd className="line1">{value}</dd>
              </div>
            ))}
          </dl>
          <div className={css.buttons}>
            <button type="button" className={css.edit} onClick={() => user.onDecorationChoose(item)}>
              編輯
            </button>
            <button type="button" className={css.send} onClick={() => user.onDecorationSend(item)}>
              發送需求
            </button>
          </div>
        </article>
      ))}
    </SnapPager>
  );
});

/**
 * Label and value in the order of display. A size of 30 reads 30坪; rooms, halls and baths are
 * joined without a separator.
 */
const factsOf = (item: DecorationItem): [label: string, value: string][] => [
  ['房屋所在地', item.regionCn],
  ['房屋面積', `${item.size}坪`],
  ['裝修預算', `${item.budgetValue}萬`],
  ['屋況格局', item.kindCn],
  ['格局', item.roomCn + item.hallCn + item.bathCn],
];

/**
 * While loading it stays blank and is only marked as busy. An error offers another try by a tap,
 * and the invitation waits for known, so that nobody is asked to fill in a profile that may still
 * arrive.
 */
const NoArchives = observer(({ user }: { user: UserController }) => (
  <section className={css.none} aria-busy={user.decorationStatus === 'loading'}>
    {user.decorationStatus === 'error' && (
      <CommonStatePage
        imagePath={errorPicture}
        text="請求錯誤，請重試"
        width={240}
        height={160}
        onTap={user.onDecorationRetry}
      />
    )}
    {user.decorationStatus === 'known' && (
      <>
        <div>
          <h2>去填寫</h2>
          <p className="line2">完善裝修檔案可以提升與設計師的溝通效率，而且獲得更精準的推薦哦~</p>
        </div>
        <WrapperImage name="user/decoration_archives" className={css.drawing} />
        <button type="button" className={css.send} onClick={user.onDecorationAdd}>
          編輯
        </button>
      </>
    )}
  </section>
));
