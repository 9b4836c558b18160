import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';

/** Up to three players who have come together for something. */
export interface Party {
  id: Int64;
  name: string;
  captain: Int64;
  members: Int64[];
  /** Who can join; −1 for everybody. */
  powerLimit: number;
  levelLimit: number;
  /** Whether the captain has to let everybody in. */
  isScreened: boolean;
  applicants: Int64[];
}

export type PartyTerms = Pick<Party, 'name' | 'powerLimit' | 'levelLimit' | 'isScreened'>;

export const partySize = 3;

export const isFull = ({ members }: Party): boolean => members.length >= partySize;

export const playersIn = (world: World, { members }: Party): Player[] =>
  members.flatMap(id => world.findPlayer(id) ?? []);

/** All bands of one kind, whatever servers their members play on. Nobody is in two of them. */
export class Parties<Kind extends Party> {
  private readonly state;
  /** Called when a band has lost an applicant to another one. */
  onApplicantLost: (world: World, band: Kind) => void = () => {};

  /** @param name - what the world remembers them by */
  constructor(readonly name: string) {
    this.state = sharedState(name, () => ({ list: [] as Kind[] }));
  }

  all(world: World): readonly Kind[] {
    return this.state(world).list;
  }

  find(world: World, id: Int64): Kind | undefined {
    return this.all(world).find(band => band.id === id);
  }

  findOf({ world, id }: Player): Kind | undefined {
    return this.all(world).find(({ members }) => members.includes(id));
  }

  /** @param more - what a band of this kind has besides */
  found({ world, id }: Player, terms: PartyTerms, more: Omit<Kind, keyof Party>): Kind {
    const band: Party = { id: world.newId(), captain: id, members: [id], applicants: [], ...terms };
    const founded = Object.assign(band, more) as unknown as Kind;
    this.state(world).list.push(founded);
    this.withdrawApplications(world, id);
    return founded;
  }

  /** Nobody waits for a place that is taken. */
  addMember(band: Kind, { world, id }: Player): void {
    band.members.push(id);
    this.withdrawApplications(world, id);
    if (isFull(band)) band.applicants = [];
  }

  /** Without its last member it is gone. */
  removeMember(band: Kind, { world, id }: Player): void {
    band.members = band.members.filter(member => member !== id);
    if (band.captain === id) [band.captain] = band.members;
    if (!band.members.length) this.disband(world, gone => gone === band);
  }

  disband(world: World, isGone: (band: Kind) => boolean): void {
    const state = this.state(world);
    state.list = state.list.filter(band => !isGone(band));
  }

  private withdrawApplications(world: World, id: Int64): void {
    for (const band of this.all(world)) {
      if (!band.applicants.includes(id)) continue;
      band.applicants = band.applicants.filter(other => other !== id);
      this.onApplicantLost(world, band);
    }
  }
}
