import { observable } from 'mobx';

/** Lets a page's controller rest a carousel that something covers, and start it again. */
export class SwiperController {
  @observable accessor isAutoplaying = true;

  startAutoplay() {
    this.isAutoplaying = true;
  }

  stopAutoplay() {
    this.isAutoplaying = false;
  }
}
