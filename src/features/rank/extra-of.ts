import { Func } from '#framework/func';

/** Fields of `extInfo` in ranking entries. Each ranking sets only some of them. */
interface Extra {
  /** Emblem of a guild. */
  headRefId?: number;
  name?: string;
  /** Number of likes. */
  likeSize?: number;
  /** The entry's rank, for rankings that can have vacant ranks. */
  infactRank?: number | string;
}

/** Parses `extInfo`. Returns an empty object if it is missing or broken. */
export function extraOf(entry: { extInfo?: string } | null | undefined): Extra {
  return Func.getJsonDataByStr<Extra | null>(entry?.extInfo ?? '') ?? {};
}
