import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { CmdMaidVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { LayerOrder } from '#framework/ui/layer-order';
import { largeBeauty } from '../show-beauty';

export interface TrainingParams {
  id: number;
  /** Shows how she will be in the end. */
  isMax: boolean;
}

/** Milliseconds until all records that a request has changed are there. */
const settling = 20;

/** A way to please a beauty, over the screen on which she is shown. */
export abstract class TrainingProxy extends GameLayerProxy<TrainingParams> {
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
}

/** Shows the next step in which she is pleased, or the end when there is none. */
export abstract class Training<Proxy extends TrainingProxy> extends GameLayer<Proxy> {
  override readonly tables = [
    'maidRef',
    'maidLevelRef',
    'maidGradeRef',
    'maidStarRef',
    'maidSkillRef',
    'attributeRef',
    'skillRef',
  ] as const;

  /** Shows the step after what she has reached. Gives whether there is one. */
  protected abstract showNext(beauty: CmdMaidVO): boolean;

  protected abstract showHighest(): void;

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, this.unload);
    this.listen(DI.CacheMgr.changed, 'CmdMaidVO', () => this.toolSet.addDelay(settling, this.draw, this));
    const { name = '' } = DI.Ref.RefMgrmaidRef.getRef('refId', this.id) ?? {};
    this.com.tm('meeting.beauty').icon = largeBeauty(name);
    this.draw();
  }

  protected get id(): number {
    return this.proxy.initParams.id;
  }

  private draw(): void {
    const beauty = this.proxy.initParams.isMax ? undefined : DI.CacheMgr.getCmdMaidVO(this.id);
    const goesOn = !!beauty && this.showNext(beauty);
    this.com.setSelectedPage('max', !goesOn);
    if (!goesOn) this.showHighest();
  }

  /** Shows what the step takes, with the ways to get more of it. */
  protected showCosts(costs: readonly Goods[]): void {
    for (const [at, goods] of costs.entries()) {
      showNeed(this.com.tm(`res${at}`), this.com.tm(`lb_cost${at}`), goods);
      this.com.tm(`res${at}Btn`).setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(goods.refId));
    }
  }

  /** Lets her be seen to be pleased when a request was carried out. */
  protected async please(request: Promise<boolean>): Promise<boolean> {
    const isDone = await request;
    if (isDone && this.isValid) this.com.tmt('pleased').play();
    return isDone;
  }
}
