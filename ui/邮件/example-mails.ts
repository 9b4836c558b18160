import { Currency, Item } from '#app/enum/goods';
import { EmailData } from '#app/game/mail/email-data';
import { type CmdMailState, CmdMailType } from '#app/generated/enums';
import { rulesOf } from '#sandbox/core/rules-of';
import { mailsOf, sendMail } from '#sandbox/mail/mails';
import { InProcessServer } from '#test/net/in-process-server';

const start = 1_800_000_000_000;
const minutes = 60_000;
const days = 24 * 60 * minutes;

let now = start - 40 * days;
const server = await InProcessServer.open({ rules: await rulesOf('mail'), now: () => now });
const { player, world } = server.client;

const goods = [
  { refId: Currency.diamonds, number: 300 },
  { refId: Item.rareVoucher, number: 5 },
  { refId: Currency.heroSouls, number: 20 },
  { refId: Currency.gold, number: 500_000 },
];

/**
 * Sends a mail at an earlier time, so that the player may have read it or claimed its attachments.
 *
 * @param age - milliseconds since it was sent
 */
function send(age: number, state: CmdMailState, mail: Parameters<typeof sendMail>[1]): void {
  now = start - age;
  sendMail(player, mail);
  Object.assign(mailsOf(player).at(-1)!, { state });
}

const season =
  '主公亲启：<br/>本赛季擂台已经落幕，您名列第十八名，威震四方！特备薄礼，请查收。<br/>愿来季再创佳绩。';

send(6 * days, 2, { title: '首充豪礼', goods });
send(5 * days, 1, { title: '世界首领战报' });
send(3 * days, 2, { title: '每日签到补发', goods });
send(2 * days, 1, { title: '通天塔排名奖励', goods });
send(days, 0, { title: '更新补偿', goods });
send(180 * minutes, 0, { template: 1 });
send(25 * minutes, 0, { title: '联盟争霸获胜奖励', goods });
send(days, 0, {
  type: CmdMailType.notice,
  title: '开服三百天庆典更新公告',
  content: `${season}<br/>`.repeat(6),
});
send(0, 0, {
  title: '擂台赛季排名奖励',
  content: `${season}<br/>`.repeat(6),
  goods: [...goods, ...goods, ...goods],
});
world.flush();

/** Makes a player with mails of all ages the client's current one. */
export function prepareMails(): void {
  server.activate();
}

/** Returns one of these mails in the client's format. */
export function mailOf(type: CmdMailType, title: string): EmailData {
  const { mail } = server.client.ask('CmdMailListReqMsg', { type });
  return new EmailData(mail.find(each => each.title === title)!);
}
