import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';

/** A team of up to three players. */
export interface Party {
  id: Int64;
  name: string;
  captain: Int64;
  members: Int64[];
  /** Minimum power and level of members; −1 for no limit. */
  powerLimit: number;
  levelLimit: number;
  /** Whether the captain approves new members. */
  isScreened: boolean;
  applicants: Int64[];
}

export type PartyTerms = Pick<Party, 'name' | 'powerLimit' | 'levelLimit' | 'isScreened'>;

export const partySize = 3;

export const isFull = ({ members }: Party): boolean => members.length >= partySize;

export const playersIn = (world: World, { members }: Party): Player[] =>
  members.flatMap(id => world.findPlayer(id) ?? []);

/** All parties of one kind, across all servers. A player is in at most one of them. */
export class Parties<Kind extends Party> {
  private readonly state;
  /** Called when an applicant of the party has joined another one. */
  onApplicantLost: (world: World, party: Kind) => void = () => {};

  /** @param name - key of the saved data */
  constructor(readonly name: string) {
    this.state = sharedState(name, () => ({ list: [] as Kind[] }));
  }

  all(world: World): readonly Kind[] {
    return this.state(world).list;
  }

  find(world: World, id: Int64): Kind | undefined {
    return this.all(world).find(party => party.id === id);
  }

  findOf({ world, id }: Player): Kind | undefined {
    return this.all(world).find(({ members }) => members.includes(id));
  }

  /** @param more - additional fields of this kind of party */
  found({ world, id }: Player, terms: PartyTerms, more: Omit<Kind, keyof Party>): Kind {
    const party: Party = { id: world.newId(), captain: id, members: [id], applicants: [], ...terms };
    const founded = Object.assign(party, more) as unknown as Kind;
    this.state(world).list.push(founded);
    this.withdrawApplications(world, id);
    return founded;
  }

  /** Adds a member and deletes applications that have become pointless. */
  addMember(party: Kind, { world, id }: Player): void {
    party.members.push(id);
    this.withdrawApplications(world, id);
    if (isFull(party)) party.applicants = [];
  }

  /** Removes a member. The party is deleted with its last member. */
  removeMember(party: Kind, { world, id }: Player): void {
    party.members = party.members.filter(member => member !== id);
    if (party.captain === id) [party.captain] = party.members;
    if (!party.members.length) this.disband(world, gone => gone === party);
  }

  disband(world: World, isGone: (party: Kind) => boolean): void {
    const state = this.state(world);
    state.list = state.list.filter(party => !isGone(party));
  }

  private withdrawApplications(world: World, id: Int64): void {
    for (const party of this.all(world)) {
      if (!party.applicants.includes(id)) continue;
      party.applicants = party.applicants.filter(other => other !== id);
      this.onApplicantLost(world, party);
    }
  }
}
