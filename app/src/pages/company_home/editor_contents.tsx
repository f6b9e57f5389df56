/*
 * Shows editorial items as a two-column list of cards. The notifier passed in drives what ListView
 * displays, and each item becomes a button with its picture above its title. A tap hands the whole
 * item back through onTap, so the caller decides where it leads.
 */
import { u } from '@atrio/toolkit';
import { ListView, PageStateFlowLoad, type RefreshNotifier, WrapperCachedNetworkImage } from '@atrio/widgets';
import type { EditorContentItem } from './company_home_controller';
import css from './editor_contents.module.css';

type EditorContentsProps = {
  list: RefreshNotifier<EditorContentItem>;
  onTap: (item: EditorContentItem) => void;
};

/** Articles, videos or activities, each as a picture and a title. */
export const EditorContents = ({ list, onTap }: EditorContentsProps) => (
  <ListView
    list={list}
    columns={2}
    gap={u(16)}
    className={css.contents}
    noticeClassName={css.notice}
    skeleton={<PageStateFlowLoad />}
  >
    {(item) => (
      <button type="button" className={css.card} onClick={() => onTap(item)}>
        <WrapperCachedNetworkImage
          url={item.image.url}
          aspectRatio={item.image.aspectRatio}
          background="var(--fill)"
        />
        <p className={`${css.title} line3`}>{item.title}</p>
      </button>
    )}
  </ListView>
);
