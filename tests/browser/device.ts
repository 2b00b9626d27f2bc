import type { BrowserContextOptions } from 'playwright-core';

/** A phone that reads Chinese. */
export const PHONE = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  locale: 'zh-CN',
} satisfies BrowserContextOptions;

/** Draws without a graphics card, and leaves the network alone. */
export const FLAGS = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-background-networking'];
