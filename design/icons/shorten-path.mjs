/** What the numbers of each command are: coordinates, flags of one digit (`f`), or plain numbers (`n`). */
const parts = { m: 'xy', l: 'xy', t: 'xy', h: 'x', v: 'y', c: 'xyxyxy', s: 'xyxy', q: 'xyxy', a: 'nnnffxy' };

/**
 * Writes an SVG path with whole coordinates, half as long. A point is rounded where it lies on the whole
 * drawing, so the errors of relative coordinates do not add up.
 */
export function shortenPath(path) {
  const start = { x: 0, y: 0 };
  const pen = { x: 0, y: 0 };
  let shortened = '';
  for (const [, command, text] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    shortened += command;
    const letter = command.toLowerCase();
    if (letter === 'z') {
      Object.assign(pen, start);
      continue;
    }
    const relative = command === letter;
    const numbers = readNumbers(text, parts[letter]);
    while (numbers.length) {
      const end = { ...pen };
      const written = numbers.splice(0, parts[letter].length).map((number, index) => {
        const part = parts[letter][index];
        if (!(part in end)) return Number(number.toFixed(1));
        end[part] = relative ? pen[part] + number : number;
        return Math.round(end[part]) - (relative ? Math.round(pen[part]) : 0);
      });
      shortened = append(shortened, written);
      Object.assign(pen, end);
      if (letter === 'm') Object.assign(start, end);
    }
  }
  return shortened;
}

/** Flags may stand together with the number after them, as in `a5 5 0 013 4`. */
function readNumbers(text, kinds) {
  const patterns = { f: /[\s,]*([01])/y, other: /[\s,]*(-?(?:\d+\.?\d*|\.\d+))/y };
  const numbers = [];
  for (let at = 0; ; ) {
    const pattern = patterns[kinds[numbers.length % kinds.length]] ?? patterns.other;
    pattern.lastIndex = at;
    const found = pattern.exec(text);
    if (!found) return numbers;
    numbers.push(Number(found[1]));
    at = pattern.lastIndex;
  }
}

/** Adds numbers with no more between them than a reader needs. */
function append(text, numbers) {
  for (const number of numbers) text += /\d$/.test(text) && number >= 0 ? ` ${number}` : number;
  return text;
}
