// Shared with the apps and with the SDK's builds for other hosts.

/** What happens on the SDK's own bus. */
export enum BusEvent {
  SendToNative = 0,
  ReceiveFromNative = 1,
  Init = 2,
  Login = 3,
}

export enum ApiType {
  Login = 1,
}

export enum ENV {
  Production = 'Prod',
  Test = 'Test',
}

export enum EventType {
  Track = 'track',
}

/** Flags: a trace event can go to both. */
export enum LogType {
  TGA = 1,
  STD = 2,
}

export enum SwitchStatus {
  Closed = 0,
  Opened = 1,
  NotConfigured = 2,
}
