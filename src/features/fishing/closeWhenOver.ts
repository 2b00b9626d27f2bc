import type { Panel } from '../../ui/Panel';
import type { UIFishBaseData } from './UIFishBaseData';

/** Closes a panel as soon as nobody can fish this way any more: the match is over. */
export function closeWhenOver(panel: Panel, mode: UIFishBaseData, close = () => panel.onBtnClosedClick()) {
  panel.scope.follow(
    () => mode.isOver,
    (isOver) => isOver && close(),
  );
}
