/*
 * Checks that the form fills itself from a saved quotation, stays closed until a kind is chosen,
 * and sends that kind with the article's id.
 */
import { layers } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { TableQuotation } from '../../cache/tables';
import { QuotationFormController } from './quotation_form_controller';

const ground = await startGround();

it('the form below an article wants to know whether the home is old', async () => {
  await new TableQuotation({ region_item: '1', size: '30', phone: '0912345678' }).save();
  const form = new QuotationFormController('5', () => {});
  await vi.waitFor(() => expect(form.home.regionText).toBe('台北市'));
  await vi.waitFor(() => expect(form.isTodayShown).toBe(true));
  // Region, size and phone are there already, so only the kind is wanting.
  expect(form.enableSubmit).toBe(false);
  form.kind = 3;
  expect(form.enableSubmit).toBe(true);
  const sending = form.onSubmitBtnTap();
  // Submitting waits for this layer, so awaiting it before the close would hang.
  layers.top!.close(true);
  await sending;
  const asked = ground.sent.find(({ path }) => path === 'hyperf/clues/quoted_price/first_step');
  expect(asked?.body).toMatchObject({ kind: 3, source_type: 'article', work_id: '5' });
});
