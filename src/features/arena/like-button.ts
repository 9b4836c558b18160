import { DI } from '#app/controller/di';
import type { CmdPlatformPlayerVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';

/**
 * Shows a player's number of likes, and a button to like him once.
 *
 * @param isLiked - whether he was liked just now, which `entry` may not include yet
 */
export function showLikeButton(
  com: Component,
  entry: Pick<CmdPlatformPlayerVO, 'playerId' | 'like' | 'liked'>,
  isLiked = false,
): void {
  const { playerId, like, liked } = entry;
  const isOwn = playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
  com.setSelectedPage('状态', !!liked || isOwn || isLiked);
  com.tm('btn_like.title').text = String(like || 0);
  com.tm('btn_like').setClick(() => {
    if (liked) DI.showTipFW('不能重复点赞');
    else if (isOwn) DI.showTipFW('不能给自己点赞');
    else void DI.ModelMgr.ModelPvp.cmdPlatformLikePlayerReqMsg(playerId);
  });
}
