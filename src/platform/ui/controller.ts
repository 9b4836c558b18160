import { guarded } from '../guarded';
import type { Component } from './component';
import { reportMissing } from './strict';

type ChangeListener = (controller: Controller) => void;

/** Page names that stand for true and false. */
const pagesOfBoolean = { true: ['是', '有', 'yes'], false: ['否', '无', 'no'] };

/**
 * A state of a component with several pages. Each page shows, hides or changes some of the children, as the design
 * says.
 *
 * ```ts
 * com.tmc('状态').setSelectedPage('已领取');
 * com.tmc('红点').setSelectedPage(isLit);
 * ```
 */
export class Controller {
  private index = 0;
  private before = 0;
  private listeners: { listener: ChangeListener; caller: unknown }[] = [];

  constructor(
    readonly name: string,
    readonly pages: readonly string[],
    private readonly owner: Component,
  ) {}

  get pageCount(): number {
    return this.pages.length;
  }

  get selectedIndex(): number {
    return this.index;
  }
  set selectedIndex(index: number) {
    if (index === this.index) return;
    if (!(index in this.pages)) {
      reportMissing('page', `${this.owner.path()}.${this.name}=${index}`, this.pages);
      return;
    }
    this.before = this.index;
    this.index = index;
    this.owner.showPage(this);
    for (const { listener, caller } of this.listeners) guarded(() => listener.call(caller, this));
  }

  get selectedPage(): string {
    return this.pages[this.index] ?? '';
  }
  set selectedPage(page: string) {
    this.setSelectedPage(page);
  }

  get previousIndex(): number {
    return this.before;
  }

  getSelectedPage(): string {
    return this.selectedPage;
  }

  /**
   * Selects a page by name, index or truth value: true selects 是, 有 or the second page, false selects 否, 无 or the
   * first.
   */
  setSelectedPage(page: string | number | boolean): void {
    if (typeof page === 'boolean') {
      const index = this.pages.findIndex(name => pagesOfBoolean[`${page}`].includes(name));
      this.selectedIndex = index < 0 ? Number(page) : index;
      return;
    }
    if (typeof page === 'number') {
      this.selectedIndex = page;
      return;
    }
    const index = this.pages.indexOf(page);
    if (index < 0) reportMissing('page', `${this.owner.path()}.${this.name}=${page}`, this.pages);
    else this.selectedIndex = index;
  }

  setSelectedIndex(index: number): void {
    this.selectedIndex = index;
  }

  hasPage(page: string): boolean {
    return this.pages.includes(page);
  }

  onChanged(listener: ChangeListener, caller?: unknown): void {
    this.listeners = [...this.listeners, { listener, caller }];
  }
}
