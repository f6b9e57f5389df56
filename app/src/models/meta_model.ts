import { from, int, Model, one, text } from '@atrio/network';

class PaginationBean extends Model({
  total: int,
  count: int,
  perPage: from('per_page', int),
  currentPage: from('current_page', int),
  totalPages: from('total_pages', int),
  imgTotal: from('img_total', int),
  workTotal: from('work_total', int),
  companyTotal: from('company_total', int),
  articleTotal: from('article_total', int),
  nextLink: from('links.next', text),
}) {}

/** What a list reply says about the list. */
export class MetaBean extends Model({ pagination: one(PaginationBean) }) {}
