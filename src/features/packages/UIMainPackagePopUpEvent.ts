import type { PlayerScope } from '../../app/PlayerScope';
import { SwitchKeys } from '../../app/SwitchKeys';
import { Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { whenAtRest } from '../../ui/helpers/whenAtRest';

/** Opens what is offered by itself: packages that the server thinks of, and the month card when it has run out. */
export class UIMainPackagePopUpEvent {
  constructor(
    private readonly game: GameApplication,
    scope: PlayerScope,
  ) {
    const { packageManager, packagePopUpManager } = game;
    const offers = new Scope(this);
    scope.onEnd(() => offers.dispose());
    // The player may get his first offers later than himself.
    scope.follow(
      () => packagePopUpManager.offers,
      (entity) => {
        offers.dispose();
        if (entity) offers.listen(entity, 'popup', ({ packageId }) => this.offer(packageId));
      },
    );
    const isCardOver = () => packageManager.isPopUpUIMouthCard();
    scope.follow(isCardOver, (isOver) => isOver && whenAtRest(game, isCardOver, () => this.openMonthCard()));
  }

  private openMonthCard() {
    const { guiManager, packageManager } = this.game;
    packageManager.toSavePopUpUIMouthCardData();
    guiManager.pushPanel('UIPackageCardMounth');
  }

  private offer(packageId: number) {
    const { guiManager, packagePopUpManager, switchManager } = this.game;
    const find = () => {
      const item = packagePopUpManager.getGDPopUpPackageItem(packageId);
      return packagePopUpManager.getPackagePopUpList().find(({ gdPopUpPackageItem }) => gdPopUpPackageItem === item);
    };
    whenAtRest(
      this.game,
      () => find() !== undefined && switchManager.get(SwitchKeys.PackagePopUp),
      () => guiManager.pushPanel('UIPackagePopUp', find()!),
    );
  }
}
