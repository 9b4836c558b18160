import { SendInfoType } from '../sdk-interface';

const types: Readonly<Partial<Record<SendInfoType, number>>> = {
  [SendInfoType.createRole]: 1,
  [SendInfoType.EnterServer]: 2,
};

/** Returns the code of a role report that most channels use. */
export function toReportType(kind: SendInfoType): number {
  return types[kind] ?? 3;
}
