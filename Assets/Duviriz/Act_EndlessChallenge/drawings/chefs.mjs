// The show's chefs: the cook in a star's jacket, and her colleague for China.
import { arm, cook, hairColours, hairstyles, hands, left, moods, neckerchief, toque } from '../../../../art/drawing/cook.mjs';
import {
    at, ballOf, disc, down, edge, faint, gleam, line, material, materials, mirrored, oval, path, placed, rect, rod, solid, star,
} from '../../../../art/drawing/screens.mjs';

const { gold, red, steel } = materials;
export const magenta = material('#ff9ade', '#e83aa8', '#a81a80', '#5c0a4c');
export const night = material('#b070e8', '#7a2cb8', '#4c1680', '#26083f');
const satin = material('#fff6ff', '#ffe4f8', '#e0b0dc', '#7a3a7c');

export const starOn = (x, y, size, turn = 0) => at(x, y, at(0, 3, path(star(5, 20, 10, 3), gold.dark, edge(gold.outline, 2.4))) + path(star(5, 20, 10, 3), down(`${gold.light}, ${gold.base} .6, ${gold.dark}`), edge(gold.outline, 2.2)) + gleam('M-8-5l6-8', 2.6, 0.9), size, turn);

const jacket = (cloth, trim) =>
    solid('M-24 60C-50 64-50 84-46 172h92C50 84 50 64 24 60z', cloth, 2.6) +
    solid('M-2 62 34 62 36 76 8 104V172H-8V104z', trim, 2.2) + line('M-8 104V172M8 104V172', gold.base, 2.4) +
    placed(disc(0, 0, 4.4, ballOf(gold), edge(gold.outline, 1.6)), [[-20, 112], [20, 112], [-20, 130], [20, 130], [-20, 148], [20, 148]]) +
    rect(-47, 158, 94, 10, 3, trim.base, edge(trim.outline, 2)) + starOn(-30, 92, 0.42);

const starToque = toque + starOn(0, -68, 0.78);

export const microphone =
    rod('M0 34V-4', '#3a2a5a', '#1c0c34', 9) + disc(0, -16, 15, ballOf(steel), edge(steel.outline, 2.4)) + line('M-13-20h26M-14-13h28M-6-29v26M6-29v26', steel.outline, 1.2, faint(0.5)) + rect(-10, -4, 20, 7, 3, gold.base, edge(gold.outline, 1.8));

export const panWithFlame =
    path('M-36-8C-44-40-16-44-22-74 0-66 2-50 8-42 12-54 22-56 20-68 44-46 46-24 34-8z', down('#ffd23f, #ff7a2e'), edge('#c8400c', 2.4)) + path('M-18-8C-22-26-6-30-6-46 12-34 22-22 14-8z', '#fff3a0') +
    rod('M40-2 96-18', '#4a2a3a', '#24101c', 9) + path('M-48-10H46L38 10Q36 16 28 16H-30Q-38 16-40 10z', down('#8a90a8, #3c4058'), edge('#1c1e30', 2.6)) + oval(-1, -10, 47, 7, '#5a6078', edge('#1c1e30', 2.2)) + gleam('M-34 0l5 9', 4, 0.6);

const whisk = rod('M0 26V-8', materials.wood.base, materials.wood.outline, 7) + line('M0-8C-22-30-16-62 0-64 16-62 22-30 0-8M0-8C-9-30-8-58 0-64 8-58 9-30 0-8', steel.outline, 4.6) + line('M0-8C-22-30-16-62 0-64 16-62 22-30 0-8M0-8C-9-30-8-58 0-64 8-58 9-30 0-8', '#fff', 2.2);

export const overseasChef = cook({
    hat: starToque, clothes: jacket(satin, magenta) + neckerchief(magenta), mood: moods.winking, lean: 3,
    behind: left(arm([82, 120], [62, 142], hands.fist, '', satin, magenta)) + arm([84, 124], [108, 66], hands.fist, at(0, -8, whisk), satin, magenta),
});

const ornaments = mirrored(disc(68, -38, 7, ballOf(gold), edge(gold.outline, 1.8)) + line('M70-22v16', red.base, 4) + disc(70, -4, 3.6, gold.base, edge(gold.outline, 1.4)));
export const chinaChef = cook({
    hat: at(0, 0, starToque, '0.94 1') + ornaments, clothes: jacket(red, gold) + neckerchief(gold), mood: moods.glad, lean: -3, hair: hairColours.black, style: hairstyles.buns,
    behind: left(at(116, 20, at(0, 0, panWithFlame, '-0.62 0.62')) + arm([86, 126], [112, 70], hands.open, '', red, gold)) + arm([82, 122], [104, 70], hands.open, '', red, gold),
});

// Before the camera, with her microphone.
export const hostess = cook({
    hat: starToque, clothes: jacket(satin, magenta) + neckerchief(magenta), mood: moods.joyful, lean: 3,
    behind: left(arm([84, 122], [106, 70], hands.open, '', satin, magenta)) + arm([90, 128], [110, 84], hands.fist, at(0, -14, microphone), satin, magenta),
});
