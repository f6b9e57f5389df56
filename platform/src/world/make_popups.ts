/*
 * Lists the popups, each tied to a page location and a delay. The inner `popup` supplies defaults
 * for whatever an entry leaves out: a text popup with rule `onceEver`, no buttons and a plain page
 * link.
 */
import { bannerPath } from '../pictures/picture_paths';
import { to } from './links';
import type { Popup } from './world_types';

const onceEver = 1;
const everyThirdVisit = 0;

/** Each comes to those who stay on a page for a while, so that nobody is stopped on the way. */
export function makePopups(): Popup[] {
  const popup = (id: number, location: number, delay: number, more: Partial<Popup>): Popup => ({
    id,
    location,
    delay,
    rule: onceEver,
    component: 'text',
    title: '',
    content: '',
    picture: '',
    link: { pageType: 404 },
    buttons: [],
    ...more,
  });
  // Shared by two popups, so both show the same way out.
  const later = { text: '下次再說', type: 'cancel' } as const;

  // The three form popups at the end take ids 4, 5 and 6 from their position, so an entry inserted
  // before them needs an id outside that range.
  return [
    popup(1, 100, 15, {
      component: 'image',
      title: '老房子，新生活',
      picture: bannerPath('old_home', '3x4').url,
      link: to.theme(2),
    }),
    popup(2, 1102, 10, {
      component: 'component',
      title: '第一次裝修？',
      content: '從預算、合約到驗收\n跟著攻略一步一步來',
      picture: bannerPath('budget', '2x1').url,
      link: { pageType: 410 },
      buttons: [later, { text: '看攻略', type: 'confirm' }],
    }),
    popup(3, 1001, 10, {
      title: '不知道從哪一家開始？',
      content: '看看編輯為大家挑選的優質設計公司',
      link: to.theme(9),
      buttons: [later, { text: '去看看', type: 'confirm' }],
    }),
    ...[201, 301, 405].map((location, index) =>
      popup(4 + index, location, 30, { component: 'form', rule: everyThirdVisit }),
    ),
  ];
}
