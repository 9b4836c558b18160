import { DI } from '#app/controller/di';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { type OpenedExample, screenExample } from '#design/example';
import { ActivityGloryPrivilege } from '#features/activity/privilege/glory-privilege';
import { rulesOf } from '#sandbox/core/rules-of';
import { offersOfKind } from '#sandbox/economy/offers';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('vip'), now: () => 1_800_000_000_000 });
await DI.SDKMgr.createSDK('OstraSDK');
const { player, world } = server.client;
Object.assign(player.role, { level: 60, vipLevel: 4 });
const cards = offersOfKind(player, RechargeType.Privilege);
for (const id of [
  PrivilegeType.TianXuanTeQuan,
  PrivilegeType.SaoDangTeQuan,
  PrivilegeType.GuaJiTeQuan,
  PrivilegeType.GuaJiTeQuan2,
]) {
  cards.recordPurchase(id);
}
world.flush();

/** Example of a card's page, for a player who has bought a few cards. */
export const cardExample = (toPage: PrivilegeType): OpenedExample =>
  screenExample(ActivityGloryPrivilege, {
    prepare: () => server.activate(),
    typical: { toPage },
  }) as OpenedExample;
