import { afterEach, beforeEach, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import type { Goods } from '#app/ref/row-shapes';
import { serverClock } from '#app/utils/server-clock';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { setStrict } from '#platform/ui/strict';
import { day } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import type { Handlers } from '#sandbox/core/rules';
import { rulesOf } from '#sandbox/core/rules-of';
import type { GoodsList } from '#sandbox/economy/goods';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { clock } from '../headless/clock';
import { screensSettled } from '../headless/screens';
import { InProcessServer, startServices } from './in-process-server';

interface GameOptions {
  /** Folders of server features to load besides those of the first day: `['mail', 'activity/hunt']`. */
  features?: readonly string[];
  /** Replacements for handlers of the server. */
  handlers?: Handlers;
  /** Whether the reward screen opens. */
  showsRewards?: boolean;
}

/**
 * The whole client in the game with a new role, connected to the stand-in server. Requests are answered synchronously,
 * without sockets.
 *
 * ```ts
 * const game = await LocalGame.enter({ features: ['mail'] });
 *
 * it('claims the attachments of a mail', async () => {
 *   game.change(player => sendMail(player, '捷报')); // The server changes something by itself.
 *   const { mailInfo } = DI.CtrlMgr.CtrlMail;
 *   mailInfo.load(DI.ModelMgr.ModelMail.getEmailList()[0]);
 *   await screensSettled();
 *   await tap(mailInfo.ui!.com.tm('btn_get')); // Fails when the design lacks the button.
 *   expect(game.tips).toEqual(['领取成功']); // Tips since the test began.
 *   expect(game.rewards).toHaveLength(1); // Rewards since the test began.
 *   await clock.pass(1000); // Advances client and server.
 * });
 * ```
 *
 * Import the bundle of a feature first: `await import('./index')`.
 *
 * Screens that a test opens are closed after it. Those that were open before stay.
 */
export class LocalGame {
  /** Tips since the test began. */
  readonly tips: readonly string[] = tips;
  /** Rewards since the test began. */
  readonly rewards = rewards;
  /** Battles since the test began. They aren't shown and don't end by themselves. */
  readonly battles = battles;

  private constructor(private readonly server: InProcessServer) {}

  static async enter({ features = [], handlers, showsRewards }: GameOptions = {}): Promise<LocalGame> {
    setStrict(true);
    vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
    await startServices();
    vi.spyOn(DI.CtrlMgr.CtrlTip, 'showTip').mockImplementation(text => void tips.push(text));
    if (!showsRewards) {
      for (const name of ['showRewardGet', 'showRewardGetMayCrit'] as const) {
        vi.spyOn(DI.CtrlMgr.CtrlTip, name).mockImplementation((goods: readonly Goods[] | undefined) => {
          if (goods?.length) rewards.push(goods);
        });
      }
    }
    vi.spyOn(DI.CtrlMgr.CtrlBattle, 'enterBattle').mockImplementation(battle => void battles.push(battle));
    FW.showTip = text => DI.showTip(text);
    await DI.SDKMgr.createSDK('OstraSDK');
    await DI.ModelMgr.enter();
    await DI.CtrlMgr.enter();

    const rules = await rulesOf(...features);
    const requests = { ...rules.requests, ...handlers };
    const server = InProcessServer.logIn({ rules: { ...rules, requests }, now: () => clock.now });
    serverClock.set(clock.now);
    vi.spyOn(DI.Net, 'send').mockImplementation(async request => server.answer(request));
    await DI.ModelMgr.afterEnterGame();
    await DI.CtrlMgr.afterEnterGame();
    return new LocalGame(server);
  }

  /** The server's state of the player. */
  get player(): Player {
    return this.server.client.player;
  }

  /** Sets the time of client and server at once. */
  goTo(moment: number): void {
    clock.now = moment;
    serverClock.set(moment);
  }

  /** Advances by a day and lets the client notice the new day. */
  async nextDay(): Promise<void> {
    clock.now += day;
    await clock.pass(3000);
    await screensSettled();
  }

  /** Lets all purchases succeed immediately. */
  payAtOnce(): void {
    vi.spyOn(DI.ModelMgr.ModelPublicData, 'creatPayOrder').mockImplementation(async (offer, extend = {}) => {
      const order = { goodsId: offer!.id, linkId: '', extend };
      this.change(player => payOrder(player, placeOrder(player, order)));
    });
  }

  /** Finishes a battle, by default the last one. */
  async endBattle(battle = battles.at(-1)!): Promise<void> {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    battleMgr.addReport(battle);
    await battleMgr.reqBattleEnd(battle);
    await screensSettled();
  }

  gain(goods: GoodsList): void {
    this.change(player => player.gain(goods));
  }

  /** Sets the amount of an item that the player owns. */
  setOwned(refId: number, number: number): void {
    this.change(player => {
      player.pay({ refId, number: player.count(refId) });
      player.gain({ refId, number });
    });
  }

  /** Changes the player on the server and sends the changes to the client. */
  change(action: (player: Player) => void): void {
    action(this.player);
    this.server.client.world.flush();
    this.server.receive();
  }
}

const tips: string[] = [];
const rewards: (readonly Goods[])[] = [];
const battles: BattleEnterParam[] = [];
let openBefore: readonly AnyProxy[] = [];

beforeEach(() => {
  for (const list of [tips, rewards, battles]) list.length = 0;
  openBefore = UIMgr.instance.getAllRunning();
});

afterEach(async () => {
  const opened = UIMgr.instance.getAllRunning().filter(proxy => !openBefore.includes(proxy));
  for (const proxy of opened) if (proxy.isLoad) proxy.unload();
  if (opened.length) await screensSettled();
});
