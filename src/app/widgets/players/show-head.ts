import { DI } from '#app/controller/di';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import type { UIObject } from '#platform/ui/ui-object';
import type { ViewNewPlayerHeadItem } from './view-new-player-head-item';

/** The player himself, as rankings know everybody else. */
export function ownInfo(): CmdPlayerSimpleInfo {
  const { playerId, nickname, avatarId, avatarFrameId, level, bodyRefId, vipLevel } =
    DI.CacheMgr.getCmdPlayer()!;
  return {
    id: playerId,
    name: nickname,
    avatarRefId: avatarId,
    avatarFrameRefId: avatarFrameId,
    level,
    bodyRefId,
    vipLevel,
  };
}

/**
 * Lets a tap open somebody's card; nothing for an empty place.
 *
 * @param viewType - where he plays: the player's own server unless it is said
 */
export function opensCard(
  object: UIObject,
  info: CmdPlayerSimpleInfo | null | undefined,
  viewType?: number,
): void {
  object.setClick(() => {
    if (!info) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(info.id, viewType));
  });
}

/** Shows a player's head, which leads to his card. */
export function showHead(
  head: UIObject,
  info: CmdPlayerSimpleInfo | null | undefined,
  level = true,
  viewType?: number,
): void {
  const { avatarRefId, avatarFrameRefId } = info ?? {};
  void (head as ViewNewPlayerHeadItem).updateHead2(
    avatarRefId,
    avatarFrameRefId,
    level ? info?.level : undefined,
  );
  opensCard(head, info, viewType);
}
