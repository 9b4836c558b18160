import { SourceMap } from 'node:module';

/** Functions that map a compiled position to the source, by script name. */
const mapsOf = new Map();

/**
 * Makes stack traces show the source lines of a compiled script.
 *
 * @param name - the script's `sourceURL`
 * @param lineOffset - number of lines before the compiled code when it runs
 * @param readMaps - returns the source maps, last compile step first. Called once, when the first error names the
 * script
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
