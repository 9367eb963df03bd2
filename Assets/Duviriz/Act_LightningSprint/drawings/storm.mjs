// A sprint through a thunderstorm. What stands has its foot at 0,0.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { cloudBank } from '../../../../art/drawing/festive.mjs';
import { shirt, skirt, sweatband } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, disc, down, each, edge, faceOf, faint, gleam, line, material, materials, oval, path, placed, rect, rod, seededRandom, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, iron, red, steel, yellow } = materials;
const sport = material('#9a8cff', '#5a48dc', '#3826a0', '#1c1060');

const boltOutline = 'M10-44H-16L-27 6H-7L-17 46 27-12H6L22-44z';
// 60 wide and 90 high.
export const bolt = at(0, 4, path(boltOutline, yellow.outline, edge(yellow.outline, 5))) + solid(boltOutline, yellow, 3.4) + gleam('M-10-36-17-4', 4, 0.9);

// A flash from 0,0 down to the ground.
const flashCourse = 'M0 0-26 62 4 58-30 128 10 118-14 190';
export const flash = line(flashCourse, '#ffe98a', 16, faint(0.25)) + line(flashCourse, '#fff3a6', 8, faint(0.6)) + line(flashCourse, '#fff', 3.5) +
    line('M-30 128-64 160-58 184', '#fff3a6', 3, faint(0.8));

export const stormCloud = (scale = 1) => at(0, 5, cloudBank('#1a1250'), scale) + at(0, 0, cloudBank('#4a3cb0'), scale) +
    at(-6, -7, cloudBank('#6a5cd8'), scale * 0.82);

export function rain(width, height, count, seed = 5) {
    const random = seededRandom(seed);
    return line(times(count, () => `M${random(0, width).toFixed(0)} ${random(0, height).toFixed(0)}l-6 20`), '#b8c8ff', 2, faint(0.4));
}

const dome = colour => solid('M-20 0C-20-30 20-30 20 0z', colour, 2, ballOf) + disc(0, -25, 3.5, ballOf(gold), edge(gold.outline, 1.4));
// A trolley that takes part in the race.
export const trolley = colour =>
    oval(0, 2, 46, 6, '#0c083080') + rod('M-46-58-56-72', steel.base, steel.outline, 5) + line('M-42-56V-10M42-56V-10', steel.outline, 6) +
    line('M-42-56V-10M42-56V-10', steel.light, 3) +
    rect(-50, -62, 100, 11, 4, faceOf(colour), edge(colour.outline, 2.2)) + rect(-48, -24, 96, 10, 4, faceOf(colour), edge(colour.outline, 2.2)) +
    placed(disc(0, 0, 9, faceOf(iron), edge(iron.outline, 2)) + disc(0, 0, 3, steel.light), [[-34, -6], [34, -6]]) +
    at(-22, -62, dome(steel)) + at(22, -62, dome(red)) + at(0, -24, dome(gold), 0.7);

export const track =
    rect(-10, 230, 1620, 50, 0, down('#5a48c0, #33248a')) + line('M0 230H1600', '#fff07a', 3.5) +
    line('M0 250H1600', '#fff', 3, 'stroke-dasharray="34 26"', faint(0.5));

// The cloth bears a bolt.
const jersey = shirt(sport, at(0, 98, bolt, 0.3)) + skirt(yellow);
const loadedTray =
    rect(-46, -6, 92, 9, 4, faceOf(steel), edge(steel.outline, 2.4)) +
    at(-18, -6, solid('M-24 0C-24-36 24-36 24 0z', steel, 2.2, ballOf) + disc(0, -30, 4, ballOf(gold), edge(gold.outline, 1.6))) +
    at(26, -6, solid('M-10-26h20l-3 26h-14z', red, 2) + line('M2-26 8-42', '#fff', 3.5));
const wear = { mood: moods.joyful, hat: sweatband(), clothes: jersey };

export const waiter = cook({ ...wear, lean: 4, behind: left(arm([78, 124], [100, 84], hands.fist, '', sport, yellow)) + at(112, 28, loadedTray) +
    arm([88, 118], [112, 58], hands.open, '', sport, yellow) });
export const sprinter = cook({ ...wear, lean: 10, kick: 62, behind: left(arm([80, 130], [84, 150], hands.fist, '', sport, yellow)) +
    at(118, 20, loadedTray, 1.05, 6) + arm([92, 114], [116, 52], hands.open, '', sport, yellow) });

// Lines of speed, behind somebody who runs to the right.
export const speed = each([[-250, 60, 150], [-280, 110, 120], [-240, 160, 170], [-270, 10, 90]],
    ([x, y, length]) => line(`M${x} ${y}h${length}`, '#fff', 7, faint(0.55)));
