import type { Row } from '../../../app/data';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { showPicture } from '../../../items/icons/showPicture';
import { claim } from '../../../items/rewards/claim';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { PetPortrait } from '../details/PetPortrait';
import { petTypeOf } from '../mergeRules';
import { PetType } from '../PetType';

/** A pet of the collection: its story, what it can do, what it comes of, and the reward for having found it. */
export class UIPetAtlasDetailSecond extends Panel.with({
  portrait: PetPortrait,
  /** "story", "info", or "use" for one that is used up. */
  stortConS: ContentSwitch,
  labStory: Label,
  list: UIItemsEx,
  skillList: UIItemsEx,
  helpSkillList: UIItemsEx,
  /** What one that is used up is good for. */
  labUse: Label,
  synthesisList: UIItemsEx,
  emptyNode: Node,
  goodsList: UIItemsEx,
  gotAwardBtn: Button,
  /** "award": it waits. */
  btnConS: ContentSwitch,
  redNode: Node,
}) {
  override closesOutside = true;
  data!: Row<'PetAtlas'>;
  /** The page behind the story. */
  private info = 'info';
  private isInfoShown = false;

  override onShow(game: GameApplication, data: Row<'PetAtlas'>) {
    this.data = data;
    const { languageManager, petManager } = game;
    const top = petManager.getPetMaxLevel();
    this.portrait.setData(game, data.id);
    this.portrait.labPetName.string = data.name;
    const item = game.staticConfig.getItemConfigById(data.id);
    if (item) showPicture(game, this.portrait.petIconQuality, `mount_icon_quality_0${item.quality}`);
    const story = `PetAtlas_story_${data.id}`;
    this.labStory.string = languageManager.hasText(story) ? languageManager.getText(story) : data.story;
    this.list.setData(game, petManager.getPetQualificationsById(data.id, 1));
    this.skillList.setData(game, petManager.getSkillList(data.id, top));
    this.helpSkillList.setData(game, petManager.getHelpSkillList(data.id, top));
    const role = petTypeOf(game.staticConfig.getPetConfigById(data.id));
    const { UIPetAtlas_food, UIPetFuse_ts_mystery } = UIText;
    const uses: Partial<Record<PetType, string>> = {
      [PetType.exp]: UIPetAtlas_food,
      [PetType.mysteryPet]: UIPetFuse_ts_mystery,
    };
    const use = uses[role] ?? '';
    this.labUse.string = use;
    if (use) this.info = 'use';
    const fuses = petManager.getPetAttribute(data.id) ?? [];
    this.synthesisList.setData(game, fuses);
    this.emptyNode.active = fuses.length === 0;
    const awards = data.awardType.map((id, index) => ({ id, num: data.awardCount[index] }));
    this.goodsList.setData(game, awards);
    this.stortConS.setName('story');
    this.scope.follow(
      () => petManager.petAtlasRed(data.id),
      (isOpen) => this.showAward(isOpen),
    );
  }

  private showAward(isOpen: boolean) {
    this.gotAwardBtn.interactable = isOpen;
    this.btnConS.setName(isOpen ? 'award' : 'noaward');
    this.redNode.active = isOpen;
  }

  storyTurnBtnClick() {
    this.isInfoShown = !this.isInfoShown;
    this.stortConS.setName(this.isInfoShown ? this.info : 'story');
  }

  async gotAwardClick() {
    const { petManager } = this.game;
    if (!petManager.petAtlasRed(this.data.id)) return;
    await claim(this.game, () => petManager.requestGetAtlasAwards(this.data.id));
  }
}
