import { enumBattleType } from '#app/enum/battle-type';
import type { CmdPeakDuelPlayer } from '#app/generated/messages';
import { showAvatar } from '#app/widgets/players/show-avatar';
import type { UIObject } from '#platform/ui/ui-object';

/** Shows a duellist's avatar, which opens his profile. Empty without a duellist. */
export function showDuelistHead(head: UIObject, duelist: CmdPeakDuelPlayer | undefined | null): void {
  showAvatar(head, duelist?.basicInfo?.info, true, enumBattleType.peakDuelNormal);
}
