import { Component } from '#platform/ui/component';

/**
 * The base of the shared widgets: the component and its logic in one. Wherever a design uses the widget's
 * component, the toolkit makes an instance of its class.
 *
 * ```ts
 * // widgets/view-camp-item.ts
 * export class ViewCampItem extends ViewExtend {
 *   setCamp(camp: number): void {
 *     this.setSelectedPage('阵营', camp);
 *   }
 * }
 * ```
 *
 * `setupAfterAdd` is called once, when the children exist. A widget that is a button extends `Button` in place of
 * this class.
 */
export abstract class ViewExtend extends Component {
  com: Component = this;
}
