// The drawing library of the kitchens; see ../README.md.
export * from './pen.mjs';
export { living } from './living.mjs';
export * from './depth.mjs';
export * from './tableware.mjs';
export * from './room.mjs';
