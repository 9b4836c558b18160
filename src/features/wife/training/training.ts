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
  /** Show maximum values. */
  isMax: boolean;
}

/** Milliseconds until all records changed by a request have arrived. */
const recordsDelay = 20;

/** Base of the training dialogs, which open above a beauty's details. */
export abstract class TrainingProxy extends GameLayerProxy<TrainingParams> {
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
}

/** Shows the next step of a training, or the highest one once it is reached. */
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

  /** Shows the next step. Returns `false` if there is none. */
  protected abstract showNext(beauty: CmdMaidVO): boolean;

  protected abstract showHighest(): void;

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, this.unload);
    this.listen(DI.CacheMgr.changed, 'CmdMaidVO', () => this.toolSet.addDelay(recordsDelay, this.draw, this));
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

  /** Shows the costs, with links to ways to get the goods. */
  protected showCosts(costs: readonly Goods[]): void {
    for (const [at, goods] of costs.entries()) {
      showNeed(this.com.tm(`res${at}`), this.com.tm(`lb_cost${at}`), goods);
      this.com.tm(`res${at}Btn`).setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(goods.refId));
    }
  }

  /** Plays an animation if the request succeeds. */
  protected async animateSuccess(request: Promise<boolean>): Promise<boolean> {
    const isDone = await request;
    if (isDone && this.isValid) this.com.tmt('pleased').play();
    return isDone;
  }
}
