import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { StarInfo } from '#app/generated/messages';
import {
  RequestGuildGetStarList,
  RequestGuildLevelUpStar,
  RequestGuildResetStarInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's guild skills were loaded. */
    [DIEventType.GUILD_SKILL_INFO_UPDATE]: [];
    /** The player has reset skills. */
    [DIEventType.GUILD_CALL_REFRESH_SKILL]: [];
  }
}

type ByType<Value> = Partial<Record<number, Value>>;

/** Hero classes that have guild skills. */
const types = [1, 2, 4, 5];

/** The player's guild skills, by hero class. */
export class GuildSkills extends ModelBehavior {
  // Hero bonuses need these tables.
  override readonly tables = ['guildStarRef', 'guildStarLevelRef'] as const;

  typeToInfos: ByType<StarInfo[]> | undefined;
  /** Sum of the skill levels of a class. */
  typeToLv: ByType<number> | undefined;
  /** The skill that is raised next, with its new level. `undefined` if all skills have their maximum level. */
  typeToNextInfo: ByType<StarInfo> | undefined;

  async CmdGuildGetStarListReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestGuildGetStarList());
    if (!answer) return;
    this.#take(answer.infos);
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_SKILL_INFO_UPDATE);
  }

  /** @param refId - the skill, a row of `guildStarRef` */
  async CmdGuildLevelUpStarReqMsg(refId: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestGuildLevelUpStar({ refId })));
  }

  /** Resets all skills of a class. */
  async CmdGuildResetStarInfoReqMsg(type: number): Promise<boolean> {
    const answer = await sendOnce(new RequestGuildResetStarInfo({ type }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_CALL_REFRESH_SKILL);
    return !!answer;
  }

  #take(infos: readonly StarInfo[]): void {
    const { RefMgrguildStarRef } = DI.Ref;
    this.typeToInfos = {};
    this.typeToLv = {};
    this.typeToNextInfo = {};
    for (const type of types) {
      const own = infos.filter(({ refId }) => RefMgrguildStarRef.getRef('refId', refId)?.type === type);
      this.typeToInfos[type] = own;
      this.typeToLv[type] = own.reduce((sum, { level }) => sum + level, 0);
      this.typeToNextInfo[type] = nextOf(own);
    }
  }
}

/** Returns the skill that is raised next, which is the one with the lowest level. */
function nextOf(infos: readonly StarInfo[]): StarInfo | undefined {
  const { RefMgrguildStarLevelRef } = DI.Ref;
  return infos
    .map(({ refId, level }) => ({ refId, level: level + 1 }))
    .filter(({ refId, level }) => RefMgrguildStarLevelRef.getRef(['starRefId', 'starLevel'], refId, level))
    .reduce<StarInfo | undefined>(
      (lowest, info) => (lowest && lowest.level <= info.level ? lowest : info),
      undefined,
    );
}
