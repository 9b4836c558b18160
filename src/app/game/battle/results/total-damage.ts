import { DI } from '#app/controller/di';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

/** Shows the total damage of battles that report one. */
export function showTotalDamage(com: Component, { cmdGameExtend }: CmdBattleReportVO): void {
  const { protoMgr } = DI.Net;
  // Several messages have this field. The name of any of them satisfies the types.
  const name = cmdGameExtend?.clazzName as 'CmdBattleExtendGuildBoss';
  const damage = cmdGameExtend && protoMgr.decodeDataByName(name, cmdGameExtend.message)?.totalDamage;
  const hasDamage = damage !== undefined && damage !== null;
  com.setSelectedPage('显示伤害', hasDamage);
  if (hasDamage)
    com.tm('lb_damage').text = StringUtil.format(FW.G_W('总伤害:{0}'), BigNum.shortNumNew(damage));
}
