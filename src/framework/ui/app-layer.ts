import { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import { fadeOut, openEffects, openEffectsByName } from './open-effects';
import { UIBase } from './ui-base';
import { type AnyProxy, UIBaseProxy } from './ui-base-proxy';

/** Base class for the proxy of a full screen or dialog. */
export abstract class AppLayerProxy<Params = void> extends UIBaseProxy<Params> {}

/** Base class for the view of a full screen or dialog, with a close button and an opening animation. */
export abstract class AppLayer<Proxy extends AnyProxy = AppLayerProxy> extends UIBase<Proxy> {
  /** Name of an animation in `openEffectsByName`. Default: the usual one for this kind of screen. */
  openEffectName = '';

  /** Whether a tap beside a dialog closes it. Default: true if the dialog has a close button. */
  blackClose: boolean | undefined;

  /** The close button. It closes the screen unless `init` sets another click handler. */
  getCloseBtn(): UIObject | undefined {
    const name = this.com.getUserData<string>('closeBtn');
    return name === undefined ? this.com.find('btn_close') : this.com.tm(name);
  }

  protected override comCreated(): void {
    super.comCreated();
    // An opaque component takes the taps on its background, so that they don't reach the hidden screens below.
    this.com.opaque = this.getHasBackground() || this.getIsFull() || this.com.hasOwnBackground;
    this.getCloseBtn()?.setClick(this.unload, this);
  }

  /** Closes the screen. Ignored while it is already closing, since it still receives taps then. */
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
    if (openEffects.enabled && this.isVisible && this.getHasBackground()) await fadeOut(this.container);
  }
}
