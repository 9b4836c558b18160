/*
 * Fills a list row with a player's name, power, presence and head, and tells whether a player is
 * online. Text and colour of the presence label depend on the same `isOnline` test, so they cannot
 * disagree. A click on the head passes the whole player to ModelFriend, which opens the details.
 */
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { CmdPlayerBasicInfoVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

/**
 * Each value is also the name of a page of the row's controller 状态, so renaming one here means
 * renaming that page too.
 */
type FriendRowPage = '我的好友' | '删除好友' | '领取礼物' | '申请列表' | '黑名单' | '添加好友';

const onlineState = 1;

export function isOnline({ state }: CmdPlayerBasicInfoVO): boolean {
  return state === onlineState;
}

/** Shows a player in a row. `page` decides which buttons are visible. */
export function showPlayer(row: Component, page: FriendRowPage, player: CmdPlayerBasicInfoVO): void {
  const { info, power, secondsFromLastOnline } = player;
  row.setSelectedPage('状态', page);
  row.tm('lb_name').text = info.name;
  row.tm('lb_power').text = StringUtil.format(FW.G_W('战力:{0}'), power);
  const presence = row.tm('lb_player_state', Label);
  presence.text = isOnline(player) ? FW.G_W('在线') : TimeUtil.timeSec2HMSStr3V2(secondsFromLastOnline);
  presence.color = isOnline(player) ? textColor.Green : textColor.Red;
  const head = row.tm('com_head', ViewNewPlayerHeadItem);
  void head.updateHead2(info.avatarRefId, info.avatarFrameRefId, info.level);
  head.setClick(() => DI.ModelMgr.ModelFriend.onlickHeadItem(player));
}
