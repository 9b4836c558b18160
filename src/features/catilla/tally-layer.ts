import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** A window in which something is done with one of the player's tallies. It closes when the tally is gone. */
export abstract class TallyLayer<Params> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  protected abstract idOf(params: Params): Int64;

  /** Shows the tally as it is now. */
  protected abstract show(tally: CmdCatillaVO): void;

  /** Shows what the player owns of the price. */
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
