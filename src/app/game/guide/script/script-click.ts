import { DI } from '#app/controller/di';
import type { Steps } from '#framework/coroutine';
import { ScriptObject } from '#framework/script-object';
import { UIMgr } from '#framework/ui/ui-mgr';
import { frames } from '#platform/time/time';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import type { GuideSectionMgr } from '../guide-section-mgr';
import type { ClickParams } from './commands';
import type { Focus } from './guide-overlay';
import { canBePressed, focusOf, getGObject, press } from './target';

/**
 * Timeouts in milliseconds: for a target whose screen may need a download, for one whose screen the player has closed,
 * and for one that stays covered.
 */
const timeouts = { coming: 20_000, closed: 800, covered: 60_000 };
/** Pixels that a target may move without being highlighted again. */
const maxShift = 6;

/**
 * Lets the player press something on a screen. Hides the overlay while the target is covered or moving. If the player
 * goes elsewhere, the section ends and starts again later.
 */
export class ScriptClick extends ScriptObject {
  /** Position of the target at the last check. */
  private lastFocus: Focus | undefined;

  constructor(
    protected readonly guideSectionMgr: GuideSectionMgr,
    protected readonly params: ClickParams,
  ) {
    super();
  }

  *run_cor(): Steps {
    const { overlay } = this.guideSectionMgr;
    let isPressed = false;
    while (!isPressed) {
      overlay.hide();
      const target = yield* this.wait_getGObject();
      if (!target) return;
      let hasArrived = false;
      overlay.moveFinger(this.focusOn(target), () => {
        hasArrived = true;
      });
      yield () => hasArrived;
      if (target.destroyed) continue;

      const focus = this.focusOn(target);
      overlay.setFocus(focus, this.params, () => {
        if (isPressed) return;
        isPressed = true;
        overlay.hide();
        DI.ModelMgr.Modelbattle.noBackToCombat = !this.params.canBackToCombat;
        press(target);
      });
      const since = root.lastTouch;
      const isIgnored = () => !this.guideSectionMgr.isForced && root.lastTouch > since;
      yield () => isPressed || isIgnored() || this.hasMoved(target, focus);
      if (!isPressed && isIgnored()) {
        if (this.params.showTips && this.params.tips) DI.showTipFW(this.params.tips);
        this.guideSectionMgr.isQuickGuide = true;
        return;
      }
    }
  }

  /**
   * Waits for the target. Returns `undefined` if the guide has given up, or if the player has already closed the screen
   * that had to be closed.
   */
  private *wait_getGObject(): Generator<() => unknown, UIObject | undefined, void> {
    const { guideSectionMgr } = this;
    let target: UIObject | undefined;
    const lastTouch = root.lastTouch;
    let begun = frames.now;
    let lastSeen = begun;
    let wasOpen = false;
    yield () => {
      const found = this.getGObject();
      const isOpen = !!UIMgr.instance.getProxyByName(this.params.cname);
      wasOpen ||= isOpen;
      if (found || UIMgr.instance.isWorking()) lastSeen = frames.now;
      // Restarts the timeout while the player touches nothing.
      if (found && root.lastTouch === lastTouch) begun = frames.now;
      if (found && canBePressed(found) && !this.hasMoved(found, this.lastFocus)) target = found;
      this.lastFocus = found && this.focusOn(found);
      const coming = this.params.patience ?? timeouts.coming;
      const longest = wasOpen && !isOpen ? timeouts.closed : coming;
      const isHopeless = frames.now - lastSeen > longest || frames.now - begun > timeouts.covered;
      if (isHopeless) this.warn('找不到节点！', this.params.tlTlName);
      if (isHopeless || guideSectionMgr.isStepFinished()) guideSectionMgr.isQuickGuide = true;
      const isClosed = this.params.comType === 'close' && !isOpen && !UIMgr.instance.isWorking();
      return target || guideSectionMgr.isQuickGuide || isClosed;
    };
    return guideSectionMgr.isQuickGuide ? undefined : target;
  }

  private hasMoved(target: UIObject, from: Focus | undefined): boolean {
    if (!from || !canBePressed(target)) return true;
    const { x, y } = this.focusOn(target);
    return Math.hypot(x - from.x, y - from.y) > maxShift;
  }

  protected getGObject(): UIObject | undefined {
    return getGObject(this.params);
  }

  /** Area to highlight. */
  private focusOn(target: UIObject): Focus {
    const { tlTlPosName, offsetX = 0, offsetY = 0, width, height } = this.params;
    const place = tlTlPosName && getGObject(this.params, tlTlPosName);
    const focus = focusOf(place ?? target);
    return {
      x: focus.x + offsetX,
      y: focus.y + offsetY,
      width: width ?? focus.width,
      height: height ?? focus.height,
    };
  }
}
