/*
 * Replaces the status that the base class takes from `waitsFor` with an observable one: it starts
 * as `loading` and stays so until `changeStatus`, directly or through an arrow method, sets
 * another.
 */
import { observable } from 'mobx';
import { BaseController, type PageStatus } from './base_controller';

/** A controller that sets its page's status by hand. */
export class BaseStatusController extends BaseController {
  @observable private accessor own: PageStatus = 'loading';

  override get status(): PageStatus {
    return this.own;
  }

  toLoading = () => this.changeStatus('loading');
  toContent = () => this.changeStatus('content');
  toEmpty = () => this.changeStatus('empty');
  toError = () => this.changeStatus('error');

  changeStatus(status: PageStatus): void {
    this.own = status;
  }
}
