import { joinRules, type RuleFile } from './rules';

const files = import.meta.glob<RuleFile>(['../handlers/*.ts', '!../handlers/*.test.ts'], { eager: true });

export const rules = joinRules(files);
