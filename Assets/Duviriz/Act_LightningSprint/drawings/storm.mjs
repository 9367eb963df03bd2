// A sprint through a thunderstorm. What stands has its foot at 0,0.
import { arm, cook, hairColours, hairstyles, hands, left, moods, running, skins } from '../../../../art/drawing/cook.mjs';
import { audience, porthole } from '../../../../art/drawing/festive.mjs';
import { shirt, skirt, sweatband } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, blur, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, radial,
    rect, rod, round, seededRandom, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, iron, orange, red, steel, teal, yellow } = materials;
const sport = material('#9a8cff', '#5a48dc', '#3826a0', '#1c1060');

const boltOutline = 'M10-44H-16L-27 6H-7L-17 46 27-12H6L22-44z';
// 60 wide and 90 high.
export const bolt = at(0, 4, path(boltOutline, yellow.outline, edge(yellow.outline, 5))) + solid(boltOutline, yellow, 3.4) + gleam('M-10-36-17-4', 4, 0.9);

// ---- the weather

// A flash from 0,0 down to the ground, 190 lower.
const flashCourse = 'M0 0-26 62 6 56-30 128 12 116-14 190';
const branches = 'M-26 62-62 84-58 112M6 56 44 82 38 108M-30 128-66 156-58 184M12 116 48 140';
export const flash = disc(-6, 96, 150, radial('#c8b8ff70, #8a7aff00')) + line(flashCourse, '#ffe25a', 20, faint(0.25)) +
    line(branches, '#fff3a6', 5, faint(0.55)) + line(flashCourse, '#fff07a', 9, faint(0.85)) + line(flashCourse + branches, '#fff', 2) + line(flashCourse, '#fff', 4.5) +
    oval(-14, 192, 46, 9, radial('#fff, #fff07a80 .5, #fff07a00'));

// A thunderhead, shaded like a heap of wool, about 220 wide.
const puffs = [[-82, 8, 26], [-54, -12, 36], [-14, -30, 46], [34, -18, 42], [74, 2, 32], [-40, 14, 30], [4, 16, 34], [44, 18, 28]];
const wool = colour => round(each(puffs, ([x, y, radius]) => disc(x, y, radius, colour)), 9, '#140a4e', 0.75, 0.34);
export const stormCloud = (scale = 1) => at(scale * 34, scale * -14, wool('#37289a'), scale * 0.92) + at(0, 0, wool('#5646c4'), scale);

export function rain(width, height, count, seed = 5) {
    const random = seededRandom(seed);
    return line(times(count, () => `M${random(0, width).toFixed(0)} ${random(0, height).toFixed(0)}l-9 26`), '#c8d4ff', 2.2, faint(0.4));
}

// ---- who races

const dome = colour => solid('M-22 0C-22-34 22-34 22 0z', colour, 2.4, ballOf) + gleam('M-13-9q2-10 9-13', 3, 0.8) + disc(0, -28, 4, ballOf(gold), edge(gold.outline, 1.6));
// A kitchen trolley, 104 wide and 96 high, with its handle at the left.
export const trolley = colour =>
    oval(0, 2, 54, 6, '#0c0830a0') + rod('M-46-60-62-78', steel.base, steel.outline, 5.5) + line('M-42-58V-10M42-58V-10', steel.outline, 8) +
    line('M-42-58V-10M42-58V-10', steel.light, 4) +
    rect(-52, -66, 104, 13, 5, faceOf(colour), edge(colour.outline, 2.6)) + rect(-50, -26, 100, 12, 5, faceOf(colour), edge(colour.outline, 2.6)) +
    gleam('M-46-62H30', 2.4) +
    placed(disc(0, 0, 10, faceOf(iron), edge(iron.outline, 2.4)) + disc(0, 0, 3.6, steel.light), [[-34, -6], [34, -6]]) +
    at(-24, -66, dome(steel)) + at(24, -66, dome(gold)) + at(-18, -26, dome(red), 0.66) + at(18, -26, dome(teal), 0.66);

