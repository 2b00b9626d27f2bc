import { art, card } from '../../../tools/art';

/** The pages of the server list: usual, and chosen. */
export default art({
  server_btn_1: card(72, 22, { edge: '#cfae7c', top: '#f0dfbd', bottom: '#e4cfa4' }),
  server_btn_2: card(72, 22, { edge: '#b8690f', top: '#ffdf7d', bottom: '#ffc23b', thick: 3 }),
});
