/*
 * Puts each app dialog behind a button, because dialogs are opened by a call and not drawn in
 * place. A demo is made by `opens`, which keeps the call until the button is tapped; the arguments
 * are fixed samples, and the results of the dialogs are dropped.
 */
import { showDialog, showSheet } from '@atrio/widgets';
import type { Gallery } from '../../gallery/gallery';
import { CommentBottomDialog } from '../comments/comment_bottom_dialog';
import { showShareCardCompanyDialog, showShareCardGalleryDialog } from '../posters';
import { ShareDialog } from '../share';
import { askToConfirm } from './ask_to_confirm';
import { askToReport } from './ask_to_report';
import { chooseAction } from './choose_action';
import { pickRegion } from './region_bottom_sheet';

/**
 * For callbacks that a dialog requires but a demo has no use for.
 */
const nothing = () => {};
/**
 * `room('living')` gives "/pictures/room/nordic/living/wood/4x3/1-1.svg". It takes one parameter,
 * so `map(room)` below works: the index that `map` also passes is ignored.
 */
const room = (space: string) => `/pictures/room/nordic/${space}/wood/4x3/1-1.svg`;
const logo = '/pictures/room/nordic/living/wood/1x1/1-1.svg';
const link = 'https://m.atrio.test/company/1024?from=share';

/**
 * The click event reaches `open` as its first argument. `askToReport` takes none and can be passed
 * as it is, but `pickRegion` must stay wrapped in a function, or the event would become its
 * selected region.
 */
const opens = (open: () => unknown) => () => (
  <button type="button" style={{ padding: 16 }} onClick={open}>
    打開
  </button>
);

/**
 * The options are spread last and carry the difference between the two comment demos: a reply for
 * someone else's, deleting for one's own.
 */
const comment = (options: { showReply?: boolean; canDelete?: boolean }) =>
  opens(() =>
    showDialog(
      <CommentBottomDialog
        content="客廳的木質格柵好有溫度，請問是哪一種木皮呢？"
        onCopy={nothing}
        onDelete={nothing}
        onReport={nothing}
        {...options}
      />,
      { transition: 'bottom' },
    ),
  );

export const gallery: Gallery = {
  title: 'App dialogs',
  demos: {
    'share a company': opens(() =>
      showSheet(<ShareDialog model={{ type: 'company', link, sourceId: '1024' }} onPoster={nothing} />),
    ),
    'share a list': opens(() => showSheet(<ShareDialog model={{ type: 'other', link }} />)),
    'choose what to do': opens(() => chooseAction({ edit: '編輯', delete: '刪除' }, { warning: 'delete' })),
    'ask before something is lost': opens(() => askToConfirm('確認刪除動態?')),
    report: opens(askToReport),
    'comment of someone else': comment({ showReply: true }),
    'own comment': comment({ canDelete: true }),
    region: opens(() => pickRegion()),
    'poster of a company': opens(() =>
      showShareCardCompanyDialog({
        companyId: 1024,
        logo,
        companyName: '木白室內設計',
        shareLabel: '擅長北歐風、日式、現代風 3年保固',
        posterImages: ['living', 'bedroom', 'kitchen', 'study'].map(room),
        shareUrl: link,
      }),
    ),
    'poster of a picture': opens(() =>
      showShareCardGalleryDialog({
        serviceLogo: logo,
        serviceName: '木白室內設計',
        workName: '晨光裡的小宅',
        label: '客廳｜北歐風',
        imgSrc: room('living'),
        link,
      }),
    ),
  },
};