// The cloth bears a bolt.
const jersey = shirt(sport, at(0, 98, bolt, 0.3)) + skirt(yellow);
const loadedTray =
    round(rect(-58, -6, 116, 11, 5, faceOf(steel), edge(steel.outline, 2.6)), 3) +
    at(-20, -6, solid('M-32 0C-32-46 32-46 32 0z', steel, 2.6, ballOf) + gleam('M-20-12q2-14 14-20', 4.5, 0.9) + disc(0, -38, 5.5, ballOf(gold), edge(gold.outline, 1.8))) +
    at(34, -6, solid('M-13-34h26l-4 34h-18z', red, 2.4) + path('M-14-36h28v7h-28z', '#fff', edge(red.outline, 1.8)) + line('M2-36 10-56', '#fff', 4.5));
const wear = { mood: moods.joyful, hat: sweatband(), clothes: jersey };

export const waiter = cook({ ...wear, lean: 4, behind: left(arm([78, 124], [100, 84], hands.fist, '', sport, yellow)) + at(122, 28, loadedTray) +
    arm([88, 118], [116, 62], hands.open, '', sport, yellow) });
// She runs to the right.
export const sprinter = at(0, 60, at(0, -60, cook({ ...wear, lean: 2, legs: running, behind: left(arm([92, 104], [96, 148], hands.fist, '', sport, yellow)) +
    at(126, 2, loadedTray, 1.08, -14) + arm([96, 112], [118, 38], hands.open, '', sport, yellow) })), 1, 9);

// A rival who pushes a trolley to the right, 260 wide.
const rivalOf = (cloth, colour, looks) =>
    at(-62, -92, at(0, 0, cook({ mood: moods.joyful, lean: 4, legs: running, hat: sweatband(undefined, cloth), clothes: shirt(cloth), ...looks,
        before: arm([50, 124], [88, 96], hands.fist, '', cloth, yellow) }), 0.5, 8)) + at(48, 0, trolley(colour), 1.08);
export const rivals = [
    rivalOf(teal, orange, { hair: hairColours.ginger, style: hairstyles.buns }),
    rivalOf(red, teal, { hair: hairColours.brown, style: hairstyles.short, skin: skins.tan }),
];

// Lines of speed, behind somebody who runs to the right.
export const speed = each([[-250, 40, 130], [-286, 92, 150], [-240, 146, 170], [-276, 200, 120]],
    ([x, y, length]) => path(`M${x} ${y}L${x + length} ${y - 4}v8z`, '#fff', faint(0.75)));
const splash = mirrored(path('M10 0Q34-34 46-26 40-10 22 2zM16 2Q52-12 60-2 46 8 22 6z', '#c8e4ff', edge('#6a8af0', 2), faint(0.9)));

// ---- where they race

const lanes = (width, top, bottom) => {
    const middle = width / 2;
    const kerb = index => rect(index * 40, top - 7, 40, 8, 0, index % 2 ? '#ffd23e' : '#2a1c80');
    const mirror = oval(middle - 470, (top + bottom) / 2, 220, 12, '#fff', faint(0.14)) + oval(middle + 470, (top + bottom) / 2, 250, 12, '#fff07a', faint(0.2));
    return rect(-10, top, width + 20, bottom - top, 0, down('#3c2ca8, #6a58e0')) + mirror + times(Math.ceil(width / 40), kerb) +
        line(`M-10 ${top + (bottom - top) * 0.45}H${width + 10}`, '#fff', 3.5, 'stroke-dasharray="46 30"', faint(0.75));
};

const roof = (width, y) => path(`M0 ${y}Q${width / 2} ${y - 34} ${width} ${y}V${y + 12}Q${width / 2} ${y - 22} 0 ${y + 12}z`, '#2a1c80');
const floodlight = line('M0 0V-132', '#1a1058', 7) + line('M-1 0V-132', '#6a5cd8', 2.5) + rect(-26, -158, 52, 30, 5, '#1a1058') +
    placed(disc(0, 0, 12, radial('#fff6c0c0, #fff07a00')) + disc(0, 0, 4.6, '#fffbe0'), [[-16, -150], [0, -150], [16, -150], [-16, -137], [0, -137], [16, -137]]);

