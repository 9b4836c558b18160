import { relative } from 'node:path';

/** Maximum number of lines per failure. */
const shownLines = 12;

/**
 * Prints a few lines per failure and the number of tests. For details, run the file by itself: `npm run unit --
 * <file>`.
 */
export default class ShortReporter {
  passed = 0;
  failed = 0;

  onTestCaseResult(test) {
    const { state, errors = [] } = test.result();
    if (state === 'passed') this.passed++;
    if (state === 'failed') this.tell(`${test.module.relativeModuleId} > ${test.fullName}`, errors);
  }

  onTestModuleEnd(module) {
    if (module.errors().length) this.tell(module.relativeModuleId, module.errors());
  }

  onTestRunEnd(_modules, errors) {
    if (errors.length) this.tell('Outside of any test', errors);
    console.log(`tests: ${this.passed} passed, ${this.failed} failed`);
  }

  tell(what, errors) {
    this.failed++;
    console.log(`✗ ${what}`);
    for (const { message, diff, stacks } of errors) {
      const lines = `${message}\n${diff ?? ''}`.split('\n').filter(line => line.trim());
      if (lines.length > shownLines) lines.splice(shownLines, Number.POSITIVE_INFINITY, '…');
      const place = stacks?.[0] && `at ${relative('.', stacks[0].file)}:${stacks[0].line}`;
      for (const line of [...lines, place]) if (line) console.log(`    ${line}`);
    }
  }
}
