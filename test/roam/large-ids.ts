import { inflateSync } from 'node:zlib';
import { EnumCacheOperaterType } from '#app/generated/enums';
import { messageId } from '#framework/proto/message-id';
import type { MessageRecord } from '#framework/proto/message-type';
import type { MessageName } from '#framework/proto/messages';
import { decode, type EncodedMessage, encode, requestName, schema, typeOf } from '#sandbox/core/wire';

/** The stand-in server's first id. */
const firstId = 10_000_000;
const lastId = 11_000_000;
/** Added to each id, to exceed the range of exact numbers. */
const offset = 2n ** 60n;

/**
 * A match at the end of a field's name isn't enough: the field must also be int64, and `raise`
 * still checks the range of the value.
 */
const idNames =
  /(ids?|idlist|receiver|sender|likeplayer|applylist|voyagemonsters|deletedecoration|beadcost)$/i;

const received = new Map(
  schema
    .namesOf('g')
    .filter(name => /(?:RspMsg|BC|CacheAppMsg)$/.test(name))
    .map(name => [messageId(name), name as MessageName]),
);

type Move = (value: unknown) => unknown;

/**
 * For example, 10_000_123 becomes 1152921504616847099n, while a count of 500 stays a number.
 */
const raise: Move = value =>
  typeof value === 'number' && value > firstId && value < lastId ? BigInt(value) + offset : value;
/**
 * Texts can contain ids, too: a shared horse is a link with its id. Signatures in hex can contain as many digits, but
 * between letters.
 */
const lower: Move = value => {
  // Raised ids have 19 digits: 2^60 is 1152921504606846976, and adding less than 11 million
  // doesn't lengthen it.
  if (typeof value === 'string') return value.replace(/\b\d{19}\b/g, id => `${BigInt(id) - offset}`);
  return typeof value === 'bigint' && value > offset ? Number(value - offset) : value;
};

/** A record with ids above 2^53. */
export const withLargeIds = (name: MessageName, record: object): MessageRecord => moved(name, record, raise);

/** Converts a batch of the stand-in server to one with ids above 2^53. */
export function raiseIds(bytes: Uint8Array): Uint8Array {
  const batch = decode('ServerCmdData', bytes);
  if (!batch.result) return bytes;
  const data = batch.compress ? inflateSync(batch.data) : batch.data;
  const messages = batch.messageIds.map((id, at): EncodedMessage => {
    const name = received.get(id)!;
    // `splits` holds the end of each message in the uncompressed data: with [5, 12], the second
    // message is bytes 5 to 11.
    const part = data.subarray(batch.splits[at - 1] ?? 0, batch.splits[at]);
    return { id, bytes: name.endsWith('CacheAppMsg') ? raisePush(name, part) : raiseAll(name, part) };
  });
  // Raised ids can change the length of a message, so the ends are summed anew: lengths 7 and 9
  // give [7, 16].
  let end = 0;
  return encode('ServerCmdData', {
    ...batch,
    splits: messages.map(message => (end += message.bytes.length)),
    data: Buffer.concat(messages.map(message => message.bytes)),
    compress: false,
  });
}

/** Converts a request with ids above 2^53 back to the stand-in server's ids. */
export function lowerIds(bytes: Uint8Array): Uint8Array {
  const envelope = decode('ClientCmdData', bytes);
  const name = requestName(envelope.messageId);
  if (!name) return bytes;
  const data = typeOf(name).encode(moved(name, decode(name, envelope.data), lower));
  return encode('ClientCmdData', { ...envelope, data });
}

function raiseAll(name: MessageName, bytes: Uint8Array): Uint8Array {
  const type = typeOf(name);
  return type.encode(moved(name, type.decode(bytes), raise));
}

function raisePush(name: MessageName, bytes: Uint8Array): Uint8Array {
  const record = name.replace(/CacheAppMsg$/, '') as MessageName;
  // Pushes of other records are read with this type, too, which relies on a common layout. The
  // records inside stay bytes until `raiseChange`.
  const { cmdCacheOperaterList } = decode('CmdItemVOCacheAppMsg', bytes);
  return typeOf(name).encode({
    cmdCacheOperaterList: cmdCacheOperaterList.map(({ cacheEnum, tlCmdCacheOperater }) => ({
      cacheEnum,
      tlCmdCacheOperater: tlCmdCacheOperater.map(({ enumCacheOperaterType, tlData }) => ({
        enumCacheOperaterType,
        tlData: tlData.map(data => raiseChange(record, enumCacheOperaterType, data)),
      })),
    })),
  });
}

function raiseChange(record: MessageName, operation: EnumCacheOperaterType, data: Uint8Array): Uint8Array {
  const key = `${record}_Key` as MessageName;
  // A deletion carries just the key, which has a type of its own.
  if (operation === EnumCacheOperaterType.CacheOperaterType_Delete) return raiseAll(key, data);
  if (operation !== EnumCacheOperaterType.CacheOperaterType_UpdateByField) return raiseAll(record, data);
  const change = decode('CmdCacheUpdateByField', data);
  return encode('CmdCacheUpdateByField', {
    key: raiseAll(key, change.key),
    tlCmdCacheFieldData: change.tlCmdCacheFieldData.map(({ fieldNumber, data }) => {
      const { name, value } = typeOf(record).decodeField(fieldNumber, data)!;
      // Wrapped in a record with one entry, so that `moved` applies the same rules as to a full
      // record.
      const raised = moved(record, { [name]: value }, raise)[name];
      return { fieldNumber, data: typeOf(record).encodeField(fieldNumber, raised) };
    }),
  });
}

/** Copies a record with converted ids. Fields that are missing stay missing. */
function moved(name: MessageName, record: object, move: Move): MessageRecord {
  const { fields } = typeOf(name);
  const copy: MessageRecord = {};
  for (const [key, value] of Object.entries(record)) {
    const field = fields.find(each => each.name === key);
    // A type's only field counts as an id whatever its name. `fields` lists the declared fields,
    // so the single entry from `raiseChange` doesn't qualify by itself.
    const isNamedId = idNames.test(key) || fields.length === 1 || name === 'CmdFormationFunctionParam';
    const isId = field?.kind === 'int64' && isNamedId;
    const one = (each: unknown) => {
      if (field?.kind === 'message' && each) return moved(field.typeName as MessageName, each, move);
      return isId || field?.kind === 'string' ? move(each) : each;
    };
    copy[key] = Array.isArray(value) ? value.map(one) : one(value);
  }
  return copy;
}
