import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { placeholder } from '#app/controller/placeholder';
import type { CmdPlayerInfoRspMsg } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { PlayerMain } from './player-main';

/** Opens the screens about the player himself and about other players. */
export class CtrlPlayer extends CtrlBehavior {
  static override __cname = 'CtrlPlayer';
  declare static readonly instance: CtrlPlayer;

  private readonly PlayerMain = this.createUI(PlayerMain);
  private readonly PlayerExteriorMain = placeholder({ isLoad: false });
  private readonly PlayerOther = placeholder();
  private readonly PlayerTitleUp = placeholder();
  private readonly PanelPlayerGifts = placeholder();
  private readonly PanelPlayerPropose = placeholder();

  /** The player's profile: `playerMain().load()` opens it. */
  playerMain(): PlayerMain {
    return this.PlayerMain;
  }

  /** Opens what the player can wear. The tabs are numbered from 0 on. Gives whether it opens. */
  showLayerExteriorMain(tab: number): boolean {
    this.PlayerExteriorMain.load(tab);
    return this.PlayerExteriorMain.isLoad;
  }

  showLayerTitleUp(titleRefId: number): void {
    this.PlayerTitleUp.load(titleRefId);
  }

  showLayerPlayerOther(playerId: Int64, cmdPlayerInfoRspMsg?: CmdPlayerInfoRspMsg): void {
    this.PlayerOther.load({ playerId, cmdPlayerInfoRspMsg });
  }

  /** Lets the player enter a gift code. */
  showGifts(): void {
    this.PanelPlayerGifts.load();
  }

  /** Lets the player tell the makers what he thinks. */
  showPropose(): void {
    this.PanelPlayerPropose.load();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPlayer: CtrlPlayer;
  }
}
