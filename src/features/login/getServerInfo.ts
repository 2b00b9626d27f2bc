import { ENV, SERVERS } from '../../app/settings';
import { PlatformType } from '../../platform/IPlatform';
import { ServerIds } from './ServerIds';

/** Where a deployment is reached. */
export interface ServerEndpoint {
  /** WebSocket address of its login gateway. */
  wsUrl: string;
  cdnUrl: string;
}

/** The deployments that this build knows, by their ids. */
export const serverList = new Map<string, ServerEndpoint>(
  Object.entries(SERVERS).map(([id, wsUrl]) => [id, { wsUrl, cdnUrl: '' }]),
);

/**
 * Hosts and store reviews without a deployment of their own share that of all hosts. In development an id can also be a
 * host, such as 192.168.1.20.
 */
export function getServerInfo(serverId: string, env = ENV): ServerEndpoint | undefined {
  const known = serverList.get(serverId);
  if (known) return known;
  if (env === 'develop' && serverId.split('.').length > 2) return { wsUrl: `ws://${serverId}:8081/ws`, cdnUrl: '' };
  const shared = serverId.startsWith(ServerIds.PROD_PLUS) && serverList.get(ServerIds.PROD_PLUS);
  return shared || serverList.get(ServerIds.DEV);
}

/** The deployment that a host's players belong to; apps under store review have their own. */
export function chooseServer(type: PlatformType, isAudit: boolean, env = ENV): ServerIds {
  switch (type) {
    case PlatformType.IOS:
    case PlatformType.ANDROID_MIX:
    case PlatformType.ANDROID:
      return isAudit ? ServerIds.PROD_PLUS_AUDIT_NATIVE : ServerIds.PROD_PLUS;
    case PlatformType.QQ:
      return isAudit ? ServerIds.PROD_PLUS_QQ_AUDIT : ServerIds.PROD_PLUS_QQ;
    case PlatformType.HW:
      return isAudit ? ServerIds.PROD_PLUS_HW_AUDIT : ServerIds.PROD_PLUS_HW;
    case PlatformType.WECHAT:
    case PlatformType.BYTE:
      return isAudit ? ServerIds.PROD_PLUS_AUDIT : ServerIds.PROD_PLUS;
    case PlatformType.WEB:
      return env === 'develop' ? ServerIds.TEST : ServerIds.PROD;
  }
}
