/**
 * Gives the packer's `.mjs` file the package's own type for `MaxRectsPacker`.
 */
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export { MaxRectsPacker } from 'maxrects-packer';
}
