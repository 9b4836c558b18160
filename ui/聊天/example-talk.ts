/*
 * Fills an in-process server with a chat history while the module loads, and exports that server
 * together with one chat partner. All messages go through the sandbox's own chat functions, and a
 * simulated clock moves forward between them. Screens that import this module share the one server
 * and its history.
 */
import { CmdChatChannel } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { rulesOf } from '#sandbox/core/rules-of';
import { botsOf, updateBots } from '#sandbox/people/bots';
import { announce, sendChatMessage } from '#sandbox/people/chat';
import { InProcessServer } from '#test/net/in-process-server';

const minutes = 60_000;
const { World, Private, System, Cross_Server, Zone } = CmdChatChannel;

/**
 * Starts 30 minutes before the round number. The talk calls add 26 minutes and the private
 * messages 10 seconds, so the history ends 3 minutes 50 seconds before it.
 */
let now = 1_800_000_000_000 - 30 * minutes;
export const server = await InProcessServer.open({
  rules: await rulesOf('chat-new', 'friend'),
  // A function rather than a value, so the server sees each later change of now.
  now: () => now,
});
const { player, world } = server.client;
Object.assign(player.role, { level: 68, vipLevel: 6, zoneCityRefId: 203, chatBubbleRefId: 350003 });
// Runs before botsOf, whose result supplies the speakers below.
updateBots(world, player.serverId);
const people = botsOf(world, player.serverId);

/** Lets a player send a message, `later` minutes after the previous one. */
function talk(speaker: Player, text: string, channel = World, later = 0.5): void {
  // The clock moves before the message is sent, so 0.5 puts it 30,000 ms after the previous one.
  // An announcement doesn't move the clock.
  now += later * minutes;
  sendChatMessage(speaker, { channel, text });
}

/**
 * Needs at least four bots; with fewer, a name is undefined and reading its role throws. The four
 * get different levels, titles and bubbles so that the rows vary, including zeros for the third.
 */
const [first, second, third, fourth] = people;
Object.assign(first.role, { vipLevel: 9, titleRefId: 340001, chatBubbleRefId: 350006 });
Object.assign(second.role, { vipLevel: 3, titleRefId: 0, chatBubbleRefId: 350001 });
Object.assign(third.role, { vipLevel: 0, titleRefId: 0, chatBubbleRefId: 0 });
Object.assign(fourth.role, { vipLevel: 4, titleRefId: 340003, chatBubbleRefId: 350004 });

talk(first, '函谷关今晚八点集结，缺两队骑兵，来的扣1', World, 11);
talk(second, '1#1#');
announce(
  player,
  '恭喜 [color=#f6d585]拔山客[/color] 招得神将 [color=#ff4e4e]关羽[/color]，羡煞旁人',
  World,
  System,
);
talk(player, '刚换了 {求贤令*10}，正好试试#2#');
talk(
  third,
  '先别急，盾兵放前排，弓兵放后排，骑兵绕后断粮道，这样打稳得很，不信你们今晚就试试看，输了算我的。',
);
talk(fourth, `尚能饭！[u]@${player.role.nickname}[/u] 给我留个前排的位置#4#`, World, 12);
talk(player, '好，按军师说的排。我带二队，从左翼包抄，谁的援军还空着？借我一个#5##6#');
announce(
  player,
  '恭喜 [color=#f6d585]老将军饭否[/color] 在珍宝阁夺得 [color=#ff4e4e][url=event:good+200001*5][求贤令*5][/url][/color]，一时轰动全城，城中百姓争相传颂',
  System,
);
talk(third, '[url=event:noticeGuild+7]点我领元宝[/url]<img src="x"/>', Cross_Server);
talk(first, '同乡们好#10#', Zone);
// Up to nine bots write to the player, one second apart; at + 1 numbers both the text and its
// closing code.
for (const [at, person] of people.slice(0, 9).entries()) {
  now += 1000;
  sendChatMessage(person, {
    channel: Private,
    text: `明晚第${at + 1}队归我带，{求贤令*10}记得收#${at + 1}#`,
    to: player,
  });
}
now += 1000;
// Answers the bot exported as friend, so that chat has messages from both sides.
sendChatMessage(player, { channel: Private, text: '好，一言为定！', to: first });
world.flush();

export { first as friend };
