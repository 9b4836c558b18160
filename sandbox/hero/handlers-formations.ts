/*
 * Creates the player's teams, checks and stores new lineups, and derives the player's power from
 * the main team. A lineup is stored only after its positions and heroes have passed, so a refused
 * one leaves the old team in place. The power is counted again after the teams are created and
 * after each save. It is a stored value, so other code that changes heroes has to call countPower
 * as well.
 */
import { Camp } from '#app/enum/camp';
import { FormationType } from '#app/enum/formation';
import type { CmdFormationVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { heroInSlot, maxFriendHeroes } from './friend-support';
import { bondOwnerOf } from './heroes';

type Team = CmdFormationVO;

/**
 * Also the highest position, as positions run from 1 to this number.
 */
const heroesInTeam = 5;

/** Creates all missing teams. The main team begins with the player's first heroes, the others are empty. */
export function enter(player: Player): void {
  const { id, records } = player;
  for (const { refId } of rows('teamRef').rows) {
    // Keeps saved teams when the player enters again; only missing ones are created.
    if (records.CmdFormationVO.find(refId)) continue;
    const heroes = refId === FormationType.main ? records.CmdMonsterVO.all().slice(0, heroesInTeam) : [];
    records.CmdFormationVO.put({
      teamRefId: refId,
      monsters: heroes.map(({ monsterUniqueId }, place) => ({
        monsterUniqueId,
        location: place + 1,
        playerId: id,
        self: true,
      })),
    });
  }
  // Has to follow the loop, because it reads the main team.
  countPower(player);
}

export default handlers({
  CmdMonsterFormationReqMsg(player, { info }) {
    if (!info) refuse('阵容不能为空');
    const { refId } = getRow('teamRef', info.teamRefId);
    checkPositions(info);
    checkHeroes(player, info);
    const { CmdFormationVO } = player.records;
    // The counter continues from the stored team, whatever the request says: after 2 saves, this
    // one stores 3.
    CmdFormationVO.put({ ...info, saveTimes: (CmdFormationVO.find(refId)?.saveTimes ?? 0) + 1 });
    countPower(player);
  },

  /** Changes extra parameters of a team, not its heroes. */
  CmdMonsterFormationParamReqMsg({ records }, { teamRefId, param }) {
    const team = records.CmdFormationVO.get(teamRefId);
    // Merges by key: if the team has keys 1 and 2 and the request brings 2 and 3, the old 1 stays
    // and 2 is replaced.
    const others = team.param.filter(({ key }) => !param.some(entry => entry.key === key));
    team.param = [...others, ...param];
  },
});

/**
 * Positions must be from 1 to 5 and differ from each other. An empty team passes, and the relief
 * isn't looked at here.
 */
function checkPositions({ monsters }: Team): void {
  const places = monsters.map(({ location }) => location);
  const exist = places.every(place => place >= 1 && place <= heroesInTeam);
  if (!exist || new Set(places).size < places.length) refuse('布阵位置错误');
}

/** Refuses unavailable or duplicate heroes, including the relief, and too many hired ones. */
function checkHeroes(player: Player, { teamRefId, monsters, relief }: Team): void {
  const places = relief?.monster ? [...monsters, relief.monster] : monsters;
  const heroes = places.map(place => heroInSlot(player, teamRefId, place) ?? refuse('武将不存在'));
  // A different owner marks a hero as hired; the relief counts towards the limit, too.
  const lent = places.filter(({ playerId }) => playerId !== player.id);
  if (lent.length > maxFriendHeroes(teamRefId)) refuse('上阵好友武将已达上限');
  if (heroes.some(({ monsterUniqueId }) => bondOwnerOf(player, monsterUniqueId))) {
    refuse('武将正作为其他武将的羁绊武将');
  }
  if (heroes.some(({ camp }) => camp === Camp.hun)) refuse('魂武将请先转换阵营，才能上阵');
  // Compares kinds, not single heroes: kinds 7, 7 and 9 leave two in the set for three heroes,
  // which is refused. This also catches the same hero placed twice.
  if (new Set(heroes.map(({ monsterRefId }) => monsterRefId)).size < heroes.length) refuse('已上阵同类武将');
}

/** Updates the player's power: the sum of the heroes in the main team and its relief. Call it when heroes change. */
export function countPower({ role, records }: Player): void {
  const { monsters, relief } = records.CmdFormationVO.get(FormationType.main);
  const places = relief?.monster ? [...monsters, relief.monster] : monsters;
  const powers = places.map(({ monsterUniqueId }) => {
    // Only the player's own heroes are looked up, so a hired one adds 0, as does one whose power
    // hasn't been worked out.
    return records.CmdMonsterVO.find(monsterUniqueId)?.configInfo?.monsterPower ?? 0;
  });
  role.power = powers.reduce((sum, power) => sum + power, 0);
}
