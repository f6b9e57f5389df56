/*
 * Draws one board as a two-column list with a header and a count bar above the entries, and a bar
 * for moving and removing while editing. The parts get the controller as `page`, read its fields
 * and call its handlers, and hold no board state themselves. What a handler changes comes back
 * through the observed fields. The filter menu opens as a layer of its own and hands its choice to
 * the same controller.
 */
import { BasePage, PageTitle, u, useLayer } from '@atrio/toolkit';
import { BubbleBox, ScrollingList, showDialog, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { WaterfallFlowSkeleton } from '../../widgets/cards/waterfall_flow_skeleton';
import { InspirationDetailController, menuTypes } from './inspiration_detail_controller';
import css from './inspiration_detail_page.module.css';
import { InspirationItemWidget } from './inspiration_item_widget';
import { WaitingPhotos } from './waiting_photos';

type PageProps = { page: InspirationDetailController };

/** One board, with all that is kept in it. */
export const InspirationDetailPage = BasePage({
  name: 'InspirationDetailPage',
  backgroundColor: 'var(--ground)',
  // A factory and not an instance, so no controller is made when the module loads.
  binding: () => new InspirationDetailController(),
  appBar: (page) => (page.photos.isSending ? <UploadProgress page={page} /> : <AppBar page={page} />),
  body: (page) => (
    <>
      <Entries page={page} />
      <EditBar page={page} />
    </>
  ),
});

/**
 * Sharing gives way to '完成' while entries are ticked. The label follows `isCreator` because
 * `shareBoard` offers the collaboration settings to the creator alone.
 */
const AppBar = observer(({ page }: PageProps) => (
  <WrapperAppBar
    actions={
      page.isEditing ? (
        <button type="button" className={css.action} onClick={page.onEditFinishTap}>
          完成
        </button>
      ) : (
        <button type="button" className={css.action} onClick={page.onShareTap}>
          {page.board.isCreator ? '分享/協作' : '分享'}
        </button>
      )
    }
  />
));

/** Stands in for the app bar while photos are sent: one can't leave then. */
const UploadProgress = observer(({ page: { photos } }: PageProps) => {
  // Rounded down, so 0.996 shows as 99% and 100% appears only once `progress` reaches 1. The style
  // takes the unrounded fraction; its cast is needed because React's style type knows no custom
  // properties.
  const percent = Math.floor(photos.progress * 100);
  return (
    <div className={css.upload} style={{ '--progress': photos.progress } as object}>
      <div className={css.bubble}>
        <BubbleBox
          color="var(--brand)"
          radius="4px"
          arrowSize="5px"
          arrowDirection="bottom"
          arrowAlignment="center"
          className={css.percent}
        >
          {percent}%
        </BubbleBox>
      </div>
      <progress max={100} value={percent} aria-label="上傳進度" />
    </div>
  );
});

/**
 * The profile button is missing until a reply has set `profile`, so it can appear after the rest
 * of the header.
 */
const Header = observer(({ page }: PageProps) => {
  const { board, isEditing, profile } = page;
  return (
    <header className={css.header}>
      <CompanyLogo url={board.ownerAvatar} size={96} />
      <div className={css.name} data-editing={isEditing}>
        <PageTitle className="line2">{board.name}</PageTitle>
        {!isEditing && (
          <button type="button" aria-label="編輯靈感集" onClick={page.onEditTap}>
            <WrapperImage name="inspiration/edit" size={u(48)} />
          </button>
        )}
      </div>
      {profile && (
        <button type="button" className={css.profile} onClick={page.onDecorationTap}>
          <WrapperImage name="icon/icon_checklist" size={u(32)} />
          裝修檔案
        </button>
      )}
    </header>
  );
});

const CountBar = observer(({ page }: PageProps) => {
  const button = useRef<HTMLButtonElement>(null);
  const openMenu = () => {
    // The bar belongs to the list's header and can scroll with it, so the button is measured at
    // each tap. The ref is set by then, as the click comes from that very button.
    const { top } = button.current!.getBoundingClientRect();
    showDialog(<FilterMenu page={page} top={top} />, { transition: 'fade', barrierColor: 'transparent' });
  };
  return (
    <div className={css.count}>
      共 {page.count} 個靈感
      <button ref={button} type="button" aria-haspopup="menu" onClick={openMenu}>
        {page.selectedMenu.title}
        <WrapperImage name="icon/icon_arrow_down" size={u(24)} />
      </button>
    </div>
  );
});

/**
 * `top` is the button's distance from the viewport's top in pixels, while `u(90)` is a CSS length,
 * hence the `calc`. A button at 300 gives 300px plus `u(90)`.
 */
const FilterMenu = ({ page, top }: PageProps & { top: number }) => {
  const layer = useLayer();
  return (
    <div className={css.menu} role="menu" style={{ top: `calc(${top}px + ${u(90)})` }}>
      {menuTypes.map((menu) => (
        <button
          key={menu.type}
          type="button"
          role="menuitem"
          onClick={() => {
            layer?.close();
            page.onFilterItemTap(menu);
          }}
        >
          {menu.title}
        </button>
      ))}
    </div>
  );
};

/**
 * `entries` is passed beside `list` because the two can differ: of 20 loaded items, 2 without a
 * source leave 18 to draw. The skeleton repeats the gaps of the real list, so keep both in step
 * when changing one.
 */
const Entries = observer(({ page }: PageProps) => (
  <ScrollingList
    list={page.list}
    items={page.entries}
    onRefresh={false}
    header={
      <>
        <Header page={page} />
        <CountBar page={page} />
      </>
    }
    emptyText={page.selectedMenu === menuTypes[0] ? '暫無靈感' : '沒有符合條件的內容'}
    columns={2}
    gap={u(20)}
    rowGap={u(24)}
    floats={<AddButton page={page} />}
    skeleton={<WaterfallFlowSkeleton gap={u(20)} rowGap={u(24)} padding={`${u(24)} ${u(32)}`} />}
    className={css.entries}
  >
    {(item, index) => (
      <InspirationItemWidget
        item={item}
        index={index}
        isEditing={page.isEditing}
        onTap={page.onListItemTap}
      />
    )}
  </ScrollingList>
));

/**
 * Outside editing this yields false, which React draws as nothing. With no entry ticked both
 * buttons stay enabled, but their handlers return before asking for anything.
 */
const EditBar = observer(
  ({ page }: PageProps) =>
    page.isEditing && (
      <div className={css.edit}>
        <span>已選中 {page.selected.length} 個靈感</span>
        <button type="button" className={css.move} onClick={page.onEditMoveToTap}>
          移動到
        </button>
        <button type="button" onClick={page.onEditRemoveTap}>
          移除
        </button>
      </div>
    ),
);

/**
 * Photos that still wait once sending has stopped are offered for another try, and a successful
 * one reloads the list. The explicit `> 0` matters: React would draw a bare length of 0 as text.
 */
const AddButton = observer(({ page }: PageProps) => {
  const { photos, isEditing } = page;
  if (isEditing) return null;
  return (
    <div className={css.add}>
      {photos.waiting.length > 0 && !photos.isSending && (
        <WaitingPhotos photos={photos} onRetry={page.onRetryPhotosTap} />
      )}
      <button type="button" className={css.button} onClick={page.onAddInspirationTap}>
        添加靈感
      </button>
    </div>
  );
});
