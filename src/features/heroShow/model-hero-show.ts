import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { SettingRow } from '#app/ref/row-shapes';
import { type ActHeroShowRef, showcaseRows } from './showcase-tables';

/** Knows who is presented to the players now, and until when. */
export class ModelHeroShow extends ModelBehavior {
  static override __cname = 'ModelHeroShow';
  declare static readonly instance: ModelHeroShow;

  /** In seconds of the server's time. */
  get endTime(): number {
    return DI.ModelMgr.ModelAct.getActEndTime(CmdActivityTypeEnum.monsterShow);
  }

  getRefByName(name: ActHeroShowRef): Promise<readonly SettingRow[]> {
    return showcaseRows(CmdActivityTypeEnum.monsterShow, name);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroShow: ModelHeroShow;
  }
}
