import { type BoxProps, Column, type ElementProps, Image, Row, Stack } from './Box';
import type { Children } from './element';
import { Avatar } from './items';
import { Label, Outlined } from './Label';
import { Card } from './marks';

/** A place in a ranking: a medal for the first three, a number for the others. Fill it with `showPlace`. */
export function Place({ sample = 1, ...props }: ElementProps & { sample?: number }) {
  const hasMedal = sample <= 3;
  return (
    <Stack width={80} height={80} {...props}>
      <Image name="spRank" sampleImage={`ph_rank${hasMedal ? sample : 1}`} size={76} hidden={!hasMedal} />
      <Outlined name="labRank" sample={String(sample)} size={36} width={80} align="center" hidden={hasMedal} />
    </Stack>
  );
}

export interface RankRowProps extends BoxProps {
  /** More about the player, below his name; what is hidden leaves no gap. */
  children?: Children;
  /** What the ranking counts. */
  icon?: string;
  sampleScore?: string;
  samplePlace?: number;
}

/**
 * A player in a ranking: place, face (`UIPlayerIcon`, to tap: `UIPlayerIconEx`) with level (`labPlayerLv`), name
 * (`labPlayerName`) and score (`labScore`). The row's class derives from the arena's `RankItem`.
 */
export function RankRow({ children, icon = 'icon_rank', sampleScore = '12800', samplePlace, ...props }: RankRowProps) {
  return (
    <Card height={120} gap={12} {...props}>
      <Place sample={samplePlace} />
      <Avatar
        name="UIPlayerIconEx"
        add={{ UIPlayerIconEx: {} }}
        size={88}
        level="labPlayerLv"
        sampleLevel="Lv.38"
        face="UIPlayerIcon"
      />
      <Column grow align="start">
        <Column gap={4} align="start" live>
          <Label name="labPlayerName" sample="风起长林" size={30} bold width={220} align="left" />
          {children}
        </Column>
      </Column>
      <Row gap={8} width={168}>
        <Image image={icon} size={44} />
        <Label name="labScore" sample={sampleScore} size={30} color="title" bold grow align="left" />
      </Row>
    </Card>
  );
}
