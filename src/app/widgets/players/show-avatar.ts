import { DI } from '#app/controller/di';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import type { UIObject } from '#platform/ui/ui-object';
import type { ViewNewPlayerHeadItem } from './view-new-player-head-item';

/** Returns the player's own data in the form in which rankings send other players. */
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
 * Opens a player's card on a tap. Does nothing without `info`.
 *
 * @param viewType - kind of card. Default: a player of the same server
 */
export function openCardOnTap(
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

/** Shows a player's avatar. A tap opens his card. */
export function showAvatar(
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
  openCardOnTap(head, info, viewType);
}
