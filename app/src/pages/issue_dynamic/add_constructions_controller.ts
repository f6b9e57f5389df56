/*
 * Holds the answers for a new home, has region and pattern picked from the platform's options, and
 * posts the form. The fields are shared with a FormDraft, which is ended once a site has come
 * back. The post goes through sendOnce together with a lookup that recognises the home in the
 * platform's list. A site with a name closes the page and is its result.
 */
import { type JsonMap, toList } from '@atrio/network';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { showPatternPicker, showRegionPicker } from '@atrio/widgets';
import { observable, observableRef } from 'mobx';
import { FormDraft, fieldsOf } from '../../cache/form_draft';
import { DynamicCaseModel } from '../../models/dynamic_content_model';
import { formClient, send, sendOnce } from '../../network';
import { PlatformOptions } from '../../platform_settings/platform_options';
import type { OptionData } from '../../platform_settings/server_config';

type Choice = Pick<OptionData, 'id' | 'value'>;
type Pattern = Record<'room' | 'hall' | 'bath', Choice>;

/** A home that the company begins to build. Closes with it. */
export class AddConstructionsController extends BaseController {
  @observable accessor name = '';
  @observableRef accessor region: Choice | null = null;
  @observableRef accessor pattern: Pattern | null = null;
  @observable accessor size = '';
  @observable accessor budget = '';
  private readonly draft = new FormDraft(
    'AddConstructionsPage',
    fieldsOf(this, 'name', 'region', 'pattern', 'size', 'budget'),
  );
  private readonly options = new PlatformOptions();

  override onInit(): void {
    // Not awaited, so the page doesn't wait for the options before it opens.
    void this.options.load();
  }

  /**
   * Reads in the order in which the keys were set: room, hall, bath.
   */
  get patternText(): string {
    return this.pattern
      ? Object.values(this.pattern)
          .map(({ value }) => value)
          .join(' ')
      : '';
  }

  onSelectRegionTap = async (): Promise<void> => {
    const config = await this.options.get();
    if (!config) return;
    const { region: regions } = config;
    const index = await showRegionPicker(regions, placeOf(this.region, regions));
    // Compared with undefined because 0, the first region, is a valid answer.
    if (index !== undefined) this.region = regions[index];
  };

  onSelectPatternTap = async (): Promise<void> => {
    const config = await this.options.get();
    if (!config) return;
    const { room, hall, bath } = config;
    const picked = await showPatternPicker(
      { room, hall, bath },
      {
        room: placeOf(this.pattern?.room, room),
        hall: placeOf(this.pattern?.hall, hall),
        bath: placeOf(this.pattern?.bath, bath),
      },
    );
    // The picker answers with places. The options themselves are kept, as patternText needs their
    // value and the request their id.
    if (picked) this.pattern = { room: room[picked.room], hall: hall[picked.hall], bath: bath[picked.bath] };
  };

  onFinishTap = async (): Promise<void> => {
    const { name, region, pattern, size, budget } = this;
    // One gap is told at a time. The budget isn't asked for, being optional.
    if (!name) return ToastManager.show('請輸入案場名稱');
    if (!region) return ToastManager.show('請選擇裝修地區');
    if (!pattern) return ToastManager.show('請選擇房屋格局');
    if (!size) return ToastManager.show('請輸入房屋坪數');
    const { room, hall, bath } = pattern;
    // Choices go out by id. An empty budget adds no key at all, while a typed 0 is sent, since the
    // text '0' is truthy.
    const params = {
      name,
      region: region.id,
      room: room.id,
      hall: hall.id,
      bath: bath.id,
      size,
      ...(budget && { budget }),
    };
    const site = await send(() => addSite(params), { failed: '新增案場失敗' });
    if (!site) return;
    this.draft.end();
    if (!site.name) return ToastManager.show('新增案場異常，請重試');
    ToastManager.show('新增案場成功');
    this.pop(site);
  };
}

/**
 * Without a choice, or with one that is no longer offered, findIndex gives -1 and Math.max makes
 * it 0, the first option. With the ids 1, 2, 3 and a chosen 2 the answer is 1.
 */
const placeOf = (option: Choice | null | undefined, options: readonly OptionData[]) =>
  Math.max(
    0,
    options.findIndex(({ id }) => id === option?.id),
  );

const path = '/v1/construction_cases';

const addSite = (params: JsonMap & Record<'name' | 'size' | 'region', string>) =>
  sendOnce(
    [path],
    async () => new DynamicCaseModel(await formClient.post(path, { params })),
    async () => {
      // A name alone could belong to another home, so size and region must agree too. Sizes are
      // compared as numbers, for '32.50' and 32.5 are the same size, and the region as text,
      // whichever type the platform answers with.
      const { name, size, region } = params;
      const { data } = await formClient.get(path);
      const sites = toList(data).map((json) => new DynamicCaseModel(json));
      const ofName = sites.filter((site) => site.name === name.trim());
      return ofName.find((site) => Number(site.size) === Number(size) && `${site.region}` === region);
    },
  );
