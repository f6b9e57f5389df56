// Companies of every kind, whatever chance has dealt: people who try the app look for the extremes.

import type { SeededRandom } from '../pictures/seeded_random';
import { makeHonors, youtubeId } from './make_companies';
import type { Company, HeaderMedia } from './world_types';

/** Has just signed up: a name and an address, nothing else. */
export const newcomerId = 40;
/** Has finished a single home, and answers the phone only. */
export const beginnerId = 39;
/** The platform's official account, about which its own page in the app knows everything. */
export const officialId = 42;

export function completeKinds(companies: Company[], random: SeededRandom): void {
  const company = (id: number) => companies.find((item) => item.id === id)!;
  for (const item of companies) item.header = headerOf(item, random);

  const thisYear = company(1).honors[0].year;
  Object.assign(company(1), {
    isAd: true,
    paidLevel: 'vip',
    isRegistered: true,
    isIdentityChecked: true,
    certificate: 'team',
    honors: makeHonors(random, 11, 100, thisYear),
    website: 'https://company-1.example.com',
    facebook: 'https://facebook.example.com/company-1',
    line: '@home1001',
    designFee: 4500,
  } satisfies Partial<Company>);

  Object.assign(company(beginnerId), {
    hasChat: false,
    takesConsultations: false,
    chatTip: '',
    phone: {
      id: beginnerId,
      hostTel: '0900-000-123',
      extension: '11443',
      contact: '陳設計師',
      isMobile: true,
    },
  } satisfies Partial<Company>);

  Object.assign(company(newcomerId), {
    logo: '',
    header: [],
    concept: '',
    teamRemark: '',
    phone: undefined,
    hasChat: false,
    takesConsultations: false,
    chatTip: '',
    website: '',
    facebook: '',
    line: '',
    constructionPrices: [],
    paymentStages: [],
    process: [],
    servicePoints: [],
    serviceLabels: [],
    rankLabel: '',
    selectedLabels: [],
    designers: [],
    honors: [],
    paidLevel: '',
    isAd: false,
    isSelected: false,
    isRegistered: false,
    isIdentityChecked: false,
    certificate: 'none',
  } satisfies Partial<Company>);

  const editors = companies.find(({ isEditorial }) => isEditorial)!;
  Object.assign(editors, {
    concept:
      '每天走訪一個真實的家，把好看背後的道理和踩過的雷整理給你。我們陪屋主交屋，也陪設計師盯工地；量過上千個插座的高度，試坐過數不清的沙發。哪裡該花錢、哪裡可以省，哪些漂亮的照片其實不好打掃，我們都寫下來，拍下來，每個月再約大家一起去看一次。',
    phone: { id: editors.id, hostTel: '02-7700-0123', extension: '8', contact: '編輯部', isMobile: false },
    facebook: 'https://facebook.example.com/editors',
    line: '@atrio-editors',
  } satisfies Partial<Company>);
}

/** Pictures, films of the company's own, or films of the video site: one, several or none. */
function headerOf({ id, header }: Company, random: SeededRandom): HeaderMedia[] {
  if (id % 10 === 9) return [];
  const [first] = header;
  if (first.type === 'image') return header;
  const rooms = id % 4 === 0 || id % 13 === 0 ? ['客廳', '廚房', '臥室'] : [''];
  return rooms.map((room) => ({
    ...first,
    title: first.title + (room && `：${room}`),
    ...(first.from === 'local' ? { film: '/_stand_in/home_tour.mp4' } : { youtubeId: youtubeId(random) }),
  }));
}
