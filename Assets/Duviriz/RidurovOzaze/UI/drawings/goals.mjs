// What levels count: guests, dishes and likes. Daily tasks that count the same have the same pictures.
import { hairColours, hairstyles, head, skins } from '../../../../../art/drawing/cook.mjs';
import { at, ballOf, disc, edge, faceOf, faint, gleam, materials, oval, path, placed, solid } from '../../../../../art/drawing/screens.mjs';
import { heart, ruby } from '../../../../../art/drawing/treasure.mjs';

const { blue, china, gold, green, red } = materials;

const guest = (shirt, looks) => solid('M-24 52C-52 56-64 76-64 98q0 8 8 8H56q8 0 8-8C64 76 52 56 24 52z', shirt, 4) + head({ hat: '', ...looks });

export const guests = {
    anna: guest(blue, { hair: hairColours.blond }),
    ben: guest(green, { skin: skins.tan, hair: hairColours.brown, style: hairstyles.short }),
    carla: guest(red, { skin: skins.dark, style: hairstyles.curls }),
};

export const company = at(18, -12, guests.ben, 0.38) + at(-11, 4, guests.anna, 0.39);

export const dish =
    oval(0, 20, 44, 11, faceOf(china), edge(china.outline, 2.5)) + disc(0, -26, 6.5, ballOf(gold), edge(gold.outline, 2.2)) +
    solid('M-35 16C-35-35 35-35 35 16q-35 11-70 0z', red, 2.5, ballOf) + gleam('M-25 4q2-13 14-17', 4.5, 0.8);

// What a happy guest gives. Its face tells it from energy.
const ink = '#5c0a2a';
export const like =
    heart + placed(oval(0, 0, 4.4, 2.6, '#ffa6bc', faint(0.8)), [[-15.5, 2], [15.5, 2]]) +
    placed(oval(0, 0, 3.5, 4.7, ink) + disc(-1.1, -1.8, 1.5, '#fff'), [[-8.6, -5], [8.6, -5]]) +
    path('M-8.5 3Q0 5.500 8.5 3 8 14 0 14T-8.5 3z', ink, edge(ruby.outline, 0.8)) + path('M-5 10.4Q0 6.800 5 10.4 3 13 0 13T-5 10.4z', '#ff8a9c');
