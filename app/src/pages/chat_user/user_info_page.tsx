/*
 * Draws a home owner's profile with the collected works below it. The body relies on the loaded
 * profile, while the works follow their own loader and show a skeleton, tiles, an empty notice or
 * a retry in their place. If there is a phone number, an effect points it out the first time: it
 * waits until the page has stopped moving and is free, then opens a mask that lays a copy of the
 * number where the real one stands.
 */
import { SpManager } from '@atrio/cache';
import { BasePage, CommonStatePage, type Layer, type PageScope, PageStateRequestError } from '@atrio/toolkit';
import { Bone, Skeleton, showDialog, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useRef } from 'react';
import { whenPageIsFree } from '../../ui/free_screen';
import { WorksItem, WorksItemSkeleton } from '../../widgets/cards/works_item';
import { UserInfoController } from './user_info_controller';
import css from './user_info_page.module.css';

type PageProps = { page: UserInfoController };

/** What the home owner on the other side of a chat wants, and has collected. */
export const UserInfoPage = BasePage({
  name: 'UserInfoPage',
  backgroundColor: '#fff',
  binding: () => new UserInfoController(),
  appBar: () => <WrapperAppBar title="裝修訊息" />,
  loading: () => <UserPageSkeleton />,
  body: (page) => <UserInfo page={page} />,
});

const UserInfo = observer(({ page }: PageProps) => {
  // The body counts on waitsFor having its record by now; drawn earlier, it would fail on the
  // first field.
  const profile = page.waitsFor.record!;
  const phone = useRef<HTMLButtonElement>(null);
  // Without a tel there is no button and the ref is null: nothing is explained, and the hint stays
  // due for a later profile. The void matters, as an effect may return only a cleanup function and
  // not a promise.
  useEffect(() => void (phone.current && explainOnce(page.scope, phone.current)), [page]);
  return (
    <>
      <dl className={css.profile}>
        <Item label={`${profile.name}個人裝修訊息`} />
        <Item label="所在城市：">{profile.city}</Item>
        <Item label="房屋面積：">{profile.size && `${profile.size}坪`}</Item>
        <Item label="房屋格局：">{profile.pattern}</Item>
        <Item label="裝修預算：">{profile.budget}</Item>
        <Item label="備註訊息：">{profile.remark}</Item>
        <Item label="手機號碼：">
          {profile.tel && (
            <button ref={phone} type="button" className={css.phone} onClick={page.onPhoneCall}>
              {profile.tel}
              <WrapperImage name="icon/icon_contact_tel" size="16px" color="var(--brand)" alt="致電" />
            </button>
          )}
        </Item>
        <Item label="站內收藏" />
      </dl>
      <CollectedWorks page={page} />
    </>
  );
});

const CollectedWorks = observer(({ page }: PageProps) => {
  const { record, status } = page.works;
  if (status === 'loading') return <WorksSkeleton />;
  // An empty list has length 0 and falls through to the notice below.
  if (record?.length) {
    return (
      <div className={css.works}>
        {record.map((work) => (
          <WorksItem
            key={work.id}
            cover={work.image.url}
            title={work.title}
            label={work.label}
            background="#f0f0f0"
            onTap={() => page.onItemClick(work)}
          />
        ))}
      </div>
    );
  }
  // A record that gets here is an empty list, so nothing was collected; no record at all means
  // that the request failed, and a retry is offered.
  return (
    <div className={css.notice}>
      {record ? (
        <CommonStatePage
          imagePath="/assets/images/placeholder/placeholder_empty_data.webp"
          text="暫無收藏數據"
          width={620}
          height={350}
        />
      ) : (
        <PageStateRequestError retry={() => void page.works.retry()} />
      )}
    </div>
  );
});

/**
 * With no children, or with an empty string, only the label is left. That serves the rows used as
 * headings as well as fields not filled in: an empty size stays empty and does not become a lone
 * 坪.
 */
const Item = ({ label, children }: { label: string; children?: ReactNode }) => (
  <div>
    <dt>{label}</dt>
    {children && <dd>{children}</dd>}
  </div>
);

/** The first time, the phone number is pointed out. */
async function explainOnce(scope: PageScope, phone: HTMLElement): Promise<void> {
  // The second argument is the answer when nothing is stored yet, so a new user gets the hint.
  if (!SpManager.getBool('SpParams.ShowMaskImUserInfo', true)) return;
  await when(() => scope.layer?.phase === 'shown'); // it moves until then
  // The flag is cleared only when the mask is about to open; until this callback runs, the hint
  // remains due. Scrolling comes before the dialog because the mask takes its position from where
  // the number then stands. The name mask is read inside onDone only on a tap, after showDialog
  // has returned.
  await whenPageIsFree(scope, () => {
    SpManager.setBool('SpParams.ShowMaskImUserInfo', false);
    phone.scrollIntoView({ block: 'center' });
    const mask: Layer = showDialog(<UserInfoMask phone={phone} onDone={() => mask.close()} />, {
      transition: 'fade',
      barrierColor: 'rgb(0 0 0 / 65%)',
      title: '使用提示',
    });
  });
}

/** A copy of the number lies on it, with a word above. */
const UserInfoMask = ({ phone, onDone }: { phone: HTMLElement; onDone: () => void }) => {
  // Measured while drawing, in coordinates of the viewport, so the copy does not follow if the
  // page scrolls later. With a top of 400 and a height of 20 the sample is set at 410, the middle
  // of the number.
  const { top, left, height } = phone.getBoundingClientRect();
  return (
    <div className={css.mask}>
      <div className={css.sample} style={{ top: top + height / 2, left }}>
        <WrapperImage name="mask/mask_user_info" alt="點一下電話，就能直接撥打" className={css.words} />
        {phone.textContent}
        <WrapperImage name="icon/icon_contact_tel" size="16px" color="var(--brand)" />
        <button type="button" className={css.done} onClick={onDone}>
          我知道了
        </button>
      </div>
    </div>
  );
};

const UserPageSkeleton = () => (
  <Skeleton>
    <div className={css.lines}>
      {[500, 400, 600, 400, 600, 400, 600, 200].map((width, line) => (
        <Bone key={line} width={width} height={20} top={40} />
      ))}
    </div>
    <WorksSkeleton />
  </Skeleton>
);

/**
 * Used twice: as part of the skeleton of the whole page, and alone when the profile is there but
 * the works are still loading.
 */
const WorksSkeleton = () => (
  <div className={css.works}>
    {[0, 1, 2, 3, 4, 5].map((tile) => (
      <WorksItemSkeleton key={tile} background="none" />
    ))}
  </div>
);
