import { int, Model, one } from '@atrio/network';

class PaginationBean extends Model({
  total: int,
}) {}

/** What a list reply says about the list. */
export class MetaBean extends Model({ pagination: one(PaginationBean) }) {}
