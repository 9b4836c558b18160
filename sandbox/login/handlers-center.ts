/*
 * Decodes the outer message, dispatches on its id and answers in the same envelope with the
 * request's `index` and `messageId`. What `logIn` returns decides the outcome: text is an error
 * and is sent with `result: false`, while bytes are an encoded answer and are sent with `result:
 * true`.
 */
import type { CmdUserLoginReqMsg } from '#app/generated/messages';
import { messageId as idOf } from '#framework/proto/message-id';
import { isOpenId } from '#sandbox/core/channel-users';
import type { Services } from '#sandbox/core/service';
import { decode, encode } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';

const userLogin = idOf('CmdUserLoginReqMsg');

/** The center server. It returns the servers on which an account has players. */
export const services: Services = {
  '/center': ({ world, body }) => {
    const { index, messageId, data } = decode('CmdMessage', body);
    // Any other message id gets an error text, so its `data` is never decoded.
    const answer = messageId === userLogin ? logIn(world, decode('CmdUserLoginReqMsg', data)) : '未知请求';
    return typeof answer === 'string'
      ? encode('CmdMessage', { index, messageId, data: new TextEncoder().encode(answer), result: false })
      : encode('CmdMessage', { index, messageId, data: answer, result: true });
  },
};

/** Returns the encoded answer, or an error text for the player. Only accounts of a channel get a login token here. */
function logIn(world: World, { cmdUser }: CmdUserLoginReqMsg): Uint8Array | string {
  // This decides two things: how the account is looked up, and whether the answer carries a token.
  // An id that is not a channel's can still list its players, but gets no token.
  const isChannelUser = isOpenId(world, cmdUser.openId);
  const account = isChannelUser
    ? world.accounts.channelAccount(cmdUser.openId, world.now)
    : world.accounts.find(cmdUser.openId);
  if (!account) return '账号不存在';
  // An account without players is no error. The answer then has an empty list.
  const players = world.allPlayers().filter(player => player.accountId === account.id);
  return encode('CmdUserLoginRspMsg', {
    cmdUser,
    extra: isChannelUser ? world.accounts.tokenOf(account, world.now) : undefined,
    serverTime: world.seconds,
    tlCmdUserPlayer: players.map(({ id, serverId, role, lastLogin }) => ({
      serverId,
      lastLoginTime: lastLogin,
      cmdBasePlayer: {
        id,
        name: role.nickname,
        gender: role.gender,
        level: role.level,
        img: role.avatarId,
        headFrameRefId: role.avatarFrameId,
      },
    })),
  });
}
