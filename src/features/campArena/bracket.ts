import type {
  CmdSportsBattle,
  CmdSportsBattlePlayer,
  CmdSportsPlayer,
  CmdSportsRound,
} from '#app/generated/messages';

/** Two who meet in a group of eight, or who are going to. */
export type Pairing = Partial<CmdSportsBattlePlayer>;

/** How many of the three fights have to be won. */
const majority = 2;

const isDecided = (pairing: Pairing | undefined): boolean => !!pairing && Object.hasOwn(pairing, 'winTimes');

/** Which side goes on: 0 for the first one, 1 for the other; nothing before they have fought. */
export function winningSide(pairing: Pairing | undefined): 0 | 1 | undefined {
  if (!pairing || !isDecided(pairing)) return undefined;
  return pairing.winTimes! >= majority ? 0 : 1;
}

export function winnerOf(pairing: Pairing | undefined): CmdSportsPlayer | undefined {
  const side = winningSide(pairing);
  return (side === undefined ? undefined : [pairing!.atk, pairing!.def][side]) ?? undefined;
}

/** The pairings of a round. One that the server has not drawn yet shows whoever has got there. */
export function pairingsOf(group: CmdSportsBattle | undefined, round: number): readonly Pairing[] {
  const recorded = (wanted: number): CmdSportsRound | undefined =>
    group?.tlRound.find(each => each.round === wanted);
  const drawn = recorded(round);
  if (drawn) return drawn.tlCmdSportsBattlePlayer;
  const before = recorded(round - 1)?.tlCmdSportsBattlePlayer ?? [];
  // Everybody keeps his place in the tree, also while his neighbour still fights.
  return Array.from({ length: Math.ceil(before.length / 2) }, (_, at) => ({
    atk: winnerOf(before[2 * at]),
    def: winnerOf(before[2 * at + 1]),
  }));
}
