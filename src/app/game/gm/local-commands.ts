import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';

/** Runs a command. Returns false if its arguments are invalid. Must call `close` only if they are valid. */
type LocalCommand = (words: readonly string[], close: () => void) => boolean | Promise<boolean>;

/** Buildings by their index in `cameraTo`. */
const buildings = [
  '竞技场',
  '武将招募',
  '转生神坛',
  '聚义厅',
  '通天塔',
  '工坊',
  '武将回收',
  '神秘商店',
  '商店',
  '升星大厅',
  '珍宝阁',
  '诸侯争霸',
  '铜雀台',
  '三国战场',
];

/** Commands that run on the client, by their first word. */
export const localCommands: ReadonlyMap<string, LocalCommand> = new Map(
  Object.entries<LocalCommand>({
    battle([stage], close) {
      close();
      void DI.ModelMgr.Modelbattle.requestBattleTest(toInteger(stage) || undefined);
      return true;
    },

    /** Continues a section of the guide. The second argument is the step, counted from 1. */
    guide([first, second], close) {
      const [sectionId, step] = [toInteger(first), toInteger(second)];
      if (!sectionId || !step) return false;
      close();
      const stepId = step - 1;
      const time = DI.CacheMgr.getCmdGuideVO(sectionId)?.time ?? DI.ModelMgr.ModelTime.serverTime;
      DI.CacheMgr.setCmdGuideVO({ sectionId, stepId, time });
      DI.ModelMgr.ModelGuide.setIsFinish(sectionId, stepId);
      DI.CtrlMgr.CtrlGuide.debugGuide = true;
      return true;
    },

    duanxian([word], close) {
      if (!toInteger(word)) return false;
      close();
      void DI.GameStateMgr.switchToLogin();
      return true;
    },

    cameraTo([mode, index], close) {
      if (!mode || !index) return false;
      close();
      const building = buildings[toInteger(index) ?? -1];
      const map = DI.CtrlMgr.CtrlMainCity.mainCityEcs.getMapEcs();
      if (!building || !map) return true;
      if (toInteger(mode) === 0) map.testCom(`按钮_${building}`);
      else map.testCameraAtMapCom(`按钮_${building}`);
      return true;
    },

    async guideBattle([word], close) {
      const { ModelGuide } = DI.ModelMgr;
      ModelGuide.tmBattleReport.clear();
      await ModelGuide.requestCmdGuideBattle();
      const place = toInteger(word);
      if (place && !ModelGuide.tlBattleReportId[place - 1]) return false;
      close();
      if (!ModelGuide.isGuideBattleReportReady()) return true;
      const { CtrlBattle } = DI.CtrlMgr;
      if (!place) {
        CtrlBattle.guideBattle.load({ isTest: true });
      } else {
        CtrlBattle.enterBattle({
          report: ModelGuide.tmBattleReport.get(ModelGuide.tlBattleReportId[place - 1])!,
        });
      }
      return true;
    },
  }),
);

export function showServerDay(): void {
  const { ModelTime } = DI.ModelMgr;
  FW.showTip(
    `${ModelTime.getTimeStr()} 开服天数:${ModelTime.openServerDay} 季节: ${ModelTime.getSeasonIdx()}`,
  );
}

/** Parses an integer. Returns `undefined` for other texts. */
function toInteger(word = ''): number | undefined {
  return /^-?\d+$/.test(word) ? Number(word) : undefined;
}
