/*
 * Plays a conversation in a dialog, typing out each line over time. `index` selects the current
 * line from the proxy's `initParams.tlTalk`. `next` advances it, fills in portrait and name, and
 * restarts the typing clock. `update` then lengthens the text from the elapsed time, and a tap
 * either completes the text or moves on. Moving past the last line unloads the layer.
 */
import type { Texture } from 'pixi.js';
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { release } from '#platform/look/drawings/shared-sheets';
import { pictureByName } from '#platform/look/pictures';
import { frames } from '#platform/time/time';
import type { TalkLine, TalkParams } from './script/commands';
import { typedPart } from './typed-part';

/** Dialog in which a character speaks to the player, line by line. */
export class GuideDialog extends GameLayerProxy<TalkParams> {
  override getUIClass = () => LayerGuideDialog;
  override getUrl = () => 'ui://新手引导/组件_新手引导_对话';
  override getSortOrder = () => LayerOrder.Guide;
}

/** Milliseconds for each character of the text. */
const typingTime = 33;

class LayerGuideDialog extends GameLayer<GuideDialog> {
  /**
   * Starts before the first line because `next` increments it before reading.
   */
  private index = -1;
  private lineStart = 0;
  private isTyping = false;
  private nextPortrait: Texture | undefined;

  private get line(): TalkLine | undefined {
    return this.proxy.initParams.tlTalk[this.index];
  }

  override init(): void {
    this.com.opaque = true;
    this.com.setClick(this.onClick, this);
    // Without a next line, `preparePortrait` only releases the picture it still holds.
    this.onClose(() => this.preparePortrait(undefined));
    this.next();
  }

  override onReload(): void {
    this.index = -1;
    this.next();
  }

  /** The first tap shows the whole line, the next one continues. */
  private onClick(): void {
    // The delay counts from the moment the line appeared, not from the end of typing. Until it has
    // passed, taps on a complete line do nothing.
    if (this.isTyping) this.showWhole();
    else if (frames.now - this.lineStart >= (this.line?.delay ?? 0)) this.next();
  }

  private next(): void {
    this.index++;
    const { line, com } = this;
    // Also closes the dialog at once if `tlTalk` is empty.
    if (!line) {
      this.unload();
      return;
    }
    com.setSelectedPage('显示人物', !!line.icon);
    if (line.icon) com.tm('loader_role').icon = ResourceMgr.handlePath(line.icon);
    // A line without a name is spoken by the player.
    com.tm('text_name').text = line.name ?? DI.CacheMgr.getCmdPlayer()?.nickname ?? '';
    com.tm('text_desc').text = '';
    this.lineStart = frames.now;
    this.isTyping = true;
    this.preparePortrait(this.proxy.initParams.tlTalk[this.index + 1]);
  }

  /** Draws the next speaker while the player reads the current line. */
  private preparePortrait(line: TalkLine | undefined): void {
    const before = this.nextPortrait;
    const { width, height } = this.com.tm('loader_role');
    this.nextPortrait = line?.icon
      ? pictureByName(ResourceMgr.handlePath(line.icon), { width, height })
      : undefined;
    if (before) release(before);
  }

  override update(): void {
    if (!this.isTyping) return;
    const whole = this.words;
    // 100 ms after the line's start, the count is floor(100 / 33) = 3 characters.
    const typed = typedPart(whole, Math.floor((frames.now - this.lineStart) / typingTime));
    this.com.tm('text_desc').text = typed;
    this.isTyping = typed !== whole;
  }

  private showWhole(): void {
    this.isTyping = false;
    this.com.tm('text_desc').text = this.words;
  }

  private get words(): string {
    return FW.G_W(this.line?.desc ?? '');
  }
}
