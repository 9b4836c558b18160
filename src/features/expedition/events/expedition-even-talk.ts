import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { TalkLine } from '#app/ref/rows/expedition';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { frames } from '#platform/time/time';
import { ownFigure } from '../own-figure';
import { type EventPlace, reportEvent } from './event-place';
import { Typing } from './typing';

/** Dialogue at an event or at the start of a journey. Opens with the event, or with the id of a talk. */
export class ExpeditionEvenTALK extends GameLayerProxy<EventPlace | number> {
  override getUIClass = () => LayerExpeditionEvenTALK;
  override getUrl = () => 'ui://将军远征/组件_将军远征_对话';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionEvenTALK extends GameLayer<ExpeditionEvenTALK> {
  override readonly tables = ['epicTalkRef', 'ornamentRef', 'skinRef'] as const;

  private lines: readonly TalkLine[] = [];
  private at = 0;
  private typing = new Typing('');
  /** Time from which a tap shows the next line, in milliseconds. */
  private nextLineAt = 0;

  override init(talk: EventPlace | number): void {
    const { desc = [] } = DI.Ref.RefMgrepicTalkRef.getRef('refId', talkIdOf(talk)) ?? {};
    this.lines = desc[0]?.params.tlTalk ?? [];
    this.com.opaque = true;
    this.com.setClick(this.goOn, this);
    this.showLine();
  }

  override update(): void {
    const text = this.typing.nextFrame();
    if (text !== undefined) this.com.tm('text_desc').text = text;
  }

  /** Completes the event, even if the player closes the dialogue early. */
  override exit(): void {
    const talk = this.proxy.initParams;
    if (typeof talk !== 'number') void reportEvent(talk);
  }

  private showLine(): void {
    const line = this.lines[this.at];
    if (!line) {
      this.unload();
      return;
    }
    const { com } = this;
    const { icon, name, desc, delay = 0 } = line;
    com.setSelectedPage('显示人物', !!icon);
    com.tm('loader_role').icon = ResourceMgr.handlePath(icon || ownBust());
    com.tm('text_name').text = name ? FW.G_W(name) : (DI.CacheMgr.getCmdPlayer()?.nickname ?? '');
    com.tm('text_desc').text = '';
    this.nextLineAt = frames.now + delay;
    this.typing = new Typing(FW.G_W(desc));
  }

  private goOn(): void {
    if (!this.typing.isDone) {
      this.typing.isDone = true;
      this.com.tm('text_desc').text = FW.G_W(this.lines[this.at].desc);
    } else if (frames.now >= this.nextLineAt) {
      this.at++;
      this.showLine();
    }
  }
}

/** If an event has several talks, the last one is shown. */
function talkIdOf(talk: EventPlace | number): number | undefined {
  if (typeof talk === 'number') return talk;
  return talk[2].clickEffect.findLast(({ type }) => type === 'talk')?.talkId;
}

/** Portrait of the player's figure: that of the skin or hero with the same name, or else one of its own. */
function ownBust(): string {
  const { RefMgrskinRef, RefMgrmonsterRef } = DI.Ref;
  const { name, icon } = ownFigure();
  const look = RefMgrskinRef.getRef('name', name) ?? RefMgrmonsterRef.getRef('name', name);
  return look?.bustUrl ?? `武将_半身像_${icon}`;
}
