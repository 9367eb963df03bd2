// The bazaar's own materials: brass and saffron, emerald glaze and pomegranate.
import { at, material, rect } from '../../../../../../art/drawing/index.mjs';

export const brass = material('#ffe9a8', '#eeb448', '#b87a1c', '#74460c');
export const emerald = material('#8ce8bc', '#2fae7c', '#17784f', '#0d4a34');
export const saffron = material('#ffd98a', '#f7a52e', '#cc6f12', '#86420a');
export const pomegranate = material('#ff9c94', '#dc3c4e', '#9c1f38', '#631024');
export const indigo = material('#9cb0f4', '#4c62c8', '#2e3c92', '#1c2560');

// The eight-pointed star of tiles, lamps and trays.
export const khatam = (radius, fill, ...attributes) => {
    const side = radius * 1.3;
    const square = rect(-side / 2, -side / 2, side, side, radius / 12, fill, ...attributes);
    return square + at(0, 0, square, 1, 45);
};
