import { Box, TabPage, type TabPageProps } from '../../ui/kit';

/** What lies on the guild's pages is that wide. */
export const WIDTH = 686;
/** Height of the hall at the top of them. */
export const HALL = 300;

/** What a tab of the guild's home shows: it begins below the hall. */
export const GuildPage = ({ children, ...props }: TabPageProps) => (
  <TabPage {...props}>
    <Box height={HALL} />
    {children}
  </TabPage>
);
