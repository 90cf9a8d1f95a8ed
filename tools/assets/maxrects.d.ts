// Node cannot read the exports of the package's main entry, so we import its module build, which has no types beside it.
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export { MaxRectsPacker } from 'maxrects-packer';
}
