// Converts positions on the stage (the 1440 by 720 pixels of a phone, y running down) to those of a level's template.
import { sprite } from './template.mjs';

export const upgradeLevels = [1, 2, 3];
export const stage = { width: 1440, height: 720, centre: [720, 360] };

// Sorting orders; the guests have 30. All that stands on the worktop has the same one, and is sorted by its z.
export const orders = { counter: 50, worktop: 60 };

// A thrown food lands this many pixels above its place, and drops from there.
export const landsAbove = 10;

export const rounded = value => +value.toFixed(4);
export const units = ([x, y]) => `${rounded(x / 100)},${rounded(-y / 100)}`;
export const from = ([originX, originY], [x, y]) => [x - originX, y - originY];

// What stands lower on the stage is nearer. A pixel leaves room for a hundred layers.
export const zAt = y => rounded((1000 - y) / 10);
export const zOfLayer = layer => rounded(-layer / 1000) || undefined;

export const pivotOf = ({ box: [left, top, width, height] }) => `${rounded(-left / width)},${rounded(1 + top / height)}`;

// A sprite on the worktop, with its node at the picture's origin.
export const place = (name, picture, attributes) =>
    sprite(name, picture.address, { pivot: pivotOf(picture), order: orders.worktop, ...attributes });
