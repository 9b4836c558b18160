/*
 * Lets the player choose a number of chips for one fighter, shows the possible prize, and sends
 * the bet. The amount setter counts in units of ten chips, and `chips` converts back for display,
 * checks and the request. The window opens with the odds it was given, then follows the odds event
 * and recomputes the prize. Since the match can change while it is open, `refuseBet` checks the
 * model's current state again on confirmation.
 */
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
/**
 * In chips, hence divided by `unit` before it reaches the amount setter.
 */
const defaultBet = 200;

/** `reward` of the stage while players can bet. */
const betting = 2;

class LayerArenaJiuZhouGuessBet extends GameLayer<ArenaJiuZhouGuessBet> {
  override readonly tables = ['jiuZhouConfigRef'] as const;
  override readonly closesForOthers = true;

  private amount!: AmountSetter;
  private odds = 0;

  override init({ playerId, playerName, odds }: BetParams): void {
    const { com } = this;
    const { ModelArenaJiuZhou } = DI.ModelMgr;
    // Set before the amount setter is created, because its callback computes the prize from the
    // odds.
    this.odds = odds;
    com.tm('lb_name').text = playerName;
    com.tm('icon').icon = chipIcon();
    com.tm('icon_win').icon = chipIcon();
    this.amount = new AmountSetter(com, () => this.showPrize());
    const match = ModelArenaJiuZhou.guessGroupInfo?.cmdJiuZhouGroupGuess;
    const sides = [match?.leftCmdPlayerInfo, match?.rightCmdPlayerInfo];
    const fighter = sides.find(side => side?.playerId === playerId);
    void com.tm('com_head', ViewNewPlayerHeadItem).updateHead2(fighter?.avatarId, fighter?.avatarFrameId);
    // Chips already bet on this match count towards the limit.
    const used = match?.useChip ?? 0;
    const maxBet = DI.Ref.setting('jiuZhouConfigRef', 'maxBet');
    // The limit is the smaller of what the player owns and what the match still allows, rounded
    // down to whole units. With 1234 chips, a maximum of 1000 and 300 already bet, min(1234, 700)
    // / 10 gives 70 units; the default is 20.
    this.amount.begin(Math.floor(Math.min(chipCount(), maxBet - used) / unit), defaultBet / unit);
    com.tm('btn_sure').setClick(this.bet, this);
  }

  override enter({ playerId }: BetParams): void {
    // Other players' bets change the odds, and the server pays by the odds at the moment of the bet.
    this.listen(DI.DIEvent, DIEventType.JIUZHOU_ODDS_CHANGE_BC, match => {
      if (!match) return;
      // The message holds the odds of both sides, so the id picks the one this window is about.
      this.odds = match.leftId === playerId ? match.leftOdds : match.rightOdds;
      this.showPrize();
    });
  }

  private async bet(): Promise<void> {
    const { playerId } = this.proxy.initParams;
    const refusal = refuseBet(playerId, this.chips);
    if (refusal) {
      DI.showTipFW(refusal);
      // A refusal closes the window too.
      this.unload();
      return;
    }
    const bet = () => DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouWagerReqMsg(playerId, this.chips);
    // Unloads only after the server has accepted; otherwise the window stays open with the chosen
    // amount.
    if (await this.askOnce(bet)) this.unload();
  }

  private get chips(): number {
    return this.amount.amount * unit;
  }

  private showPrize(): void {
    const { com, chips, odds } = this;
    com.tm('lb_odds').text = (odds / 1000).toFixed(2);
    com.tm('lb_num').text = String(chips);
    // Multiplies before dividing and rounds down to whole chips: 210 chips at odds of 1850 give
    // 388.5, shown as 388.
    com.tm('lb_win').text = String(Math.floor((chips * odds) / 1000));
  }
}

/** Returns why the player can't bet. The match may have begun since the window opened. */
function refuseBet(playerId: Int64, chips: number): string | undefined {
  const { guessGroupInfo, stageInfo } = DI.ModelMgr.ModelArenaJiuZhou;
  const match = guessGroupInfo?.cmdJiuZhouGroupGuess;
  const fighters = [match?.leftCmdPlayerInfo?.playerId, match?.rightCmdPlayerInfo?.playerId];
  // Comes first because the later checks need a match. Without one both ids are undefined, and a
  // missing own player would compare equal to them. It also refuses when another match has
  // replaced the one the window was opened for.
  if (!match || stageInfo?.reward !== betting || !fighters.includes(playerId)) return '当前不在竞猜阶段';
  if (fighters.includes(DI.CacheMgr.getCmdPlayer()?.playerId)) return '不能竞猜自己的对局';
  // More chips may be added to the same fighter, but not to the opponent.
  if (match.guessPlayerId && match.guessPlayerId !== playerId) return '本场已支持对方';
  // Reaching the limit exactly is allowed: with a maximum of 1000 and 300 already bet, 700 passes
  // and 710 is refused.
  if (match.useChip + chips > DI.Ref.setting('jiuZhouConfigRef', 'maxBet')) return '本场竞猜已达上限';
  return chips > chipCount() ? '九州币不足' : undefined;
}
