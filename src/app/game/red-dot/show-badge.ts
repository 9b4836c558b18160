import { DI } from '#app/controller/di';
import type { CmdRedPointType } from '#app/generated/enums';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import type { CtrlRedDot } from './ctrl-red-dot';
import type { RedDotType } from './red-dot-type';

/** A screen or tab, whose listeners end when it closes. */
interface View {
  listen(hub: CtrlRedDot, badge: RedDotType, callback: () => void): void;
}

/**
 * Shows the red dot of a button while one of these badges is lit, until the screen closes.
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
 * Refreshes the red dots of buttons at once. Badges are evaluated one after the other, so a change may otherwise show
 * only after seconds.
 *
 * @param badges - badge by the name of its button
 */
export function lightBadges(screen: Component, badges: Readonly<Record<string, RedDotType>>): void {
  for (const [button, badge] of Object.entries(badges)) light(screen.tm2(button), [badge]);
}

function light(button: UIObject, badges: readonly RedDotType[]): void {
  button.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive(badges));
}

/**
 * Calls a method of the screen now and whenever one of the badges changes. Use it to show more than a red dot.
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
  // Changes are reported relative to the last evaluation, so evaluate before the first call of `show`.
  DI.ModelMgr.ModelRedDot.evaluateNow(badges);
  for (const badge of badges) view.listen(DI.CtrlMgr.CtrlRedDot, badge, show);
  show.call(view);
}

/**
 * Calls a method of the screen whenever the server updates the count of a badge. Use it for lists that other players
 * can change while they are open:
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
