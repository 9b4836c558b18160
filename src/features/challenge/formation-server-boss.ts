import { FormationType } from '#app/enum/formation';
import type { Refusal } from '#app/game/hero/formation/formation-mode';
import { JoinedTeamsMode } from '#app/game/hero/formation/joined-teams-mode';

const { bossServer_1, bossServer_2, bossServer_3 } = FormationType;

/** The three teams that attack the server boss one after another. None of them can be empty. */
export default class ServerBossMode extends JoinedTeamsMode {
  static override readonly teams = [bossServer_1, bossServer_2, bossServer_3];

  override readonly page = '全服boss';
  override readonly canBeEmpty = true;
  override readonly canFight = true;

  override get copiesMainTeam(): boolean {
    return this.teamRefId === bossServer_1;
  }

  override refuseFight(): Refusal {
    const isMissing = this.savedTeams.some(({ monsters }) => !monsters.length);
    return isMissing ? '您当前还有队伍未配置, 不可挑战!' : undefined;
  }
}
