import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** Base of windows about one of the player's tallies. They close when the tally no longer exists. */
export abstract class TallyLayer<Params> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  protected abstract idOf(params: Params): Int64;

  /** Shows the current record of the tally. */
  protected abstract show(tally: CmdCatillaVO): void;

  /** Shows the price, and how much of it the player has. */
  protected showCosts(): void {}

  override init(): void {
    this.refresh();
  }

  override onReload(): void {
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdCatillaVO', this.refresh);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  protected get tally(): CmdCatillaVO | undefined {
    return DI.CacheMgr.getCmdCatillaVO(this.idOf(this.proxy.initParams as Params));
  }

  private refresh(): void {
    const { tally } = this;
    if (tally) this.show(tally);
    else this.unload();
  }
}
