import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

/** Shows a player's avatar, level and name in a row. */
export function showIdentity(row: Component, info: CmdPlayerSimpleInfo): void {
  const head = row.tm('com_head', ViewNewPlayerHeadItem);
  void head.updateHead2(info.avatarRefId, info.avatarFrameRefId, info.level);
  row.tm('lb_name').text = info.name;
}

/**
 * Shows whether a player is online, or the time since they left.
 *
 * @param since - when the player left, in seconds; 0 while online
 */
export function showPresence(row: Component, label: string, since: number): void {
  const text = row.tm(label, Label);
  const away = DI.ModelMgr.ModelTime.serverTime - since;
  text.text = since ? TimeUtil.timeSec2HMSStr3V2(away) : FW.G_W('在线');
  text.color = since ? textColor.Red : textColor.Green;
}
