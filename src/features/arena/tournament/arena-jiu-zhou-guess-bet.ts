import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { AmountSetter } from '#app/widgets/choices/amount-setter';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import { chipCount, chipIcon } from './chips';

/** Player to bet on. `odds` are in thousandths. */
export interface BetParams {
  playerId: Int64;
  playerName: string;
  odds: number;
}

/** Window in which the player sets the number of chips to bet. */
export class ArenaJiuZhouGuessBet extends GameLayerProxy<BetParams> {
  override getUIClass = () => LayerArenaJiuZhouGuessBet;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_押注';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Chips are bet in tens. */
const unit = 10;
const defaultBet = 200;

class LayerArenaJiuZhouGuessBet extends GameLayer<ArenaJiuZhouGuessBet> {
  override readonly tables = ['jiuZhouConfigRef'] as const;
  override readonly closesForOthers = true;

  private amount!: AmountSetter;
  private odds = 0;

  override init({ playerId, playerName, odds }: BetParams): void {
    const { com } = this;
    const { ModelArenaJiuZhou } = DI.ModelMgr;
    this.odds = odds;
    com.tm('lb_name').text = playerName;
    com.tm('icon').icon = chipIcon();
    com.tm('icon_win').icon = chipIcon();
    this.amount = new AmountSetter(com, () => this.showPrize());
    const match = ModelArenaJiuZhou.guessGroupInfo?.cmdJiuZhouGroupGuess;
    const sides = [match?.leftCmdPlayerInfo, match?.rightCmdPlayerInfo];
    const fighter = sides.find(side => side?.playerId === playerId);
    void com.tm('com_head', ViewNewPlayerHeadItem).updateHead2(fighter?.avatarId, fighter?.avatarFrameId);
    const used = match?.useChip ?? 0;
    const maxBet = DI.Ref.setting('jiuZhouConfigRef', 'maxBet');
    this.amount.begin(Math.floor(Math.min(chipCount(), maxBet - used) / unit), defaultBet / unit);
    com.tm('btn_sure').setClick(async () => {
      const bet = () => ModelArenaJiuZhou.CmdJiuZhouWagerReqMsg(playerId, this.chips);
      if (await this.askOnce(bet)) this.unload();
    });
  }

  override enter({ playerId }: BetParams): void {
    // Other players' bets change the odds, and the server pays by the odds at the moment of the bet.
    this.listen(DI.DIEvent, DIEventType.JIUZHOU_ODDS_CHANGE_BC, match => {
      if (!match) return;
      this.odds = match.leftId === playerId ? match.leftOdds : match.rightOdds;
      this.showPrize();
    });
  }

  private get chips(): number {
    return this.amount.amount * unit;
  }

  private showPrize(): void {
    const { com, chips, odds } = this;
    com.tm('lb_odds').text = (odds / 1000).toFixed(2);
    com.tm('lb_num').text = String(chips);
    com.tm('lb_win').text = String(Math.floor((chips * odds) / 1000));
  }
}
