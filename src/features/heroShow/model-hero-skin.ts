import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { SettingRow } from '#app/ref/row-shapes';
import { type ActHeroSkinRef, showcaseRows } from './showcase-tables';

/** Knows which skin is presented to the players now, and until when. */
export class ModelHeroSkin extends ModelBehavior {
  static override __cname = 'ModelHeroSkin';
  declare static readonly instance: ModelHeroSkin;

  /** In seconds of the server's time. */
  get endTime(): number {
    return DI.ModelMgr.ModelAct.getActEndTime(CmdActivityTypeEnum.skinShow);
  }

  getRefByName(name: ActHeroSkinRef): Promise<readonly SettingRow[]> {
    return showcaseRows(CmdActivityTypeEnum.skinShow, name);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroSkin: ModelHeroSkin;
  }
}
