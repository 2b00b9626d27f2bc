import { boolean, entity, type Fields, int64, type Requests, text } from '../../net/records';
import { ReqRefreshActivity, RespRefreshActivity } from './refresh.records';

/** An activity with its time: what all of them begin with. Their own fields are numbered from 7. */
export function activity(fields: Fields = {}, requests: Requests = {}) {
  return entity(
    {
      /** It is refreshed by itself, when its time comes. */
      standalone: boolean,
      openAt: int64,
      closeAt: int64,
      /** When the server has last refreshed it. */
      lastRefreshAt: int64,
      /** The rows of its configuration, and its key in `GDPlayerActivity`. */
      configKey: text,
      /** It wants to be refreshed once more after its end. */
      needRefresh: boolean,
      ...fields,
    },
    { requests: { RefreshActivity: [ReqRefreshActivity, RespRefreshActivity], ...requests } },
  );
}

/** An activity with a sign-in, tasks, gift packs and a market, found by the keys of their rows: a `ServerActivity`. */
export function serverActivity() {
  return activity({ signInKey: text, tasksKey: text, shopsKey: text, blackMallKey: text });
}
