/** What the connection uses of the application object. */
export interface ConnectionGame {
  platform: {
    /** The host that the client runs on, such as "WEB" or "IOS". */
    readonly type: string;
    traceLog(event: string, fields: Record<string, string>): void;
  };
  switchManager: { get(key: string): boolean };
  localStorageManager: { saveData(key: string, value: number): void };
  guiManager: { closeConfirmTimeBan(): void };
  /** Connections lost since the last successful handshake; outlives the transports. */
  tesselManager: { _retryNum: number };
  /** Runs on the engine's frames, so it stands still with them. */
  delay(ms: number): Promise<void>;
}
