/**
 * Joins what several files give under names, as found by `import.meta.glob`. Two files that claim the same name would
 * hide each other: that fails at once, with the names of both.
 */
export function joinFound<Value>(
  files: Readonly<Record<string, Readonly<Record<string, Value>>>>,
): Record<string, Value> {
  const owners = new Map<string, string>();
  const joined: Record<string, Value> = {};
  for (const [file, content] of Object.entries(files)) {
    for (const [name, value] of Object.entries(content)) {
      const owner = owners.get(name);
      if (owner) throw new Error(`${name} stands in two files: ${owner} and ${file}`);
      owners.set(name, file);
      joined[name] = value;
    }
  }
  return joined;
}

/** For files that all have to export what their name promises. Otherwise it fails with the name of the one that doesn't. */
export function allFound<Content>(
  files: Readonly<Record<string, Content>>,
): Readonly<Record<string, Content>> {
  const empty = Object.keys(files).find(file => !files[file]);
  if (empty) throw new Error(`${empty} is found by its name, but lacks what such files export`);
  return files;
}
