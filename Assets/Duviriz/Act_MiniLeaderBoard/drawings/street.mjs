// Couriers on a city road. What stands has its foot at 0,0.
import { hairColours, hairstyles, head, moods, skins } from '../../../../art/drawing/cook.mjs';
import { pin } from '../../../../art/drawing/emblems.mjs';
import { cloudBank, porthole } from '../../../../art/drawing/festive.mjs';
import { helmet } from '../../../../art/drawing/outfits.mjs';
import {
    across, at, ballOf, blur, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mix, oval, path, placed, radial,
    rect, rod, round, seededRandom, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { heartOutline } from '../../../../art/drawing/treasure.mjs';

const { blue, gold, green, iron, navy, red, steel, yellow } = materials;
export const coral = material('#ffc0b0', '#ff8470', '#e0503e', '#8e2618');

// ---- couriers, who drive to the right

const wheel = disc(0, 0, 26, iron.dark, edge(iron.outline, 3)) + disc(0, 0, 15, faceOf(steel), edge(steel.outline, 2.4)) + disc(0, 0, 5, steel.dark) +
    gleam('M-19-8q4-9 12-12', 3, 0.5);
const bodyOutline = 'M-110-50C-112-92-82-104-46-104H4Q18-102 20-84L26-60H54L72-130Q74-140 84-140L98-138 106-62Q114-52 114-42 92-62 64-42L56-34H-30Q-40-62-72-62T-110-50z';
const ground = oval(0, 0, 130, 10, '#1c1a3a70');
const scooter = paint =>
    rod('M84-136 66-164', steel.base, steel.outline, 6) + rod('M84-142 100-168', steel.base, steel.outline, 4) +
    disc(102, -172, 9, '#d8f6ff', edge(steel.outline, 2.6)) + at(-72, -26, wheel) + at(84, -26, wheel) +
    round(solid(bodyOutline, paint, 3.4), 5, paint.outline, 0.5) + line('M-94-58Q-74-82-40-80H14', '#fff', 5, faint(0.75)) + gleam('M82-126l6 46', 5, 0.7) +
    rect(-58, -116, 72, 14, 7, faceOf(iron), edge(iron.outline, 2.6)) +
    disc(104, -120, 22, radial('#fff6c0c0, #fff6c000')) + disc(102, -122, 11, '#fffbe0', edge(gold.outline, 3)) + rect(-118, -74, 14, 15, 5, red.base, edge(red.outline, 2.2));

// A chest for food; `mark` is around its middle.
const chestOf = (paint, width, height, mark = '') =>
    round(rect(-width / 2, -height, width, height, 10, faceOf(paint), edge(paint.outline, 3.6)), 5, paint.outline, 0.4) +
    rect(-width / 2 - 4, -height - 4, width + 8, 20, 8, paint.light, edge(paint.outline, 3)) + rect(-9, -height + 8, 18, 14, 4, faceOf(gold), edge(gold.outline, 2.2)) +
    at(0, -height * 0.42, mark);
const heartMark = disc(0, 0, 27, '#fff') + path(heartOutline, red.base, 'transform="scale(.78) translate(0 2)"');

const shoe = solid('M20-64H50q12 2 14 14H22q-6-4-2-14z', red, 2.6);
function courier(paint, cloth, legs, rider) {
    const trousers = line('M-20-112 34-100 36-62', legs.outline, 30) + line('M-20-112 34-100 36-62', legs.dark, 24);
    const torso = round(solid('M-46-104C-48-144-32-174-6-174S26-150 18-104z', cloth, 3.2), 5, cloth.outline, 0.45);
    const sleeve = line('M-2-156Q20-126 62-148', cloth.outline, 26) + line('M-2-156Q20-126 62-148', cloth.base, 20) + disc(68, -150, 11.5, skins.light.base, edge(skins.light.outline, 2.4));
    return at(-94, -104, chestOf(paint, 94, 92, heartMark)) + scooter(paint) + trousers + shoe + torso + at(4, -220, rider, 0.62) + sleeve;
}

// Small on a leaderboard: bent over the bars, with a plain chest for a number.
function racer(paint, clothes, rider) {
    const trousers = line('M-6-112 40-102 40-62', clothes.outline, 28) + line('M-6-112 40-102 40-62', clothes.dark, 21);
    const torso = solid('M-28-104C-28-146-4-166 22-164S48-134 26-104z', paint, 3.6);
    const sleeve = line('M20-148Q34-122 70-146', paint.outline, 24) + line('M20-148Q34-122 70-146', paint.base, 17) + disc(74, -148, 11, skins.light.base, edge(skins.light.outline, 2.6));
    return ground + scooter(paint) + trousers + shoe + torso + at(34, -180, rider, 0.5) + sleeve +
        at(-86, -102, chestOf(paint, 116, 104, rect(-46, -36, 92, 66, 12, mix(paint.dark, paint.outline, 0.35))));
}

const blueRider = { hat: helmet(blue), mood: moods.glad };
const yellowRider = { hat: helmet(yellow), mood: moods.joyful, skin: skins.tan, hair: hairColours.brown, style: hairstyles.short };
export const champion = courier(coral, blue, navy, head({ hat: helmet(coral), mood: moods.joyful }));
export const racers = { blue: racer(blue, navy, head(blueRider)), yellow: racer(yellow, green, head(yellowRider)) };

// ---- the city

const walls = ['#ff9e8a', '#ffd08a', '#fff0da', '#8fd8d0', '#ffb8b0', '#a8c8f4'];
const awnings = [['#f2564a', '#fff6ee'], ['#2f9fd8', '#fff6ee'], ['#ffb02e', '#fff6ee'], ['#3aa878', '#fff6ee']];
const signs = [
    disc(0, 0, 12, '#ffd23f', edge('#9a6208', 2)) + placed(disc(0, 0, 2.6, '#e0503e'), [[-4, -4], [5, -2], [-1, 5]]),
    path(heartOutline, '#f2564a', 'transform="scale(.42)"'),
    rect(-8, -8, 13, 15, 4, '#8a4e28') + line('M6-4q7 0 6 5t-6 4', '#8a4e28', 3),
    line('M-6-9V9M-9-9v5h6v-5M6-9V9', '#2f6fa8', 3),
];

const window = (x, y, wall) =>
    rect(x, y, 20, 27, 4, down('#bdeaff, #5cb8e8'), edge(mix(wall, '#7a2c3a', 0.5), 2.4)) + line(`M${x + 10} ${y + 2}v23`, '#fff', 2) + rect(x - 3, y + 26, 26, 5, 2, '#fff', edge(mix(wall, '#7a2c3a', 0.4), 1.5));
// A shop with a flat above it for each 46 of height; `index` chooses its colours.
function shop(x, span, height, index) {
    const wall = walls[index % walls.length];
    const [cloth, white] = awnings[index % awnings.length];
    const outline = mix(wall, '#7a2c3a', 0.55);
    const columns = Math.max(2, Math.floor(span / 36));
    const panes = times(Math.max(0, Math.floor((height - 74) / 44)), floor => times(columns, column =>
        window(x + ((column + 0.5) * span) / columns - 10, -height + 18 + floor * 44, wall)));
    const strips = Math.round(span / 17);
    const strip = place => path(`M${x - 3 + (place * (span + 6)) / strips}-62h${(span + 6) / strips}v16a${(span + 6) / strips / 2} 7 0 0 1 ${-(span + 6) / strips} 0z`, place % 2 ? white : cloth);
    return (
        rect(x, -height, span, height, 3, across(`${mix(wall, '#ffffff', 0.3)}, ${wall} .5, ${mix(wall, '#a84a5a', 0.3)}`), edge(outline, 2.4)) + panes +
        rect(x - 5, -height - 8, span + 10, 12, 4, down(`#fff8ee, ${mix(wall, '#ffffff', 0.2)}`), edge(outline, 2.2)) +
        rect(x + 8, -46, span * 0.5, 36, 3, down('#fff3c0, #ffb86a'), edge(outline, 2.4)) + rect(x + span * 0.5 + 16, -48, span * 0.5 - 25, 48, 3, mix(cloth, '#3a1c3a', 0.25), edge(outline, 2.2)) +
        rect(x, -63, span, 8, 0, '#3a1c3a', faint(0.2)) + times(strips, strip) + line(`M${x - 3}-62h${span + 6}`, mix(cloth, '#3a1c3a', 0.3), 3) +
        at(x + span / 2, -74, disc(0, 0, 17, '#fff', edge(outline, 2.2)) + signs[index % 4])
    );
}

export function street(width, seed = 4, tall = 1) {
    const random = seededRandom(seed);
    let [x, row] = [-30, ''];
    for (let index = 0; x < width; index++) {
        const span = Math.round(random(92, 136));
        row += shop(x, span, Math.round(random(118, 190) * tall), index);
        x += span + 2;
    }
    return row;
}

// The far city, pale with distance.
export function skyline(width, colour, seed = 7, tall = 1) {
    const random = seededRandom(seed);
    return times(Math.ceil(width / 52) + 1, index => {
        const [high, x] = [random(90, 190) * tall, index * 52 - 10];
        return rect(x, -high, 50, high, 4, colour) + (index % 3 ? '' : rect(x + 20, -high - 22, 5, 24, 0, colour)) + (index % 4 === 1 ? path(`M${x}-${high.toFixed(0)}h50l-25-24z`, colour) : '');
    });
}

export const tree = oval(0, 0, 26, 4, '#1c1a3a50') + rod('M0 0V-40', '#a8683a', '#63341a', 6) +
    round(each([[-18, -52, 18], [16, -52, 19], [-8, -72, 20], [12, -74, 17], [0, -54, 20]], ([x, y, radius]) => disc(x, y, radius, green.base)), 6, green.outline, 0.6);
export const lampPost = rod('M0 0V-116', navy.base, navy.outline, 5) + rod('M0-116q14-10 26 0', navy.base, navy.outline, 4) +
    disc(27, -108, 9, '#fff6c0', edge(gold.outline, 2));

// The asphalt: repeats every 100.
export const asphalt = (width, top, height, middle = 0.55) =>
    rect(-10, top, width + 20, height, 0, down('#868cae, #5c6286')) + rect(-10, top, width + 20, 8, 0, '#f4eff8') +
    line(`M-10 ${top + 8}H${width + 10}`, '#3e4260', 2.5) +
    times(Math.ceil(width / 100), index => rect(index * 100 + 22, top + height * middle, 56, 6, 3, '#fff', faint(0.9)));

const squares = times(4, row => times(5, column => ((row + column) % 2 ? '' : rect(column * 10, row * 10, 10, 10, 0, '#1c1a3a'))));
export const goalFlag = rod('M8 86V6', gold.base, gold.outline, 6) +
    at(12, 8, rect(0, 0, 50, 40, 3, '#fff') + squares + rect(0, 0, 50, 40, 3, 'none', edge(navy.outline, 2.6))) + disc(8, 5, 6, ballOf(red), edge(red.outline, 2));

const wind = each([[-330, -60, 170], [-372, -104, 190], [-330, -150, 150], [-290, -196, 110]],
    ([x, y, length]) => path(`M${x} ${y}L${x + length} ${y - 5}v10z`, '#fff', faint(0.85)));

export const cityHeader =
    rect(0, 0, 1600, 230, 0, down('#3fa4eee0, #a8e0ff .7, #ffe6d8')) + at(0, 214, skyline(1600, '#8cccf2', 7, 1.05)) + at(0, 214, skyline(1600, '#b4e0f4', 12, 0.7)) +
    at(450, 56, cloudBank(), 0.8) + at(1120, 44, cloudBank(), 0.66) + at(60, 70, cloudBank(), 0.7) + at(1370, 40, cloudBank(), 0.8) +
    at(0, 214, street(1600, 4, 0.88)) + rect(0, 20, 1600, 194, 0, down('#b4e0ff00, #d8f0ff90')) + asphalt(1600, 210, 64) +
    at(400, 216, tree, 0.95) + at(560, 216, lampPost) + at(1050, 216, tree, 0.95) + at(1330, 216, tree, 0.95) + at(1520, 216, lampPost) + at(60, 216, tree);

export const delivery =
    porthole(
        rect(60, 10, 440, 440, 0, down('#3fa4ee, #b4e6ff .6, #ffe6d8')) + disc(400, 96, 34, '#fff6c0') + at(150, 96, cloudBank(), 0.9) + at(370, 150, cloudBank(), 0.6) +
            at(0, 378, skyline(560, '#98d4f6', 9, 1.15)) + at(0, 380, street(560, 6, 0.98)) + rect(0, 100, 560, 280, 0, '#d8f0ff', faint(0.2)) + asphalt(560, 374, 100),
        coral.base, '#7a2c3a',
    ) + at(480, 126, pin, 1.5, 12) + at(290, 500, ground, 1.5);
export const dash = at(300, 478, wind, 1.02);

// The whole street, soft: 1600 by 1080, of which phones show the middle 720.
export const cityScene = () =>
    at(0, 180, group(
        rect(-20, -200, 1640, 1120, 0, down('#2f90e4, #9adcff .45, #ffe6d8 .6')) + disc(1180, 40, 70, '#fff6c0') + disc(1180, 40, 180, radial('#fff6c090, #fff6c000')) +
            at(330, 40, cloudBank(), 1.9) + at(880, -40, cloudBank(), 1.5) + at(1420, 110, cloudBank(), 1.6) +
            at(0, 520, skyline(1620, '#8cccf2', 7, 2.2)) + at(0, 520, street(860, 4, 1.1), 1.9) +
            rect(-20, 510, 1640, 60, 0, down('#fff4ea, #e8d4cc')) + rect(-20, 566, 1640, 360, 0, down('#868cae, #4e547a')) + rect(-20, 562, 1640, 8, 0, '#b8a4a8') +
            times(9, index => path(`M${index * 200 - 20} 700h120l-14 20h-120z`, '#fff', faint(0.9))) +
            at(90, 540, tree, 2) + at(560, 540, lampPost, 2) + at(1040, 540, lampPost, 2) + at(1500, 540, tree, 2.1) +
            rect(-20, -200, 1640, 1120, 0, radial('#fff4ea30 .3, #17456e00 .5, #17456e90', 0.5, 0.5, 0.74)),
        blur(2.4),
    ));
