/*
 * Keeps the state of the match that players bet on and turns server messages into local events. An
 * answer to the info request replaces `guessGroupInfo`, and later odds messages patch that same
 * object, so code reading it between requests sees current odds. Requests go to the local or the
 * cross-server tournament by `isCrossServer`. A bet itself changes nothing here: it only raises an
 * event, on which a page can request the state again.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdGetJiuZhouChipBC,
  CmdGuessGroupBattleIdBC,
  CmdJiuZhouGambling,
  CmdJiuZhouGuessInfoRspMsg,
  CmdOddsChangeBC,
} from '#app/generated/messages';
import {
  RequestJiuZhouGuessInfo,
  RequestJiuZhouGuessInfoCS,
  RequestJiuZhouWager,
  RequestJiuZhouWagerCS,
} from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.JIUZHOU_Wager]: [];
    [DIEventType.JIUZHOU_GUESS_INFO]: [answer: CmdJiuZhouGuessInfoRspMsg, sign: boolean];
    /**
     * Null when the message carries no odds, so listeners have to check before reading them.
     */
    [DIEventType.JIUZHOU_ODDS_CHANGE_BC]: [odds: CmdJiuZhouGambling | null];
    /** The battle of the match with bets is over. */
    [DIEventType.JIUZHOU_GUESS_REPORT]: [message: CmdGuessGroupBattleIdBC];
  }
}

const chipKey = 'jiuzhouPoints';

/** The player can bet on one match of each round. */
export class TournamentBets extends ModelBehavior {
  override readonly tables = ['sundriesRef'] as const;

  /** Last known state of the match with bets, and the player's past bets. */
  guessGroupInfo: CmdJiuZhouGuessInfoRspMsg | null = null;
  /** Row of the chips that players bet. */
  jiuZhouBiRef: RefRow<'sundriesRef'> | undefined = undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.Net, 'CmdOddsChangeBC', this.#changeOdds);
    this.listen(DI.Net, 'CmdGetJiuZhouChipBC', this.#showChips);
    this.listen(DI.Net, 'CmdGuessGroupBattleIdBC', message => {
      if (message) DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_GUESS_REPORT, message);
    });
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.jiuZhouBiRef = DI.Ref.RefMgrsundriesRef.getRef('key', chipKey);
  }

  override async exit(): Promise<void> {
    await super.exit();
    // Without this, bets of the previous session would still be found after the next login.
    this.guessGroupInfo = null;
    this.jiuZhouBiRef = undefined;
  }

  /** @param sign - whether the page of bets shall show the answer */
  async CmdJiuZhouGuessInfoReqMsg(sign = true): Promise<CmdJiuZhouGuessInfoRspMsg | undefined> {
    const { isCrossServer } = DI.ModelMgr.ModelArenaJiuZhou;
    const answer = await DI.Net.send(
      isCrossServer ? new RequestJiuZhouGuessInfoCS({ sign }) : new RequestJiuZhouGuessInfo({ sign }),
    );
    // A failed request keeps the last known state and raises no event.
    if (!answer) return undefined;
    // Stored before the event, so that a listener reading `guessGroupInfo` finds the same answer
    // it was handed.
    this.guessGroupInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_GUESS_INFO, answer, sign);
    return answer;
  }

  /** Bets `number` chips on a player. Returns whether the server has accepted the bet. */
  async CmdJiuZhouWagerReqMsg(playerId: Int64, number: number): Promise<boolean> {
    const bet = { playerId, number };
    const answer = await (DI.ModelMgr.ModelArenaJiuZhou.isCrossServer
      ? DI.Net.send(new RequestJiuZhouWagerCS(bet))
      : DI.Net.send(new RequestJiuZhouWager(bet)));
    // `guessGroupInfo` still holds the old number of chips at this point; it is up to date only
    // after another info request.
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_Wager);
    return !!answer;
  }

  /**
   * The default covers a message without a body, and a missing field becomes null.
   */
  #changeOdds({ cmdJiuZhouGambling = null }: Partial<CmdOddsChangeBC> = {}): void {
    const match = this.guessGroupInfo?.cmdJiuZhouGroupGuess;
    // Changes the stored match in place, leaving the player's own bet and the fighters as they
    // were. With no match known, just the event goes out.
    if (match) match.cmdGamblingInfo = cmdJiuZhouGambling;
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_ODDS_CHANGE_BC, cmdJiuZhouGambling);
  }

  #showChips(message?: CmdGetJiuZhouChipBC): void {
    const goods = message?.reward?.tlCmdGoods;
    // Skips the reward window when the message lists no goods.
    if (goods?.length) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
  }
}
