import { servePost } from '../../../server';

/** Stands in for the service that checks real names: the last digit of the card decides. 0: it stays silent. */
export default [
  servePost('verification', (body) => {
    const last = JSON.parse(body).idCard.at(-1);
    return last === '0' ? null : { success: last !== '1' };
  }),
];
