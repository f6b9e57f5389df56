import { ToastManager } from '@atrio/toolkit';
import { jsonClient, quietly } from '../network';

const answered = new WeakSet<object>();

/** Sends the answer to a survey's card, once; true when it is stored and the card can go. */
export async function answerSurvey(survey: { id: number }, score: number): Promise<boolean> {
  if (answered.has(survey)) return false;
  answered.add(survey);
  const params = { survey_id: survey.id, content: score };
  const isStored = !!(await quietly(jsonClient.post('api/survey/store', { params })));
  if (isStored) ToastManager.show('收到反饋，感謝您的支持');
  else answered.delete(survey);
  return isStored;
}
