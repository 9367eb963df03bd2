// The ladder of rounds beside the boxes, and the tray for what has been won.
import {
    at, down, edge, faceOf, faint, gleam, line, material, materials, path, picture, rect, solid, star,
} from '../../../../art/drawing/screens.mjs';
import { crown } from '../../../../art/drawing/treasure.mjs';

const { blue, gold, green, yellow } = materials;
const crimson = material('#ff9a8a', '#d8303c', '#96142c', '#4a0618');
const faded = material('#c3b6d8', '#8f7fb2', '#6a5a90', '#3a2c5c');

const sign = (tone, extra = '') =>
    rect(4, 9, 142, 42, 15, tone.outline) + rect(4, 4, 142, 42, 15, faceOf(tone), edge(tone.outline, 3)) +
        rect(11, 9, 128, 14, 7, '#fff', faint(0.32)) + extra;
const littleStar = (x, y, size) => at(x, y, path(star(5, size, size / 2, 2), '#fff6c8', edge('#9a5a08', 2)));

export const steps = {
    blue: sign(blue),
    yellow: sign(yellow, littleStar(22, 25, 9) + littleStar(128, 25, 9)),
    green: rect(1, 1, 148, 52, 18, '#fff') + sign(green, path('M14 14 26 25 14 36z', '#fff', edge(green.outline, 2)) +
        path('M136 14 124 25 136 36z', '#fff', edge(green.outline, 2))),
    achieve: sign(faded, line('M116 26l6 7 12-14', '#2f7a1c', 9) + line('M116 26l6 7 12-14', '#b6f26a', 5)),
};

// The tag of a round that holds more than others.
export const special =
    path(star(12, 28, 22, 3), gold.outline, 'transform="translate(30 33)"') +
        at(30, 30, path(star(12, 27, 21, 3), '#ff4f7a', edge('#8a0f3a', 2.6)) + path(star(5, 14, 7, 2), '#fff6c8', edge('#b8720c', 1.6)));

const top = tone =>
    solid('M14 34Q14 26 24 26H166Q176 26 176 34L182 80Q182 88 172 88H18Q8 88 8 80z', tone, 3.4) + gleam('M26 34H110', 4, 0.45) +
        at(95, 24, crown, 0.74) +
    line('M20 80H170', '#ffe27a', 3, 'stroke-dasharray="1 9"');
export const summit = { normal: top(crimson), green: top(green) };

// Dark glass in a golden frame.
const glass = (size, colours, radius) =>
    rect(3, 3, size - 6, size - 6, radius, down(colours), edge(gold.outline, 5)) +
        rect(3, 3, size - 6, size - 6, radius, 'none', edge(gold.base, 2.4));
export const board = picture(60, 60, glass(60, '#2a0f3cd8, #1c0a2cd8', 20), { density: 1, slice: '26,26,26,26' });
export const tray = picture(90, 90, glass(90, '#2a0f3cc0, #3c1a50d0', 26), { density: 1, slice: '34,34,34,34' });
