/*
 * Shows the pictures in two columns below a header of drop-down menus. Header and panels share one
 * DropDownController, so a tap on the one and a confirm in the other act on the same state. What
 * is confirmed goes to the filters, which have the controller ask for the list again, and the
 * ScrollingList shows the result.
 */
import { CM } from '@atrio/basics';
import { BasePage, u } from '@atrio/toolkit';
import {
  DropDownGrid,
  DropDownHeader,
  DropDownView,
  PageStateFlowLoad,
  ScrollingList,
  WrapperAppBar,
  WrapperCachedNetworkImage,
  WrapperImage,
} from '@atrio/widgets';
import type { ImageDetailModel } from '../../models/image_detail_model';
import { PictureListController } from './picture_list_controller';
import { menuNames, type PictureListFilters } from './picture_list_filters';
import css from './picture_list_page.module.css';

/** Pictures of all works, by style, room and colour. */
export const PictureListPage = BasePage({
  name: 'PictureListPage',
  binding: () => new PictureListController(),
  backgroundColor: '#fff',
  appBar: (list) => (
    <WrapperAppBar
      title="看圖"
      actions={
        <button type="button" className={css.search} aria-label="搜索" onClick={list.onSearchBoxTap}>
          <WrapperImage name="search/search_icon" size={u(44)} />
        </button>
      }
    />
  ),
  // onListItemTap is a method and takes the picture, so it is wrapped to keep its `this`; the
  // handlers of the header and the search button are arrow fields and can be passed bare.
  body: (list) => (
    <div className={css.page}>
      <div className={css.header}>
        <DropDownHeader controller={list.filters.dropDownController} onTap={list.onMenuHeaderTap} />
      </div>
      <div className={css.list}>
        <ScrollingList
          list={list.pictures}
          onRefresh={false}
          columns={2}
          gap={u(8)}
          share={0.8}
          onAppear={list.events.expose}
          emptyText="沒有符合條件的內容"
          skeleton={<PageStateFlowLoad gap={u(8)} padding={`${u(12)} ${u(8)}`} />}
          className={css.pictures}
        >
          {(picture, index) => (
            <Picture picture={picture} index={index} onTap={() => list.onListItemTap(picture)} />
          )}
        </ScrollingList>
        <Menus filters={list.filters} />
      </div>
    </div>
  ),
});

/**
 * Panels and header titles belong together by their order alone, which menuNames gives. Each
 * confirm adds the name of its menu, since the items don't tell which one they come from.
 */
const Menus = ({ filters }: { filters: PictureListFilters }) => (
  <DropDownView
    controller={filters.dropDownController}
    top="0"
    panels={menuNames.map((name) => (
      <DropDownGrid
        key={name}
        choices={filters.menus[name]}
        onConfirm={(items) => filters.onMenuItemsConfirm(name, items)}
        confirmText="篩選"
      />
    ))}
  />
);

type PictureProps = { picture: ImageDetailModel; index: number; onTap: () => void };

/**
 * The aspect ratio comes with the data, so the shape is known before the picture has loaded. The
 * background is chosen by the place in the list, not by the picture.
 */
const Picture = ({ picture: { url, aspectRatio, label }, index, onTap }: PictureProps) => (
  <button type="button" className={css.picture} onClick={onTap}>
    <WrapperCachedNetworkImage url={url} aspectRatio={aspectRatio} background={CM.randomWithIndex(index)} />
    <span className={css.label}>{label}</span>
  </button>
);
