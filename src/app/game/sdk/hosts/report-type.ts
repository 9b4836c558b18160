import { SendInfoType } from '../sdk-interface';

const types: Readonly<Partial<Record<SendInfoType, number>>> = {
  [SendInfoType.createRole]: 1,
  [SendInfoType.EnterServer]: 2,
};

/** What most channels call a kind of report on a role. */
export function toReportType(kind: SendInfoType): number {
  return types[kind] ?? 3;
}
