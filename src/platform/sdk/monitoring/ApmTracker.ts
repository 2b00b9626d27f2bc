import type { ApmCollector } from './ApmCollector';
import { ApmErrorHandler } from './ApmErrorHandler';
import { ApmLog, type ApmLogType } from './ApmLog';
import { ApmRequestHandler } from './ApmRequestHandler';
import type { ApmConfig } from './apmConfig';

/** Watches the game for errors and requests, and takes what its code adds. */
export class ApmTracker {
  constructor(
    private readonly collector: ApmCollector,
    private readonly config: ApmConfig,
  ) {}

  /** Starts watching. */
  track() {
    new ApmErrorHandler(this.collector, this.config).handle();
    new ApmRequestHandler(this.collector, this.config).handle();
  }

  /** Makes an entry that still has to be handed over. */
  tracker(type: ApmLogType, extra?: Record<string, unknown>) {
    return new ApmLog(this.collector, type, extra);
  }
}
