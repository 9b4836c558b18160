import { DI } from '#app/controller/di';
import type { CmdRedPointType } from '#app/generated/enums';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import type { CtrlRedDot } from './ctrl-red-dot';
import type { RedDotType } from './red-dot-type';

/** A screen or a tab: it stops listening when it is left. */
interface View {
  listen(hub: CtrlRedDot, badge: RedDotType, callback: () => void): void;
}

/**
 * Lights the red dot of a button while one of these badges is lit, from now until the screen is left.
 *
 * ```ts
 * override enter(): void {
 *   showBadge(this, this.com.tm('btn_mail'), RedDotType.RDMail);
 * }
 * ```
 */
export function showBadge(view: View, button: UIObject, ...badges: RedDotType[]): void {
  watchBadges(view, badges, () => light(button, badges));
}

/**
 * Lights the red dots of buttons as they have to be now. Changes of badges are found one after the other, which takes
 * seconds: a screen that hears of something before that need not wait.
 *
 * @param badges - by the names of the buttons
 */
export function lightBadges(screen: Component, badges: Readonly<Record<string, RedDotType>>): void {
  for (const [button, badge] of Object.entries(badges)) light(screen.tm2(button), [badge]);
}

function light(button: UIObject, badges: readonly RedDotType[]): void {
  button.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive(badges));
}

/**
 * Calls a method of the screen at once and whenever one of the badges changes, for all that is more than a red dot.
 *
 * ```ts
 * watchBadges(this, [RedDotType.RDChatAll], this.showUnread);
 * ```
 */
export function watchBadges<Screen extends View>(
  view: Screen,
  badges: readonly RedDotType[],
  show: (this: Screen) => void,
): void {
  // Changes are reported against the last evaluation, so that has to match what the screen shows first.
  DI.ModelMgr.ModelRedDot.evaluateNow(badges);
  for (const badge of badges) view.listen(DI.CtrlMgr.CtrlRedDot, badge, show);
  show.call(view);
}

/**
 * Calls a method of the screen whenever the server has counted anew what a badge stands for. Other players apply, give and
 * change their minds while the list of it is open:
 *
 * ```ts
 * whenCounted(this, CmdRedPointType.guild_apply, this.updateView);
 * ```
 */
export function whenCounted<Screen extends AnyView>(
  view: Screen,
  kind: CmdRedPointType,
  update: (this: Screen) => unknown,
): void {
  view.listen(DI.CacheMgr.changed, 'CmdRedPointVO', ({ type }) => {
    if (type === kind) update.call(view);
  });
}
