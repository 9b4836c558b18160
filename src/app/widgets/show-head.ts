import { DI } from '#app/controller/di';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import type { UIObject } from '#platform/ui/ui-object';
import type { ViewNewPlayerHeadItem } from './view-new-player-head-item';

/** Lets a tap open somebody's card; nothing for an empty place. */
export function opensCard(object: UIObject, info: CmdPlayerSimpleInfo | null | undefined): void {
  object.setClick(() => {
    if (!info) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(info.id));
  });
}

/** Shows a player's head, which leads to his card. */
export function showHead(head: UIObject, info: CmdPlayerSimpleInfo | null | undefined, level = true): void {
  const { avatarRefId, avatarFrameRefId } = info ?? {};
  void (head as ViewNewPlayerHeadItem).updateHead2(
    avatarRefId,
    avatarFrameRefId,
    level ? info?.level : undefined,
  );
  opensCard(head, info);
}
