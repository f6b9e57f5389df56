/*
 * Shows the signed-in member her own data and changes it. A change may send any selection of
 * fields; those left out stay as they are, and each is checked just before it is written to
 * `member`.
 */
import { refuse } from '../core/api_error';
import { get, post } from '../core/endpoint';
import { uploads } from '../core/uploads';

export const personalDataEndpoints = [
  get('api/user', ({ member, world }) => ({
    id: `${member.id}`,
    avatar: member.avatar,
    nickname: member.nickname,
    mobile: member.mobile,
    signature: member.signature,
    region_id: `${member.regionId}`,
    meta: { region: world.options.region.map(({ id, name }) => ({ id: `${id}`, name })) },
  })),

  post('api/user', ({ run, member, world, fields }) => {
    if (fields.has('nickname')) {
      const nickname = fields.text('nickname');
      if (!/^[\da-zA-Z\u4e00-\u9fa5]{1,10}$/.test(nickname)) refuse('暱稱須為 1 至 10 個中英文或數字');
      member.nickname = nickname;
    }
    if (fields.has('signature')) {
      const signature = fields.text('signature');
      // `length` counts UTF-16 units, so most emoji take two of the 30.
      if (signature.length > 30) refuse('個性簽名不能超過 30 個字');
      member.signature = signature;
    }
    if (fields.has('region_id')) {
      const region = world.options.region.find(({ id }) => id === fields.int('region_id'));
      member.regionId = (region ?? refuse('請選擇地區')).id;
    }
    if (fields.has('image_id')) {
      const id = fields.int('image_id');
      // An unknown id gives `undefined` here, which differs from the member's id too and is
      // refused in the same way.
      if (uploads(run).get(id)?.uploadedBy !== member.id) refuse('找不到這張圖片，請重新上傳');
      member.avatar = `/uploads/${id}`;
    }
  }),
];
