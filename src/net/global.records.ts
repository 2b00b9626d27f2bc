import { entity, int64, message, text } from './records';

export const ReqLogin = message({ token: text, version: text });
export const RespLogin = message({ playerAddress: text });

export const ReqPlatformLogin = message({
  /** The platform's operator type. */
  platform: text,
  /** What the platform's login gave, passed through unchanged. */
  platformToken: text,
  /** 0 when nobody invited him. */
  inviterUid: int64,
  /** JSON */
  launchOptions: text,
  signVersion: int64,
  signData: text,
  privateMsgData: text,
  privateMsgDataIv: text,
  privateMsgDataKey: text,
});
export const RespPlatformLogin = message({
  token: text,
  /** When the account registered. */
  regAt: int64,
  /** JSON of the options it was launched with then. */
  regLaunchOptions: text,
});

export const ReqPing = message();
export const RespPing = message();

export const ReqGetRegisterTp = message({ token: text });
/** The kind of client and the operating system on which the account registered. */
export const RespGetRegisterTp = message({ gameTp: text, system: text });

/** A request of the player. */
export const ReqGetServerTime = message();
export const RespGetServerTime = message({ st: int64 });

/** What the client asks before it has a player. */
export const GDGlobal = entity(
  {},
  {
    requests: {
      Login: [ReqLogin, RespLogin],
      PlatformLogin: [ReqPlatformLogin, RespPlatformLogin],
      Ping: [ReqPing, RespPing],
      GetRegisterTp: [ReqGetRegisterTp, RespGetRegisterTp],
    },
  },
);
