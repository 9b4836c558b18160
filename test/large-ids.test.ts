import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { followChatLink } from '#app/game/chat-new/chat-links';
import type { Field } from '#framework/proto/field';
import type { Int64 } from '#framework/proto/int64';
import type { MessageType } from '#framework/proto/message-type';
import { Schema } from '#framework/proto/schema';
import type { Player } from '#sandbox/core/player';
import { TestClient } from '#sandbox/core/test-client';
import { schema as serverSchema } from '#sandbox/core/wire';
import { Client } from './headless/client';
import { rowsOf, tabOn } from './headless/open';
import { tap } from './headless/screens';
import { trainHeroes } from './net/strengthen';

/** Added to each id that the server sends, and subtracted from those it receives. */
const offset = 2n ** 60n;
/** The stand-in server's first id. */
const firstId = 10_000_000;
/**
 * Matches `playerId` as well as `guildIds`, since the case is ignored and the plural is optional.
 */
const isId = ({ name, kind }: Field): boolean => kind === 'int64' && /ids?$/i.test(name);

/**
 * 10,000,001 becomes 1,152,921,504,616,846,977. That is beyond 2 ** 53, so a detour through a
 * number would lose digits.
 */
const largeId = (id: number): Int64 => (BigInt(id) + offset) as never;

let client: Client;
let player: Player;

beforeAll(async () => {
  const { find } = Schema.prototype;
  // Has to be in place before the client starts and looks up its first types. The server's schema
  // is left out, otherwise its side would shift the ids too.
  vi.spyOn(Schema.prototype, 'find').mockImplementation(function (this: Schema, name) {
    const type = find.call(this, name);
    return type && this !== serverSchema ? withLargeIds(type) : type;
  });
  client = await Client.startInCity('guild');
  [player] = client.world.allPlayers();
});

/** Lets the client decode the ids of a message as bigints. */
function withLargeIds(type: MessageType): MessageType {
  // The originals come from the prototype, not from the type itself. A type that is found twice is
  // therefore patched afresh, and the offset is never added twice.
  const { readValue, writeValue } = Object.getPrototypeOf(type);
  return Object.assign(type, {
    readValue(reader: unknown, field: Field) {
      const value = readValue.call(type, reader, field);
      // Ids below `firstId`, such as a server's 3, stay plain numbers.
      return isId(field) && value >= firstId ? largeId(value) : value;
    },
    writeValue(writer: unknown, field: Field, value: unknown) {
      // Only bigints are shifted back, so small ids and other values pass unchanged.
      writeValue.call(type, writer, field, typeof value === 'bigint' ? Number(value - offset) : value);
    },
  });
}

it('joins a guild from the list and from a link in the chat', async () => {
  expect(DI.CacheMgr.getCmdPlayer()!.playerId).toBe(largeId(player.id));
  const { id: accountId } = await client.world.accounts.register('云长', '#secret#', 0);
  const { serverId } = player;
  // The founder plays through a bare `TestClient` on the same server, so the guild already exists
  // when the client lists guilds.
  const founder = new TestClient(client.world).enterAsNewRole('云长', { accountId, serverId });
  for (const { role } of [founder.player, player])
    Object.assign(role, { level: 80, vipLevel: 1, diamond: 5000 });
  const charter = { name: '陷阵营', notice: '', autoApply: true, levelLimit: 16, headRefId: 1 };
  const { guildId } = founder.ask('CmdGuildCreateReqMsg', charter);
  await import('#features/guild/index');
  void DI.CtrlMgr.getCtrlGuild(guild => guild.GuildJoinMain.load());
  await client.reads('陷阵营');
  await tap(rowsOf(tabOn('GuildJoinMain'))[0].tm('btn_join'));
  const isMember = () => player.role.guildId === guildId;
  await client.until(isMember, 'the guild');
  // Leaving makes the second way of joining observable. The request takes the id as the client
  // knows it, hence `largeId`.
  await DI.ModelMgr.ModelGuild.CmdGuildExitReqMsg(largeId(guildId));
  expect(isMember()).toBe(false);
  // A bigint in a template becomes its plain decimal digits, so the link holds the full id as
  // text.
  void followChatLink(`event:noticeGuild+${largeId(guildId)}`);
  await client.until(isMember, 'the guild');
});

it('unequips an ornament', async () => {
  player.gain({ refId: 1_901_013, number: 1 });
  trainHeroes(player, { star: 6 });
  client.world.flush();
  const [{ monsterUniqueId }] = await client.until(() => DI.CacheMgr.getTlCmdHero(), 'heroes');
  DI.CtrlMgr.CtrlHero.HeroDecorationMain.load(monsterUniqueId);
  await client.tap('HeroDecorationMain.btn_pos1');
  await client.tap('HeroDecorationListPutOn.list#0.btn_put_on');
  // Looks at the server's records, not at the screen: the piece counts as worn once it holds a
  // hero's id.
  const isWorn = () => player.records.CmdDecorationVO.all().some(piece => piece.monsterUniqueId);
  await client.until(isWorn, 'the ornament');
  await client.tap('HeroDecorationMain.btn_pos1');
  await client.tap('BagDecorationInfo.btn_put_off');
  await client.until(() => !isWorn(), 'an empty belt');
});
