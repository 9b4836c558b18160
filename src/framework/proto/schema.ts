import { type Field, parseField } from './field';
import { MessageType } from './message-type';

/**
 * The messages of the protocol, parsed from the compact text that `npm run generate` creates from the files in
 * `proto/`. A message is parsed on first use.
 */
export class Schema {
  /** The schema of the `protobuf` bundle, from when that is loaded. */
  static current: Schema | undefined;

  private readonly lines = new Map<string, string>();
  private readonly packages = new Map<string, string[]>();
  private readonly types = new Map<string, MessageType>();

  constructor(text: string) {
    let names: string[] = [];
    for (const line of text.split('\n')) {
      if (line.startsWith('#')) {
        names = [];
        this.packages.set(line.slice(1), names);
      } else {
        const [name] = line.split('|', 1);
        names.push(name);
        this.lines.set(name, line);
      }
    }
  }

  /** Returns the names of a package's messages. `g` are those of the game servers, `gc` those of the center server. */
  namesOf(packageName: string): readonly string[] {
    return this.packages.get(packageName) ?? [];
  }

  /** Returns the message with this name, or `undefined` if the protocol has none. */
  find(name: string): MessageType | undefined {
    const known = this.types.get(name);
    if (known) return known;
    const line = this.lines.get(name);
    if (line === undefined) return undefined;
    const type = new MessageType(name, readFields(line), inner => this.find(inner)!);
    this.types.set(name, type);
    return type;
  }
}

function readFields(line: string): Field[] {
  const fields: Field[] = [];
  for (const text of line.split('|').slice(1)) {
    fields.push(parseField(text, (fields.at(-1)?.number ?? 0) + 1));
  }
  return fields;
}
