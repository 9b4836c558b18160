import type {
  CmdSportsBattle,
  CmdSportsBattlePlayer,
  CmdSportsPlayer,
  CmdSportsRound,
} from '#app/generated/messages';

/** Match in a group of eight. Players are missing until they are known. */
export type Pairing = Partial<CmdSportsBattlePlayer>;

/** A match has three battles. This many have to be won. */
const winsNeeded = 2;

const isDecided = (pairing: Pairing | undefined): boolean => !!pairing && Object.hasOwn(pairing, 'winTimes');

/** Returns the side that has won: 0 for `atk`, 1 for `def`. `undefined` before the match. */
export function winningSide(pairing: Pairing | undefined): 0 | 1 | undefined {
  if (!pairing || !isDecided(pairing)) return undefined;
  return pairing.winTimes! >= winsNeeded ? 0 : 1;
}

export function winnerOf(pairing: Pairing | undefined): CmdSportsPlayer | undefined {
  const side = winningSide(pairing);
  return (side === undefined ? undefined : [pairing!.atk, pairing!.def][side]) ?? undefined;
}

/**
 * Returns the matches of a round. Before the server has drawn them, they hold the known winners of the previous round.
 */
export function pairingsOf(group: CmdSportsBattle | undefined, round: number): readonly Pairing[] {
  const recorded = (wanted: number): CmdSportsRound | undefined =>
    group?.tlRound.find(each => each.round === wanted);
  const drawn = recorded(round);
  if (drawn) return drawn.tlCmdSportsBattlePlayer;
  const before = recorded(round - 1)?.tlCmdSportsBattlePlayer ?? [];
  // Winners keep their position in the tree, even while the neighbouring match is undecided.
  return Array.from({ length: Math.ceil(before.length / 2) }, (_, at) => ({
    atk: winnerOf(before[2 * at]),
    def: winnerOf(before[2 * at + 1]),
  }));
}
