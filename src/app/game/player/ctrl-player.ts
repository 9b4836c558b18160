import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { CmdPlayerInfoRspMsg } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { PlayerExteriorMain } from './looks/player-exterior-main';
import { PlayerTitleUp } from './looks/player-title-up';
import { PlayerGifts } from './player-gifts';
import { PlayerMain } from './player-main';
import { PlayerOther } from './player-other';
import { PlayerPropose } from './player-propose';

/** Opens the screens about the player himself and about other players. */
export class CtrlPlayer extends CtrlBehavior {
  declare static readonly instance: CtrlPlayer;

  private readonly PlayerMain = this.createUI(PlayerMain);
  private readonly PlayerExteriorMain = this.createUI(PlayerExteriorMain);
  private readonly PlayerOther = this.createUI(PlayerOther);
  private readonly PlayerTitleUp = this.createUI(PlayerTitleUp);
  private readonly PlayerGifts = this.createUI(PlayerGifts);
  private readonly PlayerPropose = this.createUI(PlayerPropose);

  /** The player's profile: `playerMain().load()` opens it. */
  playerMain(): PlayerMain {
    return this.PlayerMain;
  }

  /** Opens what the player can wear: 0 faces, 1 frames, 2 figures, 3 titles, 4 bubbles. */
  showLayerExteriorMain(tab: number): void {
    this.PlayerExteriorMain.load(tab);
  }

  showLayerTitleUp(titleRefId: number): void {
    this.PlayerTitleUp.load(titleRefId);
  }

  showLayerPlayerOther(playerId: Int64, cmdPlayerInfoRspMsg?: CmdPlayerInfoRspMsg): void {
    this.PlayerOther.load({ playerId, cmdPlayerInfoRspMsg });
  }

  /** Lets the player enter a gift code. */
  showGifts(): void {
    this.PlayerGifts.load();
  }

  /** Lets the player tell the makers what he thinks. */
  showPropose(): void {
    this.PlayerPropose.load();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPlayer: CtrlPlayer;
  }
}
