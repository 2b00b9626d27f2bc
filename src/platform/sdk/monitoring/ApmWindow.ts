interface Connection {
  type?: string;
  effectiveType?: string;
}

/** What the runtime tells of the device. */
export class ApmWindow {
  /** By the browser's name for itself: system, brand and model. */
  static getSysInfo(agent = globalThis.navigator?.userAgent ?? '') {
    if (!agent) return {};
    const isIos = /\(i[^;]+;( U;)? CPU.+Mac OS X/.test(agent);
    const words = agent.replace(/\([^)]*\)/g, '').split(/\s+/);
    const tokens: Record<string, string | undefined> = Object.fromEntries(words.map((word) => word.split('/')));
    const parts = (/\(([^)]*)\)/.exec(agent)?.[1] ?? '').replace(/;\s+/g, ';').split(';');
    const [brand, model] = parts[2]?.split(' ') ?? [];
    const device = isIos
      ? { platform: parts[0], system: parts[1]?.replace(' like Mac OS X', '').replace('CPU ', ''), brand: parts[0] }
      : { platform: parts[1], system: parts[1], brand, model: model?.replace('Build/', '') };
    return {
      ...device,
      version: tokens.Version,
      sdk: tokens.SDKVersion,
      netType: tokens.NetType ?? '',
    };
  }

  /** Empty when the device doesn't tell. */
  static getConnectionType(): string {
    const { connection } = (globalThis.navigator ?? {}) as { connection?: Connection };
    return connection?.type || connection?.effectiveType || '';
  }
}
