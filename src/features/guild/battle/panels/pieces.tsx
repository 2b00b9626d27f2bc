import { type BoxProps, Row, Stack } from '../../../../ui/kit';

/** Width inside a dialog. */
export const INSIDE = 626;

/** A row on a slab of the canyon's stone. */
export const Slab = (props: BoxProps) => <Row image="gvg_slab" width={INSIDE} padding={16} gap={16} {...props} />;

/** The top of a dialog: the canyon, with what the dialog is about between its walls. */
export const Ridge = (props: BoxProps) => <Stack image="gvg_ridge" width={INSIDE} height={150} {...props} />;
