import { notFound } from './api_error';

/** The record with this id. What isn't there, or not for the caller, answers the call with 404. */
export const find = <Item extends { id: number }>(
  list: readonly Item[],
  id: number,
  message?: string,
): Item => list.find((item) => item.id === id) ?? notFound(message);
