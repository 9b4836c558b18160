import { EventModel } from '#app/game/festival/event-model';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { SettingRow } from '#app/ref/row-shapes';
import type { ActHeroSkinRef } from './showcase-tables';

/** Event that presents a skin. */
export class ModelHeroSkin extends EventModel {
  declare static readonly instance: ModelHeroSkin;

  protected override readonly type = CmdActivityTypeEnum.skinShow;

  getRefByName(name: ActHeroSkinRef): Promise<readonly SettingRow[]> {
    return this.loadRows(name);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroSkin: ModelHeroSkin;
  }
}
