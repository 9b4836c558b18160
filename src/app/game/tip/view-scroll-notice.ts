import type { CmdChatContent } from '#app/generated/messages';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { UIOrder } from '#framework/ui/ui-order';
import type { Component } from '#platform/ui/component';
import { RichText } from '#platform/ui/rich-text';
import { Tween } from '#platform/ui/tween';
import { root } from '#platform/ui/ui-root';

/** Speed in UI units per second. */
const speed = 110;
/** Distance from the upper edge or the notch, in UI units. */
const top = 122;
/** Maximum number of queued notices. While the client is in the background, none is shown. */
const maxWaiting = 3;

/** Scrolls notices of the server across all screens, one after another. */
export class ViewScrollNotice extends ScriptObject {
  private readonly waiting: string[] = [];
  private com: Component | undefined;
  private isPlaying = false;

  async init(): Promise<void> {
    this.com = await FW.UIPackageMgr.createComAsync('ui://提示/组件_滚动公告');
    if (!this.com) return;
    this.com.sortingOrder = UIOrder.Loading;
    this.com.touchable = false;
    this.com.visible = false;
    this.com.toCenterParent(root);
    this.com.y = top + (EngineMain.isNeedLiuHaiAdjust() ? EngineMain.liuhaiHeight : 0);
    // Disable links, since a notice may contain texts of other players.
    this.com.tm('com_band.text_msg', RichText).links = [];
    this.playNext();
  }

  playNotice({ msg }: Pick<CmdChatContent, 'msg'>): void {
    this.waiting.push(msg);
    if (this.waiting.length > maxWaiting) this.waiting.shift();
    if (!this.isPlaying) this.playNext();
  }

  /** Drops all notices, including the visible one. */
  clear(): void {
    this.waiting.length = 0;
    if (this.com) Tween.kill(this.com, true);
  }

  private playNext(): void {
    const { com } = this;
    if (!com) return;
    const notice = this.waiting.shift();
    this.isPlaying = notice !== undefined;
    com.visible = this.isPlaying;
    if (notice === undefined) return;
    const text = com.tm('com_band.text_msg');
    text.text = notice;
    const from = com.tm('com_band').width;
    const to = -text.width;
    Tween.to(from, to, (from - to) / speed, {
      target: com,
      ease: 'linear',
      onStep: x => {
        text.x = x;
      },
      onEnd: () => this.playNext(),
    });
  }
}
