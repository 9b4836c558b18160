import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { CmdPlayerInfoRspMsg } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { PlayerExteriorMain } from './looks/player-exterior-main';
import { PlayerTitleUp } from './looks/player-title-up';
import { PlayerGifts } from './player-gifts';
import { PlayerMain } from './player-main';
import { PlayerOther } from './player-other';
import { PlayerPropose } from './player-propose';

/** Opens the profiles of the player and of others. */
export class CtrlPlayer extends CtrlBehavior {
  declare static readonly instance: CtrlPlayer;

  private readonly PlayerMain = this.createUI(PlayerMain);
  private readonly PlayerExteriorMain = this.createUI(PlayerExteriorMain);
  private readonly PlayerOther = this.createUI(PlayerOther);
  private readonly PlayerTitleUp = this.createUI(PlayerTitleUp);
  private readonly PlayerGifts = this.createUI(PlayerGifts);
  private readonly PlayerPropose = this.createUI(PlayerPropose);

  /** Returns the player's profile. Open it with `playerMain().load()`. */
  playerMain(): PlayerMain {
    return this.PlayerMain;
  }

  /** Opens the wardrobe. Tabs: 0 avatars, 1 frames, 2 figures, 3 titles, 4 chat bubbles. */
  showLayerExteriorMain(tab: number): void {
    this.PlayerExteriorMain.load(tab);
  }

  showLayerTitleUp(titleRefId: number): void {
    this.PlayerTitleUp.load(titleRefId);
  }

  showLayerPlayerOther(playerId: Int64, cmdPlayerInfoRspMsg?: CmdPlayerInfoRspMsg): void {
    this.PlayerOther.load({ playerId, cmdPlayerInfoRspMsg });
  }

  /** Opens the dialog for gift codes. */
  showGifts(): void {
    this.PlayerGifts.load();
  }

  /** Opens the dialog for feedback to the developers. */
  showPropose(): void {
    this.PlayerPropose.load();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPlayer: CtrlPlayer;
  }
}