export const storm =
    at(455, 10, flash, 1.02) + at(1120, 20, flash, '-0.9 .94') + at(70, 30, flash, '-0.9 .9') +
    at(20, 206, floodlight, 1.06) + at(1570, 206, floodlight, 1.1) +
    roof(640, 150) + at(960, 0, roof(640, 150)) +
    at(0, 212, audience({ width: 1600, rows: 2, haze: '#2c1e90', far: 0.8, near: 0.62, size: 0.9 })) + rect(-10, 200, 1620, 22, 0, down('#4636b8, #2a1c80')) +
    at(170, 38, stormCloud(1.05)) + at(440, 16, stormCloud(1)) + at(640, 0, stormCloud(0.8)) + at(960, -6, stormCloud(0.8)) + at(1110, 18, stormCloud(0.94)) +
    at(1330, 34, stormCloud(1.06)) + at(1550, 26, stormCloud(1)) + at(-10, 20, stormCloud(1)) + rain(1600, 230, 100) + lanes(1600, 222, 272) +
    at(1128, 196, speed, 0.3) + at(1214, 260, rivals[0], 0.92) + at(1346, 196, speed, 0.3) + at(1432, 262, rivals[1], 0.94) + at(560, 262, trolley(teal), 0.94) + at(108, 262, trolley(red), 1.04);

const largeBolt = round(bolt, 5, '#a03a00', 0.4);
export const sprint =
    porthole(
        rect(60, 10, 440, 440, 0, down('#1c1060, #5a48dc .6, #a89aff')) + at(150, 110, flash, 1.2) + at(420, 90, flash, '-1.3 1.3') +
            at(0, 350, audience({ width: 560, rows: 3, haze: '#2c1e90', far: 0.8, near: 0.5, size: 0.95 })) + at(130, 60, stormCloud(1)) + at(400, 56, stormCloud(1.1)) +
            rain(560, 380, 50, 8) + lanes(560, 346, 470),
        yellow.base, '#0c0830',
    ) + at(70, 168, largeBolt, 1.9, 12) + at(498, 330, largeBolt, 1.3, -14) + oval(284, 496, 170, 16, '#0c083070');
export const dash = at(300, 206, speed, 1.06) + at(330, 492, splash, 1.2);

// ---- the whole track, soft: 1600 by 1080, of which phones show the middle 720

export const stormScene = () => {
    const lane = index => `M${800 + (index - 3) * 74} 470L${800 + (index - 3) * 470} 930`;
    const stands =
        rect(-20, -200, 1640, 1120, 0, down('#0e0838, #2c1c90 .4, #7a68ec .62')) + at(300, 40, flash, 2.1) + at(1330, 60, flash, '-2 2') + at(900, 60, flash, 1.4) +
        at(0, 500, audience({ width: 1600, haze: '#2c1e90', far: 0.85, near: 0.6, size: 1.3 })) + rect(-20, 470, 1640, 440, 0, down('#33248a, #6a58e0'));
    const track = path('M430 470H1170L3000 930H-1400z', down('#4030b0, #8474f4')) + line(times(7, lane), '#d8d0ff', 7) +
        times(41, index => rect(index * 40 - 20, 458, 40, 16, 0, index % 2 ? '#ffd23e' : '#2a1c80'));
    const clouds = at(140, -20, stormCloud(1.9)) + at(560, -70, stormCloud(1.8)) + at(1020, -60, stormCloud(1.8)) + at(1460, -10, stormCloud(2));
    return at(0, 180,
        group(stands, blur(2.2)) + track + group(at(180, 620, trolley(red), 2.2) + at(1420, 620, trolley(teal), '-2.2 2.2') + clouds, blur(2.2)) +
            at(0, -180, rain(1600, 900, 170, 9)) + rect(-20, -200, 1640, 1120, 0, radial('#160f4a00 .45, #0e0838b0', 0.5, 0.5, 0.72)));
};
