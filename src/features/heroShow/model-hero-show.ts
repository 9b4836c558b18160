import { EventModel } from '#app/game/festival/event-model';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { SettingRow } from '#app/ref/row-shapes';
import type { ActHeroShowRef } from './showcase-tables';

/** Event that presents a hero. */
export class ModelHeroShow extends EventModel {
  declare static readonly instance: ModelHeroShow;

  protected override readonly type = CmdActivityTypeEnum.monsterShow;

  getRefByName(name: ActHeroShowRef): Promise<readonly SettingRow[]> {
    return this.loadRows(name);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroShow: ModelHeroShow;
  }
}
