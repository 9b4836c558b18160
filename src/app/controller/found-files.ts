/**
 * Joins what several files give under names, as found by `import.meta.glob`. Two files that claim the same name would
 * hide each other: that fails at once, with the names of both. A file may have nothing of the kind.
 */
export function joinFound<Value>(
  files: Readonly<Record<string, Readonly<Record<string, Value>> | undefined>>,
): Record<string, Value> {
  const owners = new Map<string, string>();
  const joined: Record<string, Value> = {};
  for (const [file, content] of Object.entries(files)) {
    for (const [name, value] of Object.entries(content ?? {})) {
      const owner = owners.get(name);
      if (owner) throw new Error(`${name} stands in two files: ${owner} and ${file}`);
      owners.set(name, file);
      joined[name] = value;
    }
  }
  return joined;
}
