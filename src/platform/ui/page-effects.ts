/*
 * Keeps one child in step with the pages its controllers have selected, in visibility and in
 * properties. The constructor gathers designed values once; `apply` overlays the changes of the
 * selected pages on them and writes the result to the child.
 */
import type { Controller } from './controller';
import type { CommonChild, PageChange } from './design-data';
import type { UIObject } from './ui-object';

type Controllers = ReadonlyMap<string, Controller>;

/** The changes that controller pages make to one child. */
export class PageEffects {
  /** Designed values of all properties that some page changes. They apply on the other pages. */
  private readonly base: PageChange = {};

  constructor(
    private readonly child: UIObject,
    private readonly design: Pick<CommonChild, 'shownOn' | 'changes'>,
    designed: PageChange,
  ) {
    // If the designed `x` is 4 and one page sets it to 10, `base` gets `x: 4`, which the child
    // takes again on pages that don't set `x`.
    for (const pages of Object.values(design.changes ?? {})) {
      for (const change of Object.values(pages)) {
        for (const key of Object.keys(change) as (keyof PageChange)[]) {
          Object.assign(this.base, { [key]: designed[key] });
        }
      }
    }
  }

  /**
   * Without `changed` everything is computed, otherwise only what the design ties to that
   * controller.
   */
  apply(controllers: Controllers, changed?: Controller): void {
    const { shownOn, changes } = this.design;
    if (shownOn && (!changed || changed.name in shownOn)) {
      this.child.shownByPage = isOnPage(shownOn, controllers);
    }
    if (changes && (!changed || changed.name in changes)) this.change(controllers, changes);
  }

  private change(controllers: Controllers, changes: NonNullable<CommonChild['changes']>): void {
    // A copy, because the loop writes into it and `base` must keep the designed values.
    const result: PageChange = { ...this.base };
    // If two controllers change the same property, the later entry wins. A page without changes
    // gives `undefined`, which `Object.assign` skips.
    for (const [name, pages] of Object.entries(changes)) {
      Object.assign(result, pages[controllers.get(name)?.selectedPage ?? '']);
    }
    applyPageChange(this.child, result);
  }
}

/** Whether each of these controllers is on one of the listed pages. */
export function isOnPage(shownOn: NonNullable<CommonChild['shownOn']>, controllers: Controllers): boolean {
  // One mismatch is enough for `false`; an empty list gives `true`.
  for (const name in shownOn) {
    if (!shownOn[name].includes(controllers.get(name)?.selectedPage ?? '')) return false;
  }
  return true;
}

/** Sets the listed properties. */
export function applyPageChange(child: UIObject, change: PageChange): void {
  // A lone `width` of 50 on a child of 80 by 30 becomes `setSize(50, 30)`.
  const { x = child.x, y = child.y, width = child.width, height = child.height } = change;
  if (change.width !== undefined || change.height !== undefined) child.setSize(width, height);
  if (change.x !== undefined || change.y !== undefined) child.setPosition(x, y);
  if (change.alpha !== undefined) child.alpha = change.alpha;
  if (change.rotation !== undefined) child.rotation = change.rotation;
  if (change.scale !== undefined) child.setScale(change.scale, change.scale);
  if (change.grayed !== undefined) child.grayed = change.grayed;
  child.applyChange(change);
}
