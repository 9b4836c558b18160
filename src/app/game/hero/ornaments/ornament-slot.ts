/*
 * Draws one ornament slot and keeps its two looping effects in step with the ornament. Effects
 * load asynchronously, so a slot can change or disappear before one arrives; each light therefore
 * remembers the address it wants and compares it on arrival. The owner has to call destroy, which
 * drops both effects.
 */
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import type { Decoration } from './decoration';

const highestQuality = 6;

/** Shows an ornament in its slot, with an effect for precious ones. */
export class OrnamentSlot {
  private heroId: Int64 = 0;
  private shown: Decoration | undefined;
  private readonly lights: readonly Light[];

  constructor(private readonly com: Component) {
    this.lights = [new Light(com.tm('eff_frame', Component)), new Light(com.tm('eff', Component))];
  }

  /** Shows an ornament. One that the same hero has just put on lights up. */
  show(heroId: Int64, piece: Decoration | undefined): void {
    const { com } = this;
    // The hero has to match the previous call, so switching to another hero doesn't play the
    // animation. The first call doesn't either, unless its hero id is 0.
    const isNew = !!piece && piece !== this.shown && heroId === this.heroId;
    this.heroId = heroId;
    this.shown = piece;
    com.visible = !!piece;
    const { icon = '', precious = 1, star = 0, underEffect, iconEffect } = piece?.decorationRef ?? {};
    // Without a piece both addresses are undefined, which turns the lights off before the early
    // return.
    this.lights[0].show(underEffect?.[0]);
    this.lights[1].show(iconEffect?.[0]);
    if (!piece) return;
    com.tm('icon').icon = ResourceMgr.handlePath(icon);
    com.setSelectedPage('品质', `${Math.min(precious, highestQuality)}`);
    com.tm('lb_lv').text = `${star}`;
    if (isNew) com.tmt('put_on').play();
  }

  destroy(): void {
    for (const light of this.lights) light.show(undefined);
  }
}

/** Shows an effect component by its address. */
class Light {
  private url = '';
  private effect: Component | undefined;

  constructor(private readonly holder: Component) {}

  show(url = ''): void {
    if (url === this.url) return;
    this.url = url;
    if (this.effect) FW.UIPackageMgr.deleteObject(this.effect);
    this.effect = undefined;
    this.holder.visible = !!url;
    if (url) void this.light(url);
  }

  private async light(url: string): Promise<void> {
    const effect = await FW.UIPackageMgr.createComAsync(url, 'pool');
    if (!effect) return;
    // Going from effect A to B and back to A starts two loads of A. Both match the address; the
    // first to arrive is kept and the second deleted here.
    if (this.url !== url || this.effect || this.holder.destroyed) {
      FW.UIPackageMgr.deleteObject(effect);
      return;
    }
    this.effect = effect;
    effect.toCenterParent(this.holder);
    effect.tmt('t0').play({ times: -1 });
  }
}
