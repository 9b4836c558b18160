import { DI } from '../../../controller/di';
import { CmdActivityTypeEnum } from '../../../generated/enums';
import type { CmdActivitySimpleVO } from '../../../generated/messages';
import type { EntryRow } from '../../ui-extend/widgets/act-button';

/** These show themselves elsewhere. */
const withoutButton: readonly CmdActivityTypeEnum[] = [CmdActivityTypeEnum.popup, CmdActivityTypeEnum.chat];

/** Behind the buttons that the tables know. */
const lastPlace = 999;

function running(): CmdActivitySimpleVO[] {
  return DI.CacheMgr.getTlCmdActivitySimpleVO().filter(
    activity =>
      !withoutButton.includes(activity.cmdActivityTypeEnum) && DI.ModelMgr.ModelAct.isRunning(activity),
  );
}

/** Loads the settings of the running activities, which name their buttons. */
export async function loadServerEntries(): Promise<void> {
  const { ModelAct } = DI.ModelMgr;
  for (const activity of running()) {
    const names = ModelAct.settingTables(activity);
    const isLoaded = names.every(name => ModelAct.jsonMap.get(name)?.actId === activity.id);
    if (!isLoaded) await ModelAct.cmdActivityJsonReqMsg(activity.id, names);
  }
}

/** The buttons of the running activities, as far as their settings are loaded, with the type of each. */
export function serverEntries(): [row: EntryRow, type: CmdActivityTypeEnum][] {
  const { jsonMap } = DI.ModelMgr.ModelAct;
  return running().flatMap(activity => {
    const tables = DI.ModelMgr.ModelAct.settingTables(activity).map(name => jsonMap.get(name) ?? []);
    return tables.flatMap((rows): [EntryRow, CmdActivityTypeEnum][] => {
      const settingOf = (name: string) => rows.findLast(({ key }) => key === name)?.value;
      const [refId, icon] = [settingOf('id'), settingOf('icon')];
      const row = { refId, icon, order: lastPlace, tip: 0, serverActId: activity.id };
      return refId ? [[row, activity.cmdActivityTypeEnum]] : [];
    });
  });
}
