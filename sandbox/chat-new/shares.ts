import { findTags } from '#platform/text/markup-tags';
import { findReport } from '#sandbox/battle/battle-archive';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { recruit } from '#sandbox/guild/recruitment';

const maxLength = 400;
const allowedTags = ['color', 'url'];

/**
 * Checks for links in shared messages, by type. Each refuses things that the player doesn't have, and takes the price.
 */
const linked: Record<string, (player: Player, argument: string) => void> = {
  battle: ({ world }, battleId) => void findReport(world, battleId),

  battleHorse({ id, records }, argument) {
    const [owner, horse] = argument.split(',').map(Number);
    if (owner !== id) refuse('战马不存在');
    records.CmdBattleHorseVO.get(horse);
  },

  noticeGuild(player, guildId) {
    if (String(player.role.guildId) !== guildId) refuse('未加入联盟');
    recruit(player);
  },
};

/** Refuses shared messages unless they consist of colored text and one link to something that the player has. */
export function checkShare(player: Player, text: string): void {
  const tags = [...findTags(text)];
  const links = tags.filter(({ name, closes }) => name === 'url' && !closes);
  const [, kind = '', argument = ''] = /^event:(\w+)\+(.+)$/.exec(links[0]?.value ?? '') ?? [];
  const isPlain = text.length <= maxLength && tags.every(({ name }) => allowedTags.includes(name));
  if (!isPlain || links.length !== 1 || !Object.hasOwn(linked, kind)) refuse('分享的内容无效');
  linked[kind](player, argument);
}
