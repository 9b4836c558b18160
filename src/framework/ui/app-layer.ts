import { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import { fadeAway, openEffects, openEffectsByName } from './open-effects';
import { UIBase } from './ui-base';
import { type AnyProxy, UIBaseProxy } from './ui-base-proxy';

/** A full screen or a dialog. */
export abstract class AppLayerProxy<Params = void> extends UIBaseProxy<Params> {}

/** The view of a full screen or a dialog: it can be closed, and comes and goes with a small movement. */
export abstract class AppLayer<Proxy extends AnyProxy = AppLayerProxy> extends UIBase<Proxy> {
  /** A movement of `openEffectsByName`. Any other name leaves the choice to the kind of screen. */
  openEffectName = '';

  /** Whether a tap beside a dialog closes it. Unless it says so, one that has a close button does. */
  blackClose: boolean | undefined;

  /** The button that closes the screen, which it does unless `init` gives it another click. */
  getCloseBtn(): UIObject | undefined {
    const name = this.com.getUserData<string>('closeBtn');
    return name === undefined ? this.com.find('btn_close') : this.com.tm(name);
  }

  protected override comCreated(): void {
    super.comCreated();
    // Nobody taps on what he can't see.
    this.com.opaque = this.getHasBackground() || this.getIsFull() || this.com.hasGround;
    this.getCloseBtn()?.setClick(this.unload, this);
  }

  /** Closes the screen, unless it does already: it takes taps until it is gone. */
  override unload(): void {
    if (this.proxy.isLoad) super.unload();
  }

  override onBackgroundClick(): void {
    if (!this.proxy.isLoad) return;
    const button = this.getCloseBtn();
    if (!(this.blackClose ?? !!button)) return;
    if (button) button.bubble(new UIEvent('click', button));
    else this.unload();
  }

  override playOpenEffect(): void {
    if (!openEffects.enabled) return;
    const usual = this.getHasBackground() ? 'zoom' : this.getIsFull() ? 'settle' : 'none';
    (openEffectsByName[this.openEffectName] ?? openEffectsByName[usual])?.(this.container);
  }

  override async playCloseEffect(): Promise<void> {
    if (openEffects.enabled && this.isVisible && this.getHasBackground()) await fadeAway(this.container);
  }
}
