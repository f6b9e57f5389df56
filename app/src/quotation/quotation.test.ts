/*
 * Drives the dialog's controller and the article's without drawing either. A saved row fills in
 * their answers, `ground.order` sets the next reply for a path, and `asked` lists the bodies that
 * were sent to the quotation path. The ground and the mocks are shared, so they are reset before
 * each test.
 */
import { layers, routeManager, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../test/start_ground';
import { TableQuotation } from '../cache/tables';
import { ArticleQuotationController } from './article_quotation_controller';
import { QuotationDialogController } from './quotation_dialog_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
/**
 * The controller takes "work" out of the type as the page's name, and sends the id as `work_id`.
 */
const source = { type: 'before_quoted_price_work_detail_card', sourceType: 'work', sourceId: '7' };
const askToAgree = vi.fn();
const close = vi.fn();

/**
 * The saved answers and the region's name arrive asynchronously. Before that, a submit would stop
 * at an empty row.
 */
async function open() {
  const quotation = new QuotationDialogController(source, askToAgree, close);
  await vi.waitFor(() => expect(quotation.enableSubmit).toBe(true));
  return quotation;
}

beforeEach(async () => {
  // Forgets the calls but keeps the toast's mocked return value.
  vi.clearAllMocks();
  ground.sent.length = 0;
  await TableQuotation.clear();
  await new TableQuotation({ region_item: '1', size: '30', phone: '0912345678', kind: 3 }).save();
});

const path = 'hyperf/clues/quoted_price/first_step';
const asked = () => ground.sent.filter((request) => request.path === path).map(({ body }) => body);

it('sends right answers only, and only once the terms are agreed to', async () => {
  const quotation = await open();
  // Nine digits, one too few: the check fails before the terms come up, so this attempt doesn't
  // count among the calls of `askToAgree`.
  quotation.onPhoneInputChanged('091234567');
  await quotation.onSubmitBtnTap();
  expect(quotation.errors.phone).toBe('手機號格式不正確');
  quotation.onPhoneInputChanged('0987654321');
  askToAgree.mockResolvedValueOnce(false);
  await quotation.onSubmitBtnTap();
  expect(asked()).toEqual([]);

  askToAgree.mockResolvedValueOnce(true);
  // Only the next request fails; the one after it gets the ground's usual reply.
  await ground.order({ path, status: 500, body: {} });
  await quotation.onSubmitBtnTap();
  expect(toast).toHaveBeenLastCalledWith('還沒有收到報價，請稍後再試一次');
  expect(close).not.toHaveBeenCalled();

  // `agreed` has stayed true since the second question, so there is no third.
  await quotation.onSubmitBtnTap();
  expect(askToAgree).toHaveBeenCalledTimes(2);
  expect(close).toHaveBeenCalledTimes(1);
  // The dialog sends 1 for the kind, although the saved row says 3.
  expect(asked().at(-1)).toMatchObject({ kind: 1, work_id: '7', sender_contact: '0987654321' });
  // Saving isn't awaited by the submit, hence the wait. The row keeps the controller's own kind,
  // 3, not the 1 that was sent.
  await vi.waitFor(async () =>
    expect(await TableQuotation.one()).toMatchObject({ phone: '0987654321', kind: 3 }),
  );
});

it('tells the page behind the link what the quotation is for, whatever the link looks like', async () => {
  const quotation = await open();
  quotation.agreed = true;
  // With a query and a fragment in the link, plain appending would put the new parameters behind
  // `#top`.
  await ground.order({ path, body: { data: { jump_url: 'https://site.example/quote?a=1#top' } } });
  await quotation.onSubmitBtnTap();
  expect(routeManager.currentRoute?.arguments.webViewUrl).toBe(
    'https://site.example/quote?a=1&work_id=7&source_type=work#top',
  );
});

it('the form below an article wants to know whether the home is old, and takes no wrong number', async () => {
  await TableQuotation.clear();
  // Without a kind, the three filled rows alone must not enable the button.
  await new TableQuotation({ region_item: '1', size: '30', phone: '0912345678' }).save();
  const form = new ArticleQuotationController('5', vi.fn(), vi.fn());
  await vi.waitFor(() => expect(form.home.regionText).toBe('台北市'));
  await vi.waitFor(() => expect(form.isTodayShown).toBe(true));
  expect(form.enableSubmit).toBe(false);
  form.kind = 3;
  expect(form.enableSubmit).toBe(true);
  // The button only needs a phone that isn't empty, so it is the check on submit that must stop
  // this one.
  form.onPhoneInputChanged('0912');
  await form.onSubmitBtnTap();
  expect([form.errors.phone, asked()]).toEqual(['手機號格式不正確', []]);
  form.onPhoneInputChanged('0912345678');
  // Not awaited yet, as it waits for the terms. Their layer is already open, because everything up
  // to the first await runs at once; closing it with true agrees.
  const sending = form.onSubmitBtnTap();
  layers.top!.close(true);
  await sending;
  expect(asked().at(-1)).toMatchObject({ kind: 3, source_type: 'article', work_id: '5' });
});
