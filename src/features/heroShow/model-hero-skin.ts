import { EventModel } from '#app/game/festival/event-model';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { SettingRow } from '#app/ref/row-shapes';
import type { ActHeroSkinRef } from './showcase-tables';

/** Knows which skin is presented to the players now, and until when. */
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
