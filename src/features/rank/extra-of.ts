import { Func } from '#framework/func';

/** What rankings tell besides the usual, each its own part of it. */
interface Extra {
  /** Of a guild. */
  headRefId?: number;
  name?: string;
  /** How much praise somebody has had. */
  likeSize?: number;
  /** The place that is really his. */
  infactRank?: number | string;
}

/** Reads it; the text may be missing or broken. */
export function extraOf(entry: { extInfo?: string } | null | undefined): Extra {
  return Func.getJsonDataByStr<Extra | null>(entry?.extInfo ?? '') ?? {};
}
