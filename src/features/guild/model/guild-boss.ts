import { ModelBehavior } from '#app/base/model-behavior';

/** The enemy whom the members fight one after the other. */
export class GuildBoss extends ModelBehavior {
  static override __cname = 'GuildBoss';

  /** The stage of the fight that was begun last. */
  NowFightStageId: number | undefined;
}
