/*
 * Holds the paged list of building news, its order and where taps on it lead. A tap on an order
 * asks the list again with that order's `sort`, while taps on a post or its company are counted
 * and then open a page. Once a load has succeeded, a flag is set that the page hands back when it
 * closes.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { DynamicContentModel } from '../../models/dynamic_content_model';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';

const { companyListElement } = FirebaseEventV2;

/** The two orders of the list. */
export const orders = [
  { name: '最新排序', sort: 'desc' },
  { name: '最舊排序', sort: 'asc' },
];

export class AllConstructionListController extends BaseController {
  readonly list = new RefreshNotifier({
    path: 'v1/construction_progresses_list_paginate',
    item: DynamicContentModel,
    pageSize: 10,
    growsAtTop: true,
    didLoad: () => {
      this.hasLoaded = true;
    },
  });
  @observable accessor sortIndex = 0;
  /** Tells whoever opened the page that its news have been seen. */
  private hasLoaded = false;

  /**
   * The page pops itself to pass the flag on, so the back press has nothing left to close.
   */
  override onBackPress(): boolean {
    this.pop(this.hasLoaded);
    return false;
  }

  /**
   * A tap during a load or on the current order is dropped. Otherwise index 1 asks with `asc`.
   */
  onSortTap = (index: number): void => {
    if (this.list.status === 'loading' || index === this.sortIndex) return;
    this.sortIndex = index;
    void this.list.ask({ sort: orders[index].sort });
  };

  onDynamicItemTap = ({ company, constructionCase }: DynamicContentModel): void => {
    FirebaseEvent.add('DL_RRLB_CKDTXQ');
    companyListElement(`動態卡片_${constructionCase.id}`);
    void this.push('DynamicDetailPage', {
      companyID: company.id,
      constructionCaseId: constructionCase.id,
    });
  };

  onDynamicCompanyTap = ({ company }: DynamicContentModel): void => {
    companyListElement(`動態_${company.id}`);
    jumpCompanyDetailPage(company.id);
  };
}
