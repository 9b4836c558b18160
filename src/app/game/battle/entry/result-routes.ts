/*
 * Decides by a battle's fight type how its end is presented to the player. `showVictory` and
 * `showDefeat` each look the type up in a table of their own and fall back to the general win or
 * defeat screen where it has no entry. Some entries open a screen at once, some only show the
 * goods or send an event as well, and the climbing towers first send a request and open their
 * screen from its callback. No state is kept here, but some entries write to the battle they are
 * given.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdRankType } from '#app/generated/enums';
import type { BattleEnterParam } from '../battle-enter-param';
import { fightTypeOf } from '../fight-type';

type ShowResult = (battle: BattleEnterParam) => void;

/** Shows what a victory of the player has brought him. */
export function showVictory(battle: BattleEnterParam): void {
  // The fallback applies only to types without an entry. An entry that does nothing, like that of
  // `xuZhou`, still counts and keeps the general screen away.
  const show = victories[fightTypeOf(battle)] ?? addWin;
  show(battle);
}

/** Shows the player that he has lost. */
export function showDefeat(battle: BattleEnterParam): void {
  const show = defeats[fightTypeOf(battle)] ?? addDefeat;
  show(battle);
}

/**
 * Looked up on each call, so that building the tables at load time doesn't touch the controllers
 * yet.
 */
const ctrl = () => DI.CtrlMgr.CtrlBattle;

const addWin: ShowResult = battle => ctrl().addBattleWin(battle);
const addDefeat: ShowResult = battle => ctrl().addBattleFail(battle);
/**
 * The type is passed along because `battle.fightType` may be unset, in which case it is derived
 * from the stage or the report.
 */
const addPoolWin: ShowResult = battle => ctrl().addBattlePoolWin(battle, fightTypeOf(battle));

/** Only the goods, no screen of its own. */
const showReward: ShowResult = ({ report }) => {
  // A report without a reward passes `undefined` here instead of throwing.
  DI.CtrlMgr.CtrlTip.showRewardGet(report.cmdBattleReward?.reward?.tlCmdGoods);
};

// ---- Towers end by a request of their own. The result follows its answer.

const winTower: ShowResult = battle => {
  const { ModelTower } = DI.ModelMgr;
  // Runs as the callback of the end request below, so the tower's info is requested after the
  // climb has been reported, not before.
  const showResult = (): void => {
    ModelTower.CmdClimbTowerInfoReqMsg();
    ctrl().addTowerWin(battle);
  };
  // `true` can be fixed because only `victories` leads here. A lost climb has no entry in
  // `defeats`, so it goes straight to `addDefeat` without this request.
  ModelTower.CmdClimbTowerEndReqMsg(battle.refId, true, showResult, battle.report.battleId);
};

/**
 * Takes the same steps as `winTower`, but through the model and the messages of the trial tower.
 */
const winTrialTower: ShowResult = battle => {
  const { ModelTowerS } = DI.ModelMgr;
  const showResult = (): void => {
    ModelTowerS.CmdTrialTowerInfoReqMsg();
    ctrl().addTowerWin(battle);
  };
  ModelTowerS.CmdTrialTowerEndReqMsg(battle.refId, true, showResult, battle.report.battleId);
};

/**
 * Takes the rank type when the table is built and the battle when it is won, so six towers share
 * one body. The rank type only selects which info is requested afterwards; the end request goes by
 * `refId` and `battleId`.
 */
const winCampTower =
  (rankType: CmdRankType): ShowResult =>
  battle => {
    const { ModelTower } = DI.ModelMgr;
    const showResult = (): void => {
      ModelTower.CmdCampTowerInfoReqMsg(rankType);
      ctrl().addTowerWinCamp(battle);
    };
    // The result needs to know which of the towers it was.
    battle.fightType = fightTypeOf(battle);
    // From here on `fightTypeOf` returns the type stored above without consulting the stage, so
    // the callback's screen sees the same tower.
    ModelTower.CmdCampTowerEndReqMsg(battle.refId, true, showResult, battle.report.battleId);
  };

// ---- What differs from kind to kind

