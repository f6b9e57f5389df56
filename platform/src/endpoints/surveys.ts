/*
 * Stores who has answered which survey and tells others whether the caller is among them. An
 * answer is kept under both the owner's and the device's key, and either one is enough to be
 * recognised.
 */
import { refuse } from '../core/api_error';
import type { Call } from '../core/call';
import { post } from '../core/endpoint';
import { perRun } from '../core/run';
import { addNote } from '../stand_in/recorder';

/** Surveys by their ids, each with the users and devices that have answered it. */
const answers = perRun(() => new Map<number, Set<string>>());

export const hasAnswered = ({ run, ownerKey, deviceKey }: Call, surveyId: number): boolean =>
  [ownerKey, deviceKey].some((key) => answers(run).get(surveyId)?.has(key));

export const surveyEndpoints = [
  post('api/survey/store', ({ run, ownerKey, deviceKey, fields }) => {
    const score = fields.int('content');
    if (score < 1 || score > 5) refuse('請選擇 1 到 5 分');
    const id = fields.int('survey_id');
    // An empty key would be shared by all callers without one.
    const keys = [ownerKey, deviceKey].filter(Boolean);
    answers(run).set(id, new Set([...(answers(run).get(id) ?? []), ...keys]));
    addNote(run, 'statistics', 'api/survey/store', fields);
  }),
];
