import { SourceMap } from 'node:module';

/** By the name of a script what gives its source maps, from the last step of its translation to the first. */
const mapsOf = new Map();

/**
 * Lets stack traces name the lines of a source in place of those of its translation.
 *
 * @param name - the script's `sourceURL`
 * @param lineOffset - the lines that stand before the translation when it runs
 * @param readMaps - called once, when the first error names the script
 */
export function mapLines(name, lineOffset, readMaps) {
  let maps;
  mapsOf.set(name, (line, column) => {
    maps ??= readMaps().map(payload => new SourceMap(payload));
    let place = { originalLine: line - 1 - lineOffset, originalColumn: column - 1 };
    for (const map of maps) place = map.findEntry(place.originalLine, place.originalColumn);
    return place.originalLine === undefined
      ? undefined
      : `${place.originalLine + 1}:${place.originalColumn + 1}`;
  });
}

const { prepareStackTrace } = Error;

Error.prepareStackTrace = (error, frames) => {
  if (!frames.some(frame => mapsOf.has(frame.getScriptNameOrSourceURL()))) {
    if (prepareStackTrace) return prepareStackTrace(error, frames);
  }
  return [String(error), ...frames.map(describe)].join('\n    at ');
};

function describe(frame) {
  const name = frame.getScriptNameOrSourceURL();
  const [line, column] = [frame.getLineNumber(), frame.getColumnNumber()];
  const place = mapsOf.get(name)?.(line, column);
  return place ? String(frame).replace(`${name}:${line}:${column}`, `${name}:${place}`) : String(frame);
}
