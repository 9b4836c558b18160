import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdPeakDuelPlayer } from '#app/generated/messages';
import type { ViewNewPlayerHeadItem } from '#app/widgets/view-new-player-head-item';
import type { UIObject } from '#platform/ui/ui-object';

/** Shows a duellist's head, which leads to his card. Without one the place is free. */
export function showDuelistHead(head: UIObject, duelist: CmdPeakDuelPlayer | undefined | null): void {
  const { id, avatarRefId, avatarFrameRefId, level } = duelist?.basicInfo?.info ?? {};
  void (head as ViewNewPlayerHeadItem).updateHead2(avatarRefId, avatarFrameRefId, level);
  head.setClick(() => {
    if (!id) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(id, enumBattleType.peakDuelNormal));
  });
}
