import { AttributeItemData } from '../../../app/AttributeItemData';
import { Button, Label, Node, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMPetBattleLocation, EMPetBattlePos, type GDPetData } from '../../../generated/records';
import { EMPropertyType } from '../../../items/enums';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { QualificationsComposeTab } from '../QualificationsComposeTab';
import { PetPortrait } from './PetPortrait';

/** In the order of `getPetInheritById`. */
const INHERITED = [EMPropertyType.Speed, EMPropertyType.Hp, EMPropertyType.Atk, EMPropertyType.Def];

/** One of the player's pets: what it is, what it can do, and whether it is locked. */
export class UIPetInfoPanel extends Panel.with({
  portrait: PetPortrait,
  labPetLevel: Label,
  labProess: Label,
  slider: ProgressBar,
  btnAptitudes: Button,
  objSkills: Node,
  list: UIItemsEx,
  helpList: UIItemsEx,
  attList: UIItemsEx,
  /** Tells what the brackets in the list mean. */
  objInherited: Node,
  zizhilist: UIItemsEx,
  btnLock: Button,
  /** "on": it can be used up. */
  lockContent: ContentSwitch,
  btnPos: Button,
  /** "pos1": the player chooses the row, "pos2": its kind has one. */
  posBaseContent: ContentSwitch,
  /** "on": the front row. */
  posContent: ContentSwitch,
  pos2Content: ContentSwitch,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  petData!: GDPetData;
  /** Client slot id. */
  solt = -1;

  override onShow(game: GameApplication, { data, solt }: { data: GDPetData; solt: number }) {
    this.petData = data;
    this.solt = solt;
    const { petManager } = game;
    const { id, templateId, level, quality } = data;
    // Whoever stands there next is another one.
    this.closeOnChange(() => petManager.getPetDataBySlot(solt)?.id === id);
    this.portrait.setData(game, templateId, quality);
    const skills = petManager.getSkillList(templateId, level);
    const helpSkills = petManager.getHelpSkillList(templateId, level);
    this.list.setData(game, skills);
    this.helpList.setData(game, helpSkills);
    // One that is only food never learns any, and is good at nothing.
    this.btnAptitudes.node.active = this.objSkills.active = [skills, helpSkills].some((places) =>
      places?.some(({ groupId }) => groupId),
    );
    this.watchGrowth();
    this.scope.follow(
      () => data.locked,
      (isLocked) => this.lockContent.setName(isLocked ? 'off' : 'on'),
    );
    this.watchRow();
  }

  private watchGrowth() {
    const { game, petData, scope } = this;
    const { petManager, staticConfig } = game;
    scope.bind(this.labPetLevel, 'string', () => petManager.getLevelText(petData.level));
    scope.follow(
      () => [petData.curExp, staticConfig.getPetLevelConfigById(petData.level)?.upExp ?? petData.curExp] as const,
      ([exp, total]) => {
        // At the top there is nothing more to gain.
        this.labProess.string = total ? `${exp}/${total}` : '';
        this.slider.progress = total ? exp / total : 1;
      },
    );
    scope.follow(
      () => this.baseAttributes,
      (rows) => {
        this.attList.setDataNoDestoryItems(game, rows);
        this.objInherited.active = rows.some(({ inherit }) => inherit);
      },
    );
    scope.follow(
      () => petManager.getPetQualificationsById(petData.templateId, petData.level),
      (rows) => this.zizhilist.setDataNoDestoryItems(game, rows),
    );
  }

  private get baseAttributes() {
    const { templateId, level } = this.petData;
    const { petManager } = this.game;
    const parts = petManager.getPetInheritById(templateId) ?? [];
    return [...petManager.getPetSkillValue(templateId, level).values()]
      .filter(({ value }) => value !== 0)
      .sort((a, b) => a.type - b.type)
      .map(({ type, value }) => {
        const part = parts[INHERITED.indexOf(type)];
        return { target: new AttributeItemData(type, value), inherit: part ? `${Math.round(part * 100)}%` : 0 };
      });
  }

  // ---- The row in battles

  private get kind() {
    return this.game.staticConfig.getPetConfigById(this.petData.templateId);
  }

  private get battlePos(): EMPetBattlePos | undefined {
    return this.petData.battlePos || this.kind?.battlePos;
  }

  private watchRow() {
    const canChoose = this.kind?.battleLocation === EMPetBattleLocation.BalancedType;
    this.btnPos.node.active = canChoose;
    this.posBaseContent.setName(canChoose ? 'pos1' : 'pos2');
    this.pos2Content.setName(this.kind?.battlePos === EMPetBattlePos.Front ? 'front' : 'rear');
    this.scope.follow(
      () => this.battlePos === EMPetBattlePos.Front,
      (isFront) => this.posContent.setName(isFront ? 'on' : 'off'),
    );
  }

  async onBtnPosClick() {
    const { game, battlePos, solt } = this;
    if (!battlePos) return;
    const next = battlePos === EMPetBattlePos.Front ? EMPetBattlePos.Back : EMPetBattlePos.Front;
    await game.petManager.reqPetBattlePos(solt, next);
    game.guiTipsManager.showTips('UIPetInfoPanel_ts_qhcg');
  }

  // ---- Other buttons

  async onBtnLockClick() {
    const { game, petData, solt } = this;
    const { petManager } = game;
    const wasLocked = petData.locked;
    await (wasLocked ? petManager.reqPetUnLock(solt) : petManager.reqPetLock(solt));
    game.guiTipsManager.showTips(wasLocked ? 'UIPetInfoPanel_ts_cwyjs' : 'UIPetInfoPanel_ts_cwysd');
  }

  onBtnInfoClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIPetAttribute', this.petData);
  }

  onClilkQualification() {
    const { templateId: id, level: lv } = this.petData;
    this.game.guiManager.pushPanelFrom(this, 'UIPetQualifications', { tab: QualificationsComposeTab.speed, id, lv });
  }
}
