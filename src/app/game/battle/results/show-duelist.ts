import { DI } from '#app/controller/di';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Component } from '#platform/ui/component';

type Duelist = Pick<CmdPlayerSimpleInfo, 'id' | 'name' | 'level' | 'avatarRefId' | 'avatarFrameRefId'>;

/**
 * Shows one player on the result of a duel.
 *
 * @param standing - new rank or score
 * @param change - change of the rank or score
 * @param viewType - see `showLayerRoleInfo`, which opens the player's details
 */
export function showDuelist(
  panel: Component,
  { id, name, level, avatarRefId, avatarFrameRefId }: Duelist,
  { standing, change, viewType }: { standing: string; change: number; viewType: number },
): void {
  panel.tm('lb_name').text = name;
  panel.tm('lb_score').text = standing;
  panel.tm('lb_change').text = String(Math.abs(change));
  panel.setSelectedIndex('积分', change > 0 ? 1 : change < 0 ? 2 : 0);
  const head = panel.tm('com_head', ViewNewPlayerHeadItem);
  void head.updateHead2(avatarRefId, avatarFrameRefId, level);
  head.setClick(() => {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(id, viewType));
  });
}
