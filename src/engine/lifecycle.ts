import type { Component } from './Component';
import { guarded } from './report';

/** Wakes components whose nodes have joined the active tree: all load first, then they are enabled. */
export function activate(components: Component[]) {
  const ordered = inOrder(components);
  for (const component of ordered) guarded(() => component.wake());
  for (const component of ordered) guarded(() => component.follow());
}

export function deactivate(components: Component[]) {
  for (const component of inOrder(components)) guarded(() => component.follow());
}

function inOrder(components: Component[]) {
  if (components.length < 2) return components;
  return [...components].sort((a, b) => a.executionOrder - b.executionOrder);
}
