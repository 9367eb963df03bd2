// Breakfast in morning light: Palette.dark="#8a3a1c" .main="#ff9d4a" .light="#fff0c0" .accent="#ffd257"
import { arm, bothHands, cook, moods } from '../../../../art/drawing/cook.mjs';
import { cloudBank, hills } from '../../../../art/drawing/festive.mjs';
import {
    at, clip, disc, down, each, edge, faint, group, line, materials, mirrored, oval, path, picture, polar, radial, rect, rimmed,
    rod, shade, times,
} from '../../../../art/drawing/screens.mjs';
import { croissant, cup, egg, juice, pancakes, steam, tray } from '../drawings/breakfast.mjs';

const { pine, red, steel, teal } = materials;

// ---- the morning

const sun = radius =>
    disc(0, 0, radius * 2.6, radial('#fff6c0b0 .3, #ffe27a50 .6, #ffd25700')) +
    times(16, index => line(`M${polar(radius * 1.16, index * 22.5).join(' ')}L${polar(radius * (index % 2 ? 1.36 : 1.5), index * 22.5).join(' ')}`, '#fff3a6', radius * 0.13)) +
    disc(0, 0, radius, radial('#fffbe0, #ffe27a .6, #ffc23a', 0.42, 0.36, 0.72), edge('#fff6d0', radius * 0.06));

const cottage = roof => path('M-16 0v-18h32V0z', '#fff4e0') + path('M-21-16 0-34 21-16z', roof) + rect(-4, -11, 8, 11, 2, '#b8622c');
const trees = colour => each([[-14, 13], [0, 17], [14, 12]], ([x, radius]) => disc(x, -radius, radius, colour));

const country = (width, base) =>
    hills(width, base - 42, base + 20, '#ffc07a', { seed: 4, step: 190, height: 22 }) +
    hills(width, base - 22, base + 20, '#b8d46a', { seed: 11, step: 230, height: 14 }) +
    hills(width, base - 4, base + 20, '#82bc54', { seed: 7, step: 260, height: 7 });

// ---- a calendar of seven days, whose first row is at 92 above its middle

const [width, height] = [1180, 620];
const ring = x => oval(x, 34, 11, 8, '#8a5a2c') + rod(`M${x} 34C${x - 16} 30 ${x - 16}-2 ${x} 2 ${x + 8} 4 ${x + 8} 12 ${x + 6} 20`, steel.light, steel.outline, 6);
const page = 'M34 18H1146Q1168 18 1168 40V560Q1168 584 1144 584H36Q12 584 12 560V40Q12 18 34 18z';
const skyline = rect(12, 18, 1156, 120, 0, down('#ff9d4a, #ffdc8c')) + at(590, 128, sun(54)) + at(210, 82, cloudBank(), 0.8) + at(980, 76, cloudBank(), 0.74) +
    at(810, 56, cloudBank(), 0.45) + country(1180, 128) + at(330, 112, cottage('#e8603c'), 0.8) + at(394, 114, trees('#5fa048'), 0.6) +
    at(900, 112, trees('#5fa048'), 0.7);
const calendar =
    path(page, '#6a2c10', faint(0.35), 'transform="translate(0 12)"') +
    each([12, 6], drop => path(page, '#fff4dc', edge(pine.outline, 3), `transform="translate(0 ${drop})"`)) +
    path(page, down('#fffaf0, #ffeccb')) +
    group(group(skyline, clip(rect(0, 0, width, 137, 0, '#000'))) + rect(12, 136, 1156, 6, 0, '#d9822c'), clip(path(page, '#000'))) +
    path(page, 'none', edge(pine.outline, 4)) +
    times(16, index => ring(64 + index * 70)) +
    at(74, 594, cup(teal), 1.05) + at(74, 530, steam, 0.8) + at(186, 600, croissant, 0.78) + at(276, 600, egg, 0.84);

const breakfast = tray(196, at(-40, -12, pancakes, 0.58) + at(32, -12, cup(teal), 0.62) + at(70, -12, juice, 0.52));
const cookWithTray = cook({ mood: moods.joyful, behind: mirrored(arm([70, 126], [92, 118], '')), before: at(0, 124, breakfast) + bothHands(176, 130) });

export default {
    // She brings breakfast, and stands at the calendar's side.
    host: picture(280, 420, at(140, 172, shade(0, 220, 74) + rimmed(cookWithTray, '#fff', 3), 1.06), { density: 1.5 }),
    day_tag: picture(180, 52, rect(3, 6, 174, 44, 22, red.outline) + rect(3, 2, 174, 44, 22, down('#ff9a6a, #f0603a .55, #d8442a'), edge('#8a2a1c', 3)) +
        rect(12, 7, 156, 13, 6.5, '#fff', faint(0.28))),
    calendar: picture(width, height, calendar, { density: 1.25 }),
};
