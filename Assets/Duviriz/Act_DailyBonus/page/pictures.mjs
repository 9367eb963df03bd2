// Breakfast in morning light: Palette.dark="#8a3a1c" .main="#ff9d4a" .light="#fff0c0" .accent="#ffd257"
import { arm, bothHands, cook, moods } from '../../../../art/drawing/cook.mjs';
import { hills } from '../../../../art/drawing/festive.mjs';
import {
    at, clip, disc, down, each, edge, faint, group, line, materials, mirrored, oval, path, picture, placed, polar, radial, rect, rimmed,
    rod, shade, times,
} from '../../../../art/drawing/screens.mjs';
import { house, paint } from '../../GameMap/base/drawings/masonry.mjs';
import { cloud, cow, cypress, leaves, sheep, tree } from '../../GameMap/base/drawings/nature.mjs';
import { croissant, cup, egg, juice, pancakes, steam, tray } from '../drawings/breakfast.mjs';

const { pine, red, steel, teal } = materials;

// ---- the morning

const sun = radius =>
    disc(0, 0, radius * 2.6, radial('#fff6c0b0 .3, #ffe27a50 .6, #ffd25700')) +
    times(16, index => line(`M${polar(radius * 1.16, index * 22.5).join(' ')}L${polar(radius * (index % 2 ? 1.36 : 1.5), index * 22.5).join(' ')}`, '#fff3a6', radius * 0.13)) +
    disc(0, 0, radius, radial('#fffbe0, #ffe27a .6, #ffc23a', 0.42, 0.36, 0.72), edge('#fff6d0', radius * 0.06));

const [dawn, glow] = ['#ffd6a0', '#fff4dc'];
const pasture = y => each([[4, 190, 22, y - 40, '#f8b46c'], [11, 230, 13, y - 17, '#b4d062'], [7, 260, 6, y - 3, '#86c456']],
    ([seed, step, height, top, colour]) => hills(1180, top, y + 26, colour, { seed, step, height }));

// A village on either side of the title, as on the map.
const home = (roof, width = 50) => house({ width, floors: 1, wall: paint('#ffe8c4'), roof: paint(roof) });
const [orchard, grove] = [tree('round', leaves.fresh, red), tree('wide', leaves.deep)];
const village =
    placed(orchard, [[38, 124, 0.62], [300, 118, 0.66]]) + at(112, 116, home('#f2684a'), 0.82) + placed(cypress, [[176, 114, 0.6], [194, 117, 0.46]]) +
    at(246, 113, home('#3f9be0', 40), 0.74) + placed(sheep, [[340, 112, 0.8], [372, 116, 0.66]]) +
    at(836, 116, cow, 0.86) + at(886, 117, orchard, 0.6) + at(956, 114, home('#e0557a', 44), 0.78) + at(1010, 116, grove, 0.62) + at(1074, 116, home('#f2a03c'), 0.8) + at(1142, 124, orchard, 0.64);

// ---- a calendar of seven days, whose first row is at 92 above its middle

const [width, height] = [1180, 620];
const ring = x => oval(x, 36, 10, 7, '#8a5a2c') + rod(`M${x} 36C${x - 17} 30 ${x - 15} 0 ${x} 2 ${x + 9} 3 ${x + 10} 10 ${x + 9} 17`, steel.light, steel.outline, 6);
const page = 'M34 18H1146Q1168 18 1168 40V560Q1168 584 1144 584H36Q12 584 12 560V40Q12 18 34 18z';
const skyline = rect(12, 18, 1156, 120, 0, down('#ff9258, #ffc070 .5, #ffe9a8')) + at(590, 128, sun(54)) +
    placed(cloud(glow, dawn), [[186, 62, 0.56], [70, 84, 0.36], [1016, 58, 0.6], [1122, 82, 0.34]]) + pasture(124) + village;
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
    day_tag: picture(180, 52, rect(3, 6, 174, 44, 22, red.outline) + rect(3, 2, 174, 44, 22, down('#f67a50, #d8432c .5, #bf3522'), edge('#7e2418', 3)) +
        rect(14, 6, 152, 9, 4.5, '#fff', faint(0.26))),
    calendar: picture(width, height, calendar, { density: 1.25 }),
};
