import { isJsonMap } from '@atrio/network';
import { TableConsult } from '../../cache/tables';
import { jsonClient } from '../../network';
import { answersOfRow } from './consult_answers';

type Answers = ReturnType<typeof answersOfRow>;

/** What was sent last: from this device, else from the platform. */
export async function loadLastConsult(bind: AbortSignal): Promise<Partial<Answers>> {
  const row = await TableConsult.one();
  const here = row && answersOfRow(row);
  if (here && isWhole(here)) return here;
  const { data } = await jsonClient.get('hyperf/clues/last_message', { bind });
  return { ...(isJsonMap(data) && answersOfRow(TableConsult.fromJson(data))), ...(here && given(here)) };
}

/** Older versions have also stored forms that were never sent. */
const isWhole = ({ planTime, callTimes, remark, ...required }: Answers) =>
  Object.values(required).every(Boolean);

const given = (answers: Answers): Partial<Answers> =>
  Object.fromEntries(Object.entries(answers).filter(([, answer]) => answer.length));
