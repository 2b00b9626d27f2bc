import type { ApmCollector } from './ApmCollector';
import type { ApmConfig } from './apmConfig';

/** Hooks into the runtime and records what happens there. */
export abstract class ApmHandler {
  constructor(
    protected readonly collector: ApmCollector,
    protected readonly config: ApmConfig,
  ) {}

  /** Installs the hook; it stays for the run. */
  abstract handle(): void;
}
