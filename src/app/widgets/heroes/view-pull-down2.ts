import { ViewPullDown } from './view-pull-down';

/** Drop-down list above lists of heroes. */
export class ViewPullDown2 extends ViewPullDown {
  static override readonly urls = ['ui://武将/组件_下拉'];
}
