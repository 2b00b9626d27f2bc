import { getHomeResourceTitle } from '../../app/configTexts';
import type { PlayerScope } from '../../app/PlayerScope';
import { watchNews } from '../../app/watchNews';
import type { GameApplication } from '../../game/GameApplication';
import type { GDPlayerHome } from '../../generated/records';

/** Tells the player what happens to his loads, wherever he is in the game. */
export function tellHomeNews(game: GameApplication, scope: PlayerScope) {
  // His home may arrive after the main screen has opened.
  scope.follow(
    () => game.homeManager.getPlayerHome(),
    (home) => home && follow(game, scope, home),
  );
}

function follow(game: GameApplication, scope: PlayerScope, home: GDPlayerHome) {
  const { homeManager, messagePromptManager, tesselManager } = game;
  scope.listen(home, 'ResourceDrop', (news) => messagePromptManager.onHomeNewResoure(news));
  scope.listen(home, 'ResourceRobbed', (news) => messagePromptManager.onHomeBeiQiang(news));

  // Somebody wants back what the player pulls away from him, or more workers pull against his at home.
  watchNews(
    game,
    scope,
    () => homeManager.getHomeGroupsMap(),
    (fields, before) => {
      for (const [id, { count, data }] of fields) {
        const row = homeManager.getRow(data);
        // Where he helps, the load isn't his, and the owner may be the one whom he helps.
        if (!row || !homeManager.getMyGroup(data)) continue;
        if (count > (before.get(id)?.count ?? 0)) {
          messagePromptManager.onHomeOtherPlayerIsQiang(getHomeResourceTitle(row));
        }
      }
    },
  );

  watchNews(
    game,
    scope,
    () => tesselManager.getEntities(home.finishedResources.values()),
    (won, before) => {
      for (const news of won) if (!before.includes(news)) messagePromptManager.onHomeResoureFinished(news);
    },
  );
}
