// Couriers on a city road. What stands has its foot at 0,0.
import { hairColours, hairstyles, head, moods, skins } from '../../../../art/drawing/cook.mjs';
import { helmet } from '../../../../art/drawing/outfits.mjs';
import {
    across, at, ballOf, disc, down, each, edge, faceOf, faint, gleam, line, material, materials, oval, path, rect, rod, seededRandom, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { heartOutline } from '../../../../art/drawing/treasure.mjs';

const { blue, gold, green, iron, navy, red, steel, yellow } = materials;
const coral = material('#ffc0b0', '#ff8470', '#e0503e', '#8e2618');

const wheel = disc(0, 0, 26, iron.dark, edge(iron.outline, 3)) + disc(0, 0, 15, faceOf(steel), edge(steel.outline, 2.4)) + disc(0, 0, 5, steel.dark);
const bodyOutline = 'M-110-50C-112-92-82-104-46-104H4Q18-102 20-84L26-60H54L72-130Q74-140 84-140L98-138 106-62Q114-52 114-42 92-62 64-42L56-34H-30Q-40-62-72-62T-110-50z';

// A courier who drives to the right, 240 by 260. `rider` is a head.
function courier(paint, clothes, rider) {
    const box = rect(-122, -186, 76, 74, 8, faceOf(paint), edge(paint.outline, 3.4)) + rect(-122, -186, 76, 14, 6, paint.light, edge(paint.outline, 2.6)) +
        at(-84, -142, disc(0, 0, 21, '#fff') + path(heartOutline, red.base, 'transform="scale(.6) translate(0 2)"'));
    const leg = line('M-20-112 34-100 36-62', clothes.outline, 29) + line('M-20-112 34-100 36-62', clothes.dark, 23) +
        solid('M20-64H50q12 2 14 14H22q-6-4-2-14z', red, 2.6);
    const torso = solid('M-44-104C-44-140-30-172-6-172S24-150 16-104z', clothes, 3.2);
    const sleeve = line('M-2-158Q20-128 62-148', clothes.outline, 25) + line('M-2-158Q20-128 62-148', clothes.base, 19) +
        disc(68, -150, 11, skins.light.base, edge(skins.light.outline, 2.4));
    return (
        oval(0, 0, 126, 10, '#1c1a3a60') + rod('M84-136 66-164', steel.base, steel.outline, 6) +
        box + at(-72, -26, wheel) + at(84, -26, wheel) + solid(bodyOutline, paint, 3.4) + gleam('M-92-66q6-22 38-26M82-126l6 46', 5, 0.7) +
        rect(-58, -116, 72, 14, 7, faceOf(iron), edge(iron.outline, 2.6)) + disc(102, -122, 11, '#fff6c0', edge(gold.outline, 3)) +
        rect(-116, -74, 12, 14, 4, red.base, edge(red.outline, 2)) +
        leg + torso + at(4, -216, rider, 0.56) + sleeve
    );
}

export const couriers = {
    blue: courier(blue, navy, head({ hat: helmet(blue), mood: moods.glad })),
    yellow: courier(yellow, green, head({ hat: helmet(yellow), mood: moods.joyful, skin: skins.tan, hair: hairColours.brown, style: hairstyles.short })),
    coral: courier(coral, navy, head({ hat: helmet(coral), mood: moods.joyful })),
};

const walls = ['#ffb8a4', '#ffd9a8', '#f59a8c', '#ffe4cc', '#f7b0b8'];
// A street's far side.
export function houses(width, y, seed = 4) {
    const random = seededRandom(seed);
    let x = -20;
    let row = '';
    while (x < width) {
        const [span, height] = [Math.round(random(74, 128)), Math.round(random(74, 158))];
        const wall = walls[Math.floor(random(0, walls.length))];
        const windows = times(Math.floor(height / 34), floor => times(Math.floor(span / 30), place =>
            rect(x + 12 + (place * (span - 20)) / Math.floor(span / 30), y - height + 14 +
                floor * 34, 15, 19, 3, random() < 0.6 ? '#fff3c0' : '#8ad4f4', edge('#b05a4c', 1.6))));
        row += rect(x, y - height, span, height, 4, across(`${wall}, ${wall} .7, #d87868`), edge('#b05a4c', 2)) +
        rect(x - 4, y - height - 6, span + 8, 10, 4, '#e0604e', edge('#8e2618', 1.8)) + windows;
        x += span + 4;
    }
    return row;
}

export const tree = oval(0, 0, 22, 4, '#1c1a3a50') + rect(-4, -34, 8, 34, 2, '#9a5a30') +
    solid('M-24-34C-34-54-20-66-14-68-10-86 14-86 16-68 28-64 32-46 22-34z', green, 2.2, ballOf);
export const lampPost = rod('M0 0V-106', navy.base, navy.outline, 5) + rod('M0-106h18', navy.base, navy.outline, 4) +
    disc(22, -100, 8, '#fff6c0', edge(gold.outline, 1.8));

// The asphalt: repeats every 100.
export const asphalt = (width, top, height) =>
    rect(-10, top, width + 20, height, 0, down('#7a80a0, #5a5f80')) + rect(-10, top, width + 20, 7, 0, '#e8e4f0') +
    line(`M-10 ${top + 7}H${width + 10}`, '#3e4260', 2.5) +
    times(Math.ceil(width / 100), index => rect(index * 100 + 22, top + height * 0.55, 56, 6, 3, '#fff', faint(0.85)));

const squares = times(4, row => times(5, column => ((row + column) % 2 ? '' : rect(column * 10, row * 10, 10, 10, 0, '#1c1a3a'))));
export const goalFlag = rod('M8 86V6', gold.base, gold.outline, 6) +
    at(12, 8, rect(0, 0, 50, 40, 3, '#fff') + squares + rect(0, 0, 50, 40, 3, 'none', edge(navy.outline, 2.6))) + disc(8, 5, 6, ballOf(red), edge(red.outline, 2));

export const speedLines = each([[-330, -70, 150], [-360, -120, 120], [-320, -170, 140]], ([x, y, length]) => line(`M${x} ${y}h${length}`, '#fff', 8, faint(0.7)));
