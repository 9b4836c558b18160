import type { TableRules } from '#app/ref/table-rules';

type Rule = NonNullable<TableRules[keyof TableRules]>;

/** Merges the rules of several files for the same tables. Throws if two files define the same column or the row id. */
export function joinRules(files: Readonly<Record<string, TableRules | undefined>>): TableRules {
  const joined: Record<string, Rule> = {};
  const owners = new Map<string, string>();
  const claim = (what: string, file: string): void => {
    const owner = owners.get(what);
    if (owner) throw new Error(`${what} stands in two files: ${owner} and ${file}`);
    owners.set(what, file);
  };
  for (const [file, rules] of Object.entries(files)) {
    for (const [table, rule] of Object.entries(rules ?? {})) {
      if (rule.id) claim(`What tells the rows of ${table} apart`, file);
      for (const column of Object.keys(rule.refersTo ?? {})) {
        claim(`The rule for ${column} of ${table}`, file);
      }
      const before = joined[table];
      joined[table] = { ...before, ...rule, refersTo: { ...before?.refersTo, ...rule.refersTo } };
    }
  }
  return joined;
}
