import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivitySimpleVO } from '#app/generated/messages';
import type { EntryRow } from './view-act-button';

/** Types of activities without a button on this bar. */
const withoutButton: readonly CmdActivityTypeEnum[] = [CmdActivityTypeEnum.popup, CmdActivityTypeEnum.chat];

/** Places these buttons after those of the tables. */
const lastOrder = 999;

/** Buttons that running activities define in their settings. */
export class ServerEntries {
  /** Rows by activity id. */
  private readonly rows = new Map<string, readonly EntryRow[]>();

  /** Loads the settings of new activities. */
  async load(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    for (const activity of running()) {
      if (this.rows.has(activity.id)) continue;
      const names = ModelAct.settingTables(activity);
      const answer = await ModelAct.cmdActivityJsonReqMsg(activity.id, names);
      // Read the tables at once, as another activity may use the same names.
      if (answer) {
        this.rows.set(
          activity.id,
          names.flatMap(name => readRow(name, activity.id)),
        );
      }
    }
  }

  /** Returns the rows of all running activities, with the activity's type. */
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
  return refId ? [{ refId, icon: read('icon') ?? '', order: lastOrder, tip: 0, serverActId }] : [];
}
