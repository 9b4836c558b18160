import type { TableRules } from '#app/ref/table-rules';

type Rule = NonNullable<TableRules[keyof TableRules]>;

/**
 * Puts together what several files say about the same tables. Each names the columns that it adds; what tells the rows
 * apart is said once.
 */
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
