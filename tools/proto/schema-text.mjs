/** How src/framework/proto/field.ts knows each scalar type. */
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
 * The schema as the client loads it. A line is a message with its fields, and a line that begins with "#" opens
 * a package:
 *
 *     #g
 *     CmdItemVO|itemRefId!i|count!i|lock!b|new?b
 *
 * A field is its name, the mark of its label and its type: a letter for a scalar, else a message's name. Its
 * number stands before it unless it follows the last one, its default behind it ("=1") unless it is the type's.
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