const victories: { readonly [type in enumBattleType]?: ShowResult } = {
  [enumBattleType.stage]: addPoolWin,
  [enumBattleType.dg]: addPoolWin,
  [enumBattleType.Grassland]: addPoolWin,
  [enumBattleType.tower]: winTower,
  [enumBattleType.towerS]: winTrialTower,
  [enumBattleType.campTower_1]: winCampTower(CmdRankType.campTowerWei),
  [enumBattleType.campTower_2]: winCampTower(CmdRankType.campTowerShu),
  [enumBattleType.campTower_3]: winCampTower(CmdRankType.campTowerWu),
  [enumBattleType.campTower_4]: winCampTower(CmdRankType.campTowerShen),
  [enumBattleType.campTower_5]: winCampTower(CmdRankType.campTowerMo),
  [enumBattleType.campTower_6]: winCampTower(CmdRankType.campTowerHun),
  // Uses the screen of the climbing towers, but sends no end request and asks for no tower info.
  [enumBattleType.yilingzhizhan]: battle => ctrl().addTowerWin(battle),
  // Victory and defeat share this screen. The flag is what tells them apart, so it must differ
  // from the entry in `defeats`.
  [enumBattleType.platform]: battle => ctrl().showBattleArenaEnd(battle, true),
  // `load` gets the battle and the outcome as one array, not as two arguments.
  [enumBattleType.ladder]: battle => ctrl().battleSkyEnd.load([battle, true]),
  // `defeats` opens this same screen with the same argument, so the outcome has to be found from
  // the battle itself.
  [enumBattleType.contest]: battle => ctrl().battleSparringWin.load(battle),
  [enumBattleType.Epic]: battle => ctrl().battleEpicWin.load(battle),
  [enumBattleType.mine_Atk]: battle => ctrl().battleMineWin.load(battle),
  [enumBattleType.threevthree]: battle => ctrl().porxy3v3BattleWin.load(battle),
  [enumBattleType.peakDuelNormal]: battle => ctrl().peakDuelWin.load(battle),
  // `Object.assign` writes `type` into the battle itself and returns that same object: 1 after a
  // victory, 2 after a defeat.
  [enumBattleType.peakDuelPeak]: battle => ctrl().peakDuelPeak.load(Object.assign(battle, { type: 1 })),
  [enumBattleType.qiqinqizongElite]: battle => ctrl().battleQQQZWin.load(battle),
  [enumBattleType.qiqinqizongBoss]: battle => ctrl().battleQQQZWin.load(battle),
  [enumBattleType.silkBoss]: showReward,
  [enumBattleType.silkAtk]: showReward,
  [enumBattleType.kyLin]: showReward,
  // Without this empty entry the lookup would fall back to `addWin` and open a screen.
  [enumBattleType.xuZhou]: () => {},
  // Shows the general screen first, and then announces the victory with its stage to the listeners
  // of the event.
  [enumBattleType.wargod]: battle => {
    addWin(battle);
    const { stageRefId } = battle.report;
    DI.DIEvent.dispatchEvent(DIEventType.REPORT_END_RETURN, { stageRefId, isVictory: true });
  },
};

/**
 * Holds just the types that differ from `addDefeat`. A type may be listed in `victories` and be
 * missing here, as the towers are.
 */
const defeats: { readonly [type in enumBattleType]?: ShowResult } = {
  // The event goes out before the defeat screen is requested, so synchronous listeners run first.
  [enumBattleType.yilingzhizhan]: battle => {
    DI.DIEvent.dispatchEvent(DIEventType.YILING_BATTLE_FINISH);
    addDefeat(battle);
  },
  [enumBattleType.platform]: battle => ctrl().showBattleArenaEnd(battle, false),
  [enumBattleType.ladder]: battle => ctrl().battleSkyEnd.load([battle, false]),
  [enumBattleType.contest]: battle => ctrl().battleSparringWin.load(battle),
  [enumBattleType.Epic]: battle => ctrl().battleEpicFail.load(battle),
  [enumBattleType.mine_Atk]: battle => ctrl().battleMineFail.load(battle),
  [enumBattleType.threevthree]: battle => ctrl().porxy3v3BattleFail.load(battle),
  [enumBattleType.peakDuelNormal]: battle => ctrl().peakDuelFail.load(battle),
  [enumBattleType.peakDuelPeak]: battle => ctrl().peakDuelPeak.load(Object.assign(battle, { type: 2 })),
};
