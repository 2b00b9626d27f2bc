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
        if (entity) offers.listen(entity, 'popup', ({ packageId }) => whenAtRest(game, () => this.open(packageId)));
      },
    );
    scope.follow(
      () => packageManager.isPopUpUIMouthCard(),
      (isDue) => isDue && whenAtRest(game, () => this.openMonthCard()),
    );
  }

  /** He may have bought the next one while the offer waited. */
  private openMonthCard() {
    const { guiManager, packageManager } = this.game;
    if (!packageManager.isPopUpUIMouthCard()) return;
    packageManager.toSavePopUpUIMouthCardData();
    guiManager.pushPanel('UIPackageCardMounth');
  }

  /** It may be over, or bought, by the time the player pauses. */
  private open(packageId: number) {
    const { guiManager, packagePopUpManager, switchManager } = this.game;
    const item = packagePopUpManager.getGDPopUpPackageItem(packageId);
    const offer = packagePopUpManager
      .getPackagePopUpList()
      .find(({ gdPopUpPackageItem }) => gdPopUpPackageItem === item);
    if (offer && switchManager.get(SwitchKeys.PackagePopUp)) guiManager.pushPanel('UIPackagePopUp', offer);
  }
}
