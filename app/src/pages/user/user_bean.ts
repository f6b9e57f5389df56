import { from, Model, text } from '@atrio/network';

/** The user as the user centre greets them. */
export class UserBean extends Model({
  avatar: text,
  userName: from('uname', text),
  signature: text,
}) {}
