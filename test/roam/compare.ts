import { DI } from '#app/controller/di';
import { int64ToText } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { type RecordName, recordNames, recordsWithBytes, typeOf } from '#sandbox/core/wire';
import { withLargeIds } from './large-ids';

/** Records that the client changes by itself. */
const ownRecords = new Set<RecordName>(['CmdGuideVO']);

/** Returns a line for each record that differs between client and server. */
export function differencesOf({ records }: Player): string[] {
  return recordNames.flatMap(name => {
    if (ownRecords.has(name) || recordsWithBytes.has(name)) return [];
    const server = textsOf(name, (records[name].toJSON() ?? []) as object[]);
    const client = textsOf(name, DI.CacheMgr.getValues(name));
    const missing = [...server].find(text => !client.has(text));
    const surplus = [...client].find(text => !server.has(text));
    if (!missing && !surplus) return [];
    return [`${name} differs: the server has ${short(missing)}, the client ${short(surplus)}`];
  });
}

/** Serializes records with their fields in a fixed order. */
function textsOf(name: RecordName, records: readonly object[]): Set<string> {
  const type = typeOf(name);
  return new Set(
    records.map(record => JSON.stringify(type.decode(type.encode(withLargeIds(name, record))), int64ToText)),
  );
}

const short = (text = 'nothing'): string => text.slice(0, 300);
