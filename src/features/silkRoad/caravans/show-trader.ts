/*
 * Copies one caravan's data into a component and keeps no link to it, so call it again when the
 * data changes. Missing owner data leads to power 0 and an empty name.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdSilkCamel } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

/** Shows a caravan's owner and grade. Tapping his avatar opens the team that defends it. */
export function showTrader(com: Component, { playerId, camelLevel, info }: CmdSilkCamel): void {
  // Grades start at 1 and pages at 0: grade 3 selects index 2.
  com.tm('camel').setSelectedIndex('品质', camelLevel - 1);
  com.tm('lb_power').text = BigNum.shortNumNew(info?.power ?? 0);
  const { name = '', avatarRefId, avatarFrameRefId, level } = info?.basicInfo ?? {};
  com.tm('lb_name').text = name;
  const head = com.tm('com_player', ViewNewPlayerHeadItem);
  void head.updateHead2(avatarRefId, avatarFrameRefId, level);
  head.setClick(() =>
    DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(playerId, enumBattleType.silkDef)),
  );
}
