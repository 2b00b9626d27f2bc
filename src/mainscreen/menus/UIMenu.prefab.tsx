import { Box, type Children, Column, Image, Outlined, prefab, SafeArea, Screen, Stack, TileButton } from '../../ui/kit';

const Place = ({ name, children }: { name?: string; children?: Children }) => (
  <Stack name={name} width={116} height={122}>
    <Box name="btnBoxArr" width={104} height={116} align="center">
      {children}
    </Box>
  </Stack>
);

export default prefab(
  'prefabs/panels/UIMenu',
  <Screen view="UIMenu">
    <SafeArea>
      <Box right={8} top={120} width={148} height={880} belowMenu={8}>
        <Column name="anchor" image="ui_dialog" width={148} padding={[16, 16]} live x={0} top={0} anchor={[0.5, 1]}>
          <Place>
            <TileButton name="btn_mail" icon="fn_mail" text="UIMenu_mail" dot="redMail" onClick="onBtnMailClick" />
          </Place>
          <Place>
            <TileButton name="btn_affiche" icon="fn_notices" text="UIMenu_notices" onClick="onBtnAfficheClick" />
          </Place>
          <Place>
            <TileButton
              name="btn_convertibility"
              icon="fn_giftCode"
              text="UIMenu_giftCode"
              onClick="onBtnConvertibilityClick"
            />
          </Place>
          <Place>
            <TileButton
              name="btn_activityGallery"
              icon="fn_gallery"
              text="UIMenu_gallery"
              onClick="onBtnActivityGalleryClick"
            />
          </Place>
          <Place>
            <TileButton name="btn_service" icon="fn_service" text="UIMenu_service" onClick="onBtnServiceClick" />
          </Place>
          <Place>
            <TileButton
              name="btn_Ancher"
              icon="fn_party"
              text="UIMenu_anchor"
              dot="redAnchor"
              onClick="onBtnAncherClick"
            />
          </Place>
          <Place name="node_game_circle">
            <Column name="game_circle" width={104}>
              <Image image="ui_btn_tile" size={92}>
                <Image image="fn_club" size={64} />
              </Image>
              <Outlined text="UIMenu_gameClub" size={24} margin={[-14, -8, 0, -8]} />
            </Column>
          </Place>
        </Column>
      </Box>
    </SafeArea>
  </Screen>,
);
