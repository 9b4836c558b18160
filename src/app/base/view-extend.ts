import { Component } from '#platform/ui/component';

/**
 * Base class of shared widgets. Wherever a design uses the widget's component, the UI toolkit creates an instance of
 * this class.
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
 * `setupAfterAdd` is called once, when the children exist. A widget that is a button extends `Button` instead.
 */
export abstract class ViewExtend extends Component {
  com: Component = this;
}
