/*
 * Lets the player adjust the notch height with a slider while a bar previews it on the panel.
 * Moving the slider changes only `height` and the preview; nothing is stored until the owner calls
 * `save`.
 */
import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Slider } from '#platform/ui/slider';
import { root } from '#platform/ui/ui-root';

/** Setting for the height of the phone's notch, with a preview. Hidden on phones without a notch. */
export class NotchSetting {
  private readonly before = EngineMain.liuhaiHeight;
  private height = this.before;

  constructor(private readonly com: Component) {
    const isNeeded = EngineMain.isNeedLiuHaiAdjust();
    com.setSelectedPage('刘海设置显示', isNeeded);
    com.tm('liuhai').visible = isNeeded;
    // The slider stays unconnected, so `height` keeps its first value and `save` does nothing.
    if (!isNeeded) return;
    const { slider } = this;
    slider.value = this.height;
    slider.setOn('changed', this.onLiuHeightChange, this);
    this.showHeight();
  }

  private get slider(): Slider {
    return this.com.tm('组件_滑动条刘海', Slider);
  }

  private onLiuHeightChange(): void {
    this.height = Math.floor(this.slider.value);
    this.showHeight();
  }

  private showHeight(): void {
    const bar = this.com.tm('liuhai');
    // Converts the screen's origin to the panel's coordinates, so the bar starts there even if the
    // panel is offset.
    const corner = this.com.globalToLocal(0, 0);
    bar.setPosition(corner.x, corner.y);
    bar.setSize(root.width, this.height);
    this.com.tm('lb_liuhai').text = String(this.height);
  }

  /** Saves a changed height. It applies after a restart, which the player is offered. */
  save(): void {
    const { height } = this;
    if (height === this.before) return;
    // Stored before the question, so declining the restart doesn't discard the new height. The
    // running game keeps the old one until the player agrees.
    EngineMain.saveLocalStorage('liuhaiHeight', height);
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('修改刘海高度需重启游戏后生效，是否立即重启？'),
      isDouble: true,
      rightCallback: () => {
        EngineMain.liuhaiHeight = height;
        DI.SDKMgr.restartGame();
      },
    });
  }
}
