/*
 * Shows the two kinds of company row with invented records. These are written as the JSON that the
 * models take and go through the model constructors, so the demos exercise the reading of the
 * fields as well as the drawing. The variants differ in which fields are filled, long or absent.
 */
import { u } from '@atrio/toolkit';
import type { Gallery } from '../../gallery/gallery';
import { CompanyListItemModel } from '../../models/company_list_item_model';
import { ItemCompanyModel } from '../../models/item_company_model';
import { CompanyListItemWidget } from './company_list_item_widget';
import { ItemCompany } from './item_company';

/**
 * Service and data labels are objects with a val, while list_labels holds bare strings.
 */
const label = (val: string) => ({ val });
const company = {
  name: '沐嶼室內設計',
  logo_url: '/pictures/logo/1.svg',
  cover_img: { url: '/pictures/room/modern/dining/beige/3x2/5001-0.svg' },
  region_cn: '台北市',
  section_cn: '文山區',
  cost_cn: '100萬起',
  decoration_register_status: 1,
  is_selected: true,
  videos_amount: 3,
  service_labels: ['島嶼居家設計大獎 首獎', '老屋翻新', '小坪數專家', '親子宅'].map(label),
  data_labels: ['作品 8', '業主評價 15', '開箱 3'].map(label),
  list_labels: ['北歐風熱門榜第 2 名'],
  content_labels: { article_comment: '第一次見面就帶了三種平面配置，把大餐桌擺在最亮的地方。' },
};
/**
 * A long name and five service labels try the limits of the row; there is no logo, cover or price.
 */
const plain = {
  name: '島嶼午後聯合室內裝修設計工程股份有限公司',
  section_cn: '板橋區',
  service_labels: ['老屋翻新', '小坪數專家', '親子宅', '預算透明', '寵物友善'].map(label),
  data_labels: ['作品 120'].map(label),
  content_labels: {
    construction_progress_count: 3,
    construction_progress: '浴室防水第三道塗完，開始放水測試。',
  },
};
/**
 * Keys after the spread win, and content_labels is replaced whole, so the comment from company is
 * gone here.
 */
const awardless = {
  ...company,
  list_labels: [],
  is_selected: false,
  content_labels: { designers_count: '6位設計師，平均13年經驗' },
};

/**
 * The last row has every field of company but no content label at all.
 */
const rows = [company, plain, awardless, { ...company, content_labels: {} }].map(
  (json) => new ItemCompanyModel(json),
);
const ranked = new ItemCompanyModel(company);

/**
 * Page type 204 gets the play mark in CompanyListItemWidget. All pictures share id 1, which works
 * because the widget puts the index in its keys. Calls from map need their own arrow function, or
 * the index would arrive as page_type.
 */
const picture = (path: string, page_type = 201) => ({
  id: 1,
  cover_img: { url: `/pictures/room/${path}.svg` },
  open_app_params: { page_type },
});
/**
 * Fills every part of the card: the team mark, the chat button, the chips and the pictures, with
 * works and videos adding up to 11.
 */
const chatty = {
  name: '沐嶼室內設計',
  logo_url: '/pictures/logo/1.svg',
  certificate_check_status: 3,
  is_ad: true,
  has_im: 1,
  im_button_text: '私訊',
  cost_cn: '100萬起',
  display_construction_region: '台北市、新北市、桃園市、新竹市、新竹縣、基隆市、宜蘭縣',
  style_cn: ['現代風', '輕奢風', '混搭風'],
  work_count: 8,
  videos_amount: 3,
  all_interact_count: 14071,
  collect_count: 2354,
  unboxing_articles_count: 3,
  latest_video: picture('modern/study/black/16x9/161-20', 204),
  hot_works: ['american/kitchen/beige/4x3/121-1', 'modern/living/wood/3x2/1-0'].map((path) => picture(path)),
};
/**
 * The second company has a proved identity but no certificate, and no chat button.
 */
const searched = [
  chatty,
  { name: '島嶼午後聯合室內裝修設計工程', check_identity_status: 3, has_im: 0, work_count: 2 },
].map((json) => new CompanyListItemModel(json));

const list = { display: 'grid', gap: u(16), padding: u(20), background: '#f6f6f6' };

export const gallery: Gallery = {
  title: 'Company rows',
  demos: {
    ItemCompany: () => (
      <div style={list}>
        {rows.map((model, index) => (
          <ItemCompany key={index} model={model} onTap={() => {}} />
        ))}
      </div>
    ),
    'ItemCompany in a ranking': () => (
      <div style={list}>
        <ItemCompany model={ranked} isRanking onTap={() => {}} />
      </div>
    ),
    CompanyListItemWidget: () =>
      searched.map((model) => (
        <CompanyListItemWidget key={model.name} model={model} chatFromType={407} onTap={() => {}} />
      )),
  },
};
