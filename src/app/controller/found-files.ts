/**
 * Merges the exports of files that `import.meta.glob` found. Throws an error with both file names if two of them export
 * the same name.
 */
export function mergeExports<Value>(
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

/** Throws an error if one of these files lacks the export that its name promises. */
export function requireExports<Content>(
  files: Readonly<Record<string, Content>>,
): Readonly<Record<string, Content>> {
  const empty = Object.keys(files).find(file => !files[file]);
  if (empty) throw new Error(`${empty} is found by its name, but lacks what such files export`);
  return files;
}
