import { from, int, Model, text } from '@atrio/network';

/** The signed-in account as the server sends it and as the app keeps it between starts. */
export class UserInfo extends Model({
  userId: from('user_id', text),
  avatar: text,
  signature: text,
  nickname: text,
  /** 1 = 先生, 2 = 女士. */
  sex: int,
  regionId: from('region_id', int),
  regionCn: from('region_cn', text),
  mobile: text,
  /** How the account was registered: "mobile", "google", "facebook" … */
  regType: from('reg_type', text),
  /** "design" is a designer's account, "designOwner" a designer who registered as a home owner. */
  role: text,
  email: text,
}) {}
