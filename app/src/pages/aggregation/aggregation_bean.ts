import { Model, many, text } from '@atrio/network';
import { AggregationItemModel } from '../../models/aggregation_model';

/** One page of a list of works that the editors put under a title. */
export class AggregationItemBean extends Model({ title: text, data: many(AggregationItemModel) }) {}
