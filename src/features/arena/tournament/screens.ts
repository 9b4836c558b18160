/*
 * Gathers the tournament's screens and the functions that open them, to be added to `CtrlArena`.
 * The functions take the controller as `this` and load the screens through it, so other code needs
 * only the controller and never imports a screen. The default export names the controller for the
 * runtime, and the module declaration at the end gives it the same members for the compiler.
 */
import type { Screens } from '#app/controller/added-screens';
import type { CmdActivityEndBC, CmdJiuZhouLastInfo } from '#app/generated/messages';
import { openWhenIdle } from '#app/widgets/when-idle';
import type { CtrlArena } from '..';
import { ArenaJiuZhouGuessBet, type BetParams } from './arena-jiu-zhou-guess-bet';
import { ArenaJiuZhouMain } from './arena-jiu-zhou-main';
import { ArenaJiuZhouMain2 } from './arena-jiu-zhou-main2';
import { ArenaJiuZhouLastComplete, ArenaJiuZhouRewardPreview, ArenaJiuZhouTheThree } from './honours';
import { ArenaJiuZhouGuessRecord, ArenaJiuZhouMatchRecord } from './match-records';

const screens = {
  ArenaJiuZhouMain,
  ArenaJiuZhouMain2,
  ArenaJiuZhouGuessBet,
  ArenaJiuZhouGuessRecord,
  ArenaJiuZhouLastComplete,
  ArenaJiuZhouRewardPreview,
  ArenaJiuZhouMatchRecord,
  ArenaJiuZhouTheThree,
  /** @param page - 0 for the player's match, 1 for bets, 2 for the knockout, 3 for the ranking */
  openJiuZhouMain2(this: CtrlArena, page = 0): void {
    // The page goes through to `LayerArenaJiuZhouMain2.enter`, where it is an index into its array
    // of tabs.
    this.ArenaJiuZhouMain2.load(page);
  },
  openArenaJiuZhouGuessBet(this: CtrlArena, side: BetParams): void {
    this.ArenaJiuZhouGuessBet.load(side);
  },
  openArenaJiuZhouGuessRecord(this: CtrlArena): void {
    this.ArenaJiuZhouGuessRecord.load();
  },
  openArenaJiuZhouMatchRecord(this: CtrlArena): void {
    this.ArenaJiuZhouMatchRecord.load();
  },
  openArenaJiuZhouLastComplete(this: CtrlArena, last: CmdJiuZhouLastInfo): void {
    this.ArenaJiuZhouLastComplete.load(last);
  },
  openArenaJiuZhouRewardPreview(this: CtrlArena): void {
    this.ArenaJiuZhouRewardPreview.load();
  },
  /** Opens at once if the tournament is open, or else as soon as the player is idle. */
  openArenaJiuZhouTheThree(this: CtrlArena, end: CmdActivityEndBC): void {
    // Keeps the message, so that a delayed opening still shows the winners of this season.
    const open = () => this.ArenaJiuZhouTheThree.load(end);
    if (this.ArenaJiuZhouMain2.isLoad) open();
    else void openWhenIdle(open);
  },
};

export default { CtrlArena: screens };

/**
 * Merges with the controller's own interface. Being derived from `screens`, it follows each entry
 * added there; without it, `this.ArenaJiuZhouMain2` wouldn't compile.
 */
declare module '..' {
  interface CtrlArena extends Screens<typeof screens> {}
}
