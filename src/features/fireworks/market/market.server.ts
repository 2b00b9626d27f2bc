import { addressOf, type Player, serve } from '../../../../server';
import { GDFireworksAct, GDFireworksOrder } from '../../../generated/records';

export default [
  serve(GDFireworksAct, {
    FireworksMarketMyEntrust(player, _request, response) {
      response.myList = new Map(entrustsOf(player).map((order, index) => [index, addressOf(order)]));
    },
  }),
];

/** The player's own orders that he hasn't ended. */
function entrustsOf(player: Player) {
  const { myOrders } = player.get(GDFireworksAct);
  return [...myOrders.keys()].map((id) => player.server.world.find(GDFireworksOrder, id)!);
}
