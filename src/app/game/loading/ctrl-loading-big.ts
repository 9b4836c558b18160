/*
 * Closes a gate over the screen, reports when it is shut, and later opens and deletes it. Callers
 * start with `showLoading`, swap the screens on the event, and end with `removeLoading`. The field
 * holds the current gate only, while animations keep a reference to their own.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FW } from '#framework/fw';
import { UIOrder } from '#framework/ui/ui-order';
import type { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';

/**
 * Covers the screen with a gate while a large map is loaded. `BIG_LOAD_T0` is dispatched as soon as the old screen is
 * fully covered.
 */
export class CtrlLoadingBig extends CtrlBehavior {
  declare static readonly instance: CtrlLoadingBig;

  private gate: Component | undefined;

  showLoading(): void {
    // Deletes a gate left by an earlier call, so that two never lie on top of each other.
    this.removeGate();
    const gate = FW.UIPackageMgr.createCom('ui://提示/组件_城门');
    if (!gate) return;
    this.gate = gate;
    gate.opaque = true;
    gate.sortingOrder = UIOrder.LoadingView;
    gate.toFullCenterParent(root);
    gate.tmt('close').play({ onEnd: () => DI.DIEvent.dispatchEvent(DIEventType.BIG_LOAD_T0) });
  }

  removeLoading(): void {
    const { gate } = this;
    if (!gate) return;
    // The gate lets touches through as soon as it starts to open.
    gate.touchable = false;
    gate.tmt('close').stop();
    // Passes its own gate, so a late end can't delete a newer one that `showLoading` has put into
    // the field.
    gate.tmt('open').play({ onEnd: () => this.removeGate(gate) });
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.removeLoading();
  }

  private removeGate(gate = this.gate): void {
    if (!gate || gate.destroyed) return;
    FW.UIPackageMgr.deleteObject(gate);
    if (gate === this.gate) this.gate = undefined;
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLoadingBig: CtrlLoadingBig;
  }
}
