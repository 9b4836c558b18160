/*
 * Handles requests that change a guild's name, icon or notice, send a letter to its members, or
 * read its letter count and news. Handlers that change or send something get the guild through
 * guildWithRight, naming the right they need, and run their checks before touching the guild. The
 * three that alter the guild then call notifyMembers, while the two that only read make do with
 * guildOf.
 */
import { Item } from '#app/enum/goods';
import { CmdMailType } from '#app/generated/enums';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { guildOf, guildSetting, guildWithRight, notifyMembers, playersIn, todayOf } from './guild';
import { checkGuildName, checkLength } from './membership';

const { guildRenameCard } = Item;
const maxLetterLength = 500;

export default handlers({
  CmdGuildNameAlterReqMsg(player, { name }) {
    const { world } = player;
    const guild = guildWithRight(player, 'nameAlter');
    checkGuildName(player, name);
    // One rename card is used if the player has any, otherwise the configured price. Paying after
    // the name check means that a rejected name costs nothing.
    player.pay(
      player.count(guildRenameCard) ? { refId: guildRenameCard, number: 1 } : guildSetting('nameAlter'),
    );
    guild.name = name;
    // Each role holds its own copy of the guild name, written on joining, so a rename has to
    // update them too.
    for (const { role } of playersIn(world, guild)) role.guildName = name;
    notifyMembers(world, guild, player);
    return { name };
  },

  CmdGuildHeadAlterReqMsg(player, { headRefId }) {
    const guild = guildWithRight(player, 'head');
    if (guild.level < getRow('guildIconRef', headRefId).level) refuse('联盟头像未解锁');
    guild.icon = headRefId;
    notifyMembers(player.world, guild, player);
    return { headRefId };
  },

  CmdGuildDeclarationAlterReqMsg(player, { declaration }) {
    const guild = guildWithRight(player, 'notice');
    checkLength('guildNotice', declaration);
    guild.notice = declaration;
    notifyMembers(player.world, guild, player);
    return { declaration };
  },

  CmdGuildMailInfoReqMsg: player => ({ times: todayOf(player.world, guildOf(player)).letters }),

  /** Sends the mail to all members with a fixed title, whatever recipient the client names. */
  CmdGuildMailSendReqMsg(player, { targetPlayerId, content }) {
    const guild = guildWithRight(player, 'mail');
    const today = todayOf(player.world, guild);
    if (targetPlayerId) refuse('收件人无效');
    if (!content.trim()) refuse('内容不能为空');
    // Spreading counts code points instead of UTF-16 units, so a simple emoji counts once. Exactly
    // 500 still pass.
    if ([...content].length > maxLetterLength) refuse('内容过长');
    if (today.letters >= guildSetting('mailSendTimes')) refuse('今日邮件次数已用完');
    // Counted only after the last check, so a refused letter doesn't use up one of the day's
    // sends.
    today.letters++;
    const mail = {
      type: CmdMailType.letter,
      title: guildSetting('guildMailTitleDefault'),
      content: `${content}\n—— ${player.role.nickname}`,
    };
    for (const member of playersIn(player.world, guild)) sendMail(member, mail);
  },

  CmdGuildLogReqMsg(player, { guildId }) {
    const logs = guildOf(player).news.map(({ refId, time, content }) => ({
      logRefId: refId,
      createTime: time,
      content,
    }));
    return { guildId, logs };
  },
});
