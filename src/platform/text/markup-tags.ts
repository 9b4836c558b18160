/** A tag in a text: `[color=#fff]`, `[/color]`, `<font size=30>`, `<br/>`. */
export interface Tag {
  /** In lower case. */
  name: string;
  closes: boolean;
  /** Value after the name: `[color=…]`. */
  value: string;
  /** Attributes by name, as in `<img src='…' width=40>`. */
  attributes: Record<string, string>;
  /** Position in the text. */
  start: number;
  end: number;
}

const squareTag = /\[(\/?)([a-z]+)(?:=([^\]]*))?\]/;
const angledTag = /<(\/?)([a-z]+)(?:=([^>]*?)|(\s[^>]*?))?\s*\/?>/;
const anyTag = new RegExp(`${squareTag.source}|${angledTag.source}`, 'gi');
const attribute = /([a-z]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/gi;

/** Finds everything that looks like a tag, in square or angle brackets. */
export function* findTags(text: string): Generator<Tag> {
  for (const match of text.matchAll(anyTag)) {
    const [whole, squareEnd, squareName, squareValue, end, name, value, attributes = ''] = match;
    yield {
      name: (squareName ?? name).toLowerCase(),
      closes: !!(squareEnd || end),
      value: squareValue ?? value ?? '',
      attributes: readAttributes(attributes),
      start: match.index,
      end: match.index + whole.length,
    };
  }
}

function readAttributes(text: string): Record<string, string> {
  const found = [...text.matchAll(attribute)];
  return Object.fromEntries(
    found.map(([, name, inDouble, inSingle, bare]) => [name.toLowerCase(), inDouble ?? inSingle ?? bare]),
  );
}
