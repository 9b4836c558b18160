/*
 * Fills the button lists on both sides of the duel's main page and runs what lies behind each
 * button. `keys` decides which buttons a race shows and in what order, and `actions` holds what
 * they do. `showSideButtons` joins the two: it draws a button by its `SideKey` number and passes a
 * tap to the matching action together with the current page. Page 0 stands for the normal race and
 * page 1 for the peak race.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { editTeam } from '#app/widgets/heroes/edit-team';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { PeakDuelChallengeRecord } from './peak-duel-challenge-record';
import type { PeakDuelMain, RacePage } from './peak-duel-main';
import { PeakDuelRank } from './peak-duel-rank';
import { PeakDuelRankRecord } from './peak-duel-rank-record';
import { PeakDuelReward } from './peak-duel-reward';
import { PeakDuelSeasonlegend } from './peak-duel-seasonlegend';
import { PeakDuelShop } from './peak-duel-shop';
import { isPeakOpen, raceOf } from './races';

/** Buttons that lead from the duel to its other pages. Indexes of the pages 类型. */
enum SideKey {
  GameRule = 0,
  LineupAdjustment = 1,
  RankInstructions = 2,
  RankRecord = 3,
  SeasonLegend = 4,
  ChallengeRecord = 5,
  Shop = 6,
  RewardShow = 7,
  Leaderboard = 8,
}

const { GameRule, LineupAdjustment, RankInstructions, RankRecord } = SideKey;
const { SeasonLegend, ChallengeRecord, Shop, RewardShow, Leaderboard } = SideKey;

/** Buttons on the left and right side, for each race. */
const keys = [
  [
    [GameRule, LineupAdjustment, RankInstructions, RankRecord],
    [ChallengeRecord, Shop, RewardShow],
  ],
  [
    [GameRule, Leaderboard],
    [SeasonLegend, ChallengeRecord, LineupAdjustment],
  ],
] as const;

type Action = (main: PeakDuelMain, page: RacePage) => unknown;

const help = (key: NormalInfoType) => DI.CtrlMgr.CtrlNormal.showInfoDialog(key);

/**
 * The full `Record` makes the compiler demand an action for each new `SideKey`.
 */
const actions: Readonly<Record<SideKey, Action>> = {
  [GameRule]: (_main, page) => help(NormalInfoType[page ? 'peakDueldianfeng' : 'peakDuelchanggui']),
  [LineupAdjustment]: (_main, page) => editDuelTeam(page),
  [RankInstructions]: () => help(NormalInfoType.peakDuelduanwei),
  [RankRecord]: main => main.addPanel(PeakDuelRankRecord),
  [SeasonLegend]: main => main.addPanel(PeakDuelSeasonlegend),
  [ChallengeRecord]: (main, page) => main.addPanel(PeakDuelChallengeRecord, raceOf(page)),
  [Shop]: main => main.addPanel(PeakDuelShop),
  [RewardShow]: main => main.addPanel(PeakDuelReward),
  [Leaderboard](main) {
    if (isPeakOpen()) main.addPanel(PeakDuelRank);
    else DI.showTipFW('巅峰赛未开始');
  },
};

/**
 * The races have separate formations, so the page must be the one that the player is looking at.
 */
export function editDuelTeam(page: RacePage): void {
  editTeam(page ? FormationType.peakDuelPeak : FormationType.peakDuelNormal);
}

export function showSideButtons(main: PeakDuelMain, com: Component, page: RacePage): void {
  // A race's first entry goes to the left list and its second to the right one. On page 1, side 0
  // puts `GameRule` and `Leaderboard` on the left.
  for (const [side, kinds] of keys[page].entries()) {
    const list = com.tm(side ? 'list_btn_right' : 'list_btn_left', List);
    // The callbacks hold on to `page`, so the lists have to be set up again when the page changes.
    // Otherwise a tap would still open the help and formation of the previous race.
    list.init(
      undefined,
      (_at, key: Component, kind: SideKey) => {
        key.setSelectedIndex('类型', kind);
        // Set for all kinds, not only for the season legend, so that a row which showed a dot
        // before loses it when it is drawn as another button.
        key.setSelectedPage('红点', kind === SeasonLegend && DI.ModelMgr.ModelPeakDuel.canLike);
      },
      (_at, _key, kind: SideKey) => void actions[kind](main, page),
    );
    list.update(kinds);
  }
}
