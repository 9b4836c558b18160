/** Letters of the scalar types, as in src/framework/proto/field.ts. */
const typeLetters = {
  int32: 'i',
  int64: 'l',
  sint32: 'z',
  sint64: 'y',
  bool: 'b',
  double: 'd',
  float: 'f',
  string: 's',
  bytes: 'x',
};
const labelMarks = { required: '!', optional: '?', repeated: '*' };

/**
 * Returns the schema in the client's compact format. Each line is a message with its fields. A line that begins with
 * "#" starts a package:
 *
 *     #g
 *     CmdItemVO|itemRefId!i|count!i|lock!b|new?b
 *
 * A field consists of its name, a mark for its label, and its type: a letter for a scalar, or a message's name. Its
 * number precedes it unless it is the previous one plus 1. Its default ("=1") follows unless it is the type's.
 */
export function schemaText(schema) {
  const lines = [];
  let packageName;
  for (const message of schema.messages) {
    if (message.package !== packageName) lines.push(`#${(packageName = message.package)}`);
    lines.push([message.name, ...message.fields.map(fieldText)].join('|'));
  }
  return lines.join('\n');
}

function fieldText(field, at, fields) {
  const expected = at ? fields[at - 1].number + 1 : 1;
  const number = field.number === expected ? '' : field.number;
  const otherwise = field.default === undefined ? '' : `=${Number(field.default)}`;
  return `${number}${field.name}${labelMarks[field.label]}${typeLetters[field.type] ?? field.type}${otherwise}`;
}
