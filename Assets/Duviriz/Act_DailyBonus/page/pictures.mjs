// Breakfast in morning light: Palette.dark="#8a3a1c" .main="#ff9d4a" .light="#fff0c0" .accent="#ffd257"
import { arm, bothHands, cook, moods } from '../../../../art/drawing/cook.mjs';
import { cloudBank, headerScenery, hills } from '../../../../art/drawing/festive.mjs';
import { art } from '../../../../art/drawing/offers.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import {
    at, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, materials, mirrored, oval, path, picture, polar, radial, rect, rod, shade, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { cloche, croissant, cup, egg, juice, pancakes, steam, toast, tray, vase } from '../drawings/breakfast.mjs';

const { blue, pine, red, steel, teal } = materials;

// ---- the morning

const sun = radius =>
    disc(0, 0, radius * 2.6, radial('#fff6c0b0 .3, #ffe27a50 .6, #ffd25700')) +
    times(16, index => line(`M${polar(radius * 1.16, index * 22.5).join(' ')}L${polar(radius * (index % 2 ? 1.36 : 1.5), index * 22.5).join(' ')}`, '#fff3a6', radius * 0.13)) +
    disc(0, 0, radius, radial('#fffbe0, #ffe27a .6, #ffc23a', 0.42, 0.36, 0.72), edge('#fff6d0', radius * 0.06));

const cottage = roof => path('M-16 0v-18h32V0z', '#fff4e0') + path('M-21-16 0-34 21-16z', roof) + rect(-4, -11, 8, 11, 2, '#b8622c');
const trees = colour => each([[-14, 13], [0, 17], [14, 12]], ([x, radius]) => disc(x, -radius, radius, colour));

const country = (width, base) =>
    hills(width, base - 42, base + 20, '#ffc07a', { seed: 4, step: 190, height: 22 }) + hills(width, base - 22, base + 20, '#b8d46a', { seed: 11, step: 230, height: 14 }) + hills(width, base - 4, base + 20, '#82bc54', { seed: 7, step: 260, height: 7 });

const morning =
    rect(0, 0, 1600, 272, 0, down('#ff9a4ac0, #ffc878e0 .5, #fff0b0')) + at(1290, 168, sun(62)) +
    at(520, 74, cloudBank(), 0.8) + at(1080, 60, cloudBank(), 0.62) + at(1450, 120, cloudBank(), 0.9) + at(160, 120, cloudBank(), 0.7) +
    country(1600, 236) +
    at(640, 214, cottage('#e8603c'), 0.9) + at(700, 216, trees('#5fa048'), 0.7) + at(900, 216, trees('#5fa048'), 0.8) + at(1010, 214, cottage('#5a8fd8'), 0.8) +
    rect(0, 242, 1600, 32, 0, faceOf(pine)) + line('M0 242H1600', pine.outline, 2.5) +
    at(110, 252, croissant, 0.82) + at(214, 252, cup(red), 0.84) + at(214, 196, steam, 0.7) + at(526, 252, egg, 0.8) +
    at(1080, 252, juice, 0.84) + at(1180, 252, toast, 0.8) + at(1320, 252, pancakes, 0.84) + at(1440, 252, vase, 0.9) + at(1512, 252, cup(blue), 0.8);

// ---- a calendar of seven days, whose first row is at 92 above its middle

const [width, height] = [1180, 620];
const ring = x => oval(x, 34, 11, 8, '#8a5a2c') + rod(`M${x} 34C${x - 16} 30 ${x - 16}-2 ${x} 2 ${x + 8} 4 ${x + 8} 12 ${x + 6} 20`, steel.light, steel.outline, 6);
const page = 'M34 18H1146Q1168 18 1168 40V560Q1168 584 1144 584H36Q12 584 12 560V40Q12 18 34 18z';
const skyline = rect(12, 18, 1156, 120, 0, down('#ff9d4a, #ffdc8c')) + at(590, 128, sun(54)) + at(210, 82, cloudBank(), 0.8) + at(980, 76, cloudBank(), 0.74) + at(810, 56, cloudBank(), 0.45) + country(1180, 128) + at(330, 112, cottage('#e8603c'), 0.8) + at(394, 114, trees('#5fa048'), 0.6) + at(900, 112, trees('#5fa048'), 0.7);
const calendar =
    path(page, '#6a2c10', faint(0.35), 'transform="translate(0 12)"') +
    each([12, 6], drop => path(page, '#fff4dc', edge(pine.outline, 3), `transform="translate(0 ${drop})"`)) +
    path(page, down('#fffaf0, #ffeccb')) + group(group(skyline, clip(rect(0, 0, width, 137, 0, '#000'))) + rect(12, 136, 1156, 6, 0, '#d9822c'), clip(path(page, '#000'))) + path(page, 'none', edge(pine.outline, 4)) +
    times(16, index => ring(64 + index * 70)) +
    at(74, 594, cup(teal), 1.05) + at(74, 530, steam, 0.8) + at(186, 600, croissant, 0.78) + at(1116, 596, juice, 0.92) + at(1032, 598, egg, 0.9);

// ---- breakfast in bed

const breakfast =
    at(320, 300, sun(168)) + shade(320, 604, 300, 34) +
    at(320, 576, tray(560, at(176, -92, vase, 1.9) + at(196, -24, juice, 1.7) + at(-206, -26, toast, 1.5) + at(-46, -22, pancakes, 1.72) + at(120, -2, cup(red), 1.5) + at(120, -94, steam, 1.3) + at(-196, 0, croissant, 1.2))) +
    twinkles([[92, 190, 2], [540, 150, 2.2], [300, 96, 1.6]]);

export default {
    backdrop: headerScenery(morning),
    figure: headerFigure(
        cook({ mood: moods.joyful, behind: mirrored(arm([70, 126], [92, 118], '')), before: at(0, 122, tray(196, at(-40, -12, pancakes, 0.58) + at(32, -12, cup(teal), 0.62) + at(70, -12, juice, 0.52))) + bothHands(176, 128) }),
        { width: 320 },
    ),
    art: art(breakfast),
    day_cover: picture(150, 112, at(75, 104, cloche())),
    day_tag: picture(180, 52, rect(3, 6, 174, 44, 22, red.outline) + rect(3, 2, 174, 44, 22, down('#ff9a6a, #f0603a .55, #d8442a'), edge('#8a2a1c', 3)) + rect(12, 7, 156, 13, 6.5, '#fff', faint(0.28))),
    calendar: picture(width, height, calendar, { density: 1.25 }),
};
