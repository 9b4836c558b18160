import { ViewPullDown } from './view-pull-down';

/** The drop-down above lists of heroes. */
export class ViewPullDown2 extends ViewPullDown {
  static override readonly urls = ['ui://武将/组件_下拉'];
}
