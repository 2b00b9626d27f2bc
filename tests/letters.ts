import { GDMailBox } from '../src/generated/records';
import type { Game } from './play';

/** What letters of this title bring the player: of each the items, and how many of them. */
export function broughtByLetter({ server }: Game, title: string) {
  const [player] = server.players;
  return server.world
    .all(player.get(GDMailBox).mails.values())
    .filter((letter) => letter.title === title)
    .map(({ attachments }) => [...attachments.values()].map(({ itemTemplateId, count }) => [itemTemplateId, count]));
}
