import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivitySimpleVO } from '#app/generated/messages';
import type { EntryRow } from './view-act-button';

/** Activities that show themselves elsewhere. */
const withoutButton: readonly CmdActivityTypeEnum[] = [CmdActivityTypeEnum.popup, CmdActivityTypeEnum.chat];

/** Behind the buttons that the tables know. */
const lastPlace = 999;

/** The buttons that running activities name in their settings. */
export class ServerEntries {
  /** By the ids of the activities. */
  private readonly rows = new Map<string, readonly EntryRow[]>();

  /** Loads the settings of activities that are new. */
  async load(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    for (const activity of running()) {
      if (this.rows.has(activity.id)) continue;
      const names = ModelAct.settingTables(activity);
      const answer = await ModelAct.cmdActivityJsonReqMsg(activity.id, names);
      // Another activity may have tables of the same names.
      if (answer) {
        this.rows.set(
          activity.id,
          names.flatMap(name => readRow(name, activity.id)),
        );
      }
    }
  }

  /** Those of the activities that run now, each with the type of its activity. */
  current(): { row: EntryRow; activityType: CmdActivityTypeEnum }[] {
    return running().flatMap(({ id, cmdActivityTypeEnum: activityType }) =>
      (this.rows.get(id) ?? []).map(row => ({ row, activityType })),
    );
  }
}

function running(): CmdActivitySimpleVO[] {
  return DI.CacheMgr.getTlCmdActivitySimpleVO().filter(
    activity =>
      !withoutButton.includes(activity.cmdActivityTypeEnum) && DI.ModelMgr.ModelAct.isRunning(activity),
  );
}

function readRow(jsonName: string, serverActId: string): EntryRow[] {
  const settings = DI.ModelMgr.ModelAct.jsonMap.get(jsonName) ?? [];
  const read = (name: string) => settings.findLast(({ key }) => key === name)?.value;
  const refId = read('id');
  return refId ? [{ refId, icon: read('icon') ?? '', order: lastPlace, tip: 0, serverActId }] : [];
}
