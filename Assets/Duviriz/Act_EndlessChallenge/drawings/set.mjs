// What stands on the show's set, each with its foot at 0,0.
import { bulb } from '../../../../art/drawing/festive.mjs';
import {
    across, at, ballOf, clip, cylinder, disc, down, each, edge, gleam, glow, group, line, materials, oval, path, placed, rect, rod, sideOf, star, times,
} from '../../../../art/drawing/index.mjs';
import { paint, walls } from '../../GameMap/base/drawings/masonry.mjs';
import { person } from '../../GameMap/base/drawings/props.mjs';
import { magenta, night } from './chefs.mjs';
import { cup } from './studio.mjs';

const { gold, iron, red, steel } = materials;
const toque = path('M-7-36v-5c-8-3-6-12 1-11 2-7 11-7 13 0 7-1 8 8 1 11v5q-8 3-15 0z', '#fff', edge('#8a7ab0', 1.2));
export const contestant = (jacket, skin, hair) => person({ shirt: jacket, skin, hair, hat: toque });

const flames = path('M-9 0C-14-9-4-12-5-20 4-15 4-10 6-7 8-10 8-12 8-14 14-8 12-2 8 0z', down('#ffd23f, #ff6a2e'));
const pot = colour => rect(-15, -20, 30, 20, 4, sideOf(paint(colour)), edge(paint(colour).outline, 1.6)) + oval(0, -20, 15, 4, '#fff0c8', edge(paint(colour).outline, 1.4)) + rod('M-20-14h4M16-14h4', paint(colour).base, paint(colour).outline, 1.4) + line('M-5-27q-4-5 0-9t0-8M5-27q-4-5 0-9t0-8', '#ffffffa0', 2.6);
const pan = rod('M14-6h20', iron.base, iron.outline, 2) + path('M-18-8H16L12 0H-14z', '#5a6078', edge('#24263a', 1.6)) + at(-1, -8, flames, 1.1);
const bowl = path('M-16-14H16Q14 0 0 0T-16-14z', '#fff', edge('#8a7ab0', 1.6)) + oval(0, -14, 16, 4, '#ff9ac0', edge('#8a7ab0', 1.4)) + rod('M6-16l10-18', '#f0b86e', '#9a5320', 1.6);
const layered = at(0, -2, oval(0, 0, 18, 4, '#eef4ff', edge('#5a6a94', 1.4)) + rect(-13, -18, 26, 17, 3, down('#ffd0dc .4, #f0b860 .45, #f0b860 .7, #fff .72'), edge('#8c2848', 1.4)) + placed(disc(0, 0, 3, red.base), [[-7, -20], [1, -21], [8, -20]]));
const wares = [pot('#4aa8f2'), pan, bowl, layered, pot('#ff7a5c')];

// A contestant's own kitchen, 150 wide.
export const kitchenette = (colour, index, cook) => {
    const lacquer = paint(colour);
    return (
        at(-30, -34, cook, 1.35) + at(28, -30, rect(-12, -34, 24, 34, 3, sideOf(steel), edge(steel.outline, 1.6)) + rect(-8, -29, 16, 12, 2, '#ffb347', edge(steel.outline, 1.2)) + disc(-5, -10, 2, red.base) + disc(4, -10, 2, gold.base), 1) +
        at(-8, 0, walls(132, 44, 16, lacquer)) + rect(-76, -50, 138, 9, 3, down('#ffffff, #dfe4f4'), edge(steel.outline, 1.6)) + at(-48, -51, wares[index % 5], 0.92) + at(40, -51, wares[(index + 2) % 5], 0.82) +
        at(-8, -20, path(star(5, 13, 6.5, 2), gold.light, edge(gold.outline, 1.8))) + each([-50, 34], x => rect(x - 14, -34, 28, 24, 4, 'none', edge(lacquer.light, 2))) + times(9, index => at(-68 + index * 15, -4, bulb, 0.34))
    );
};

// A screen in a frame of lamps, 170 by 120, which hangs around 0,0.
export const screen = (picture, colours) =>
    rect(-88, -62, 176, 124, 14, night.outline, edge(gold.outline, 5)) + rect(-88, -62, 176, 124, 14, 'none', edge(gold.base, 3)) + rect(-78, -52, 156, 104, 8, down(colours)) +
    group(times(12, index => path('M0 0L-14-110H14z', '#ffffff1c', `transform="rotate(${index * 30})"`)), clip(rect(-78, -52, 156, 104, 8, '#000'))) + picture + gleam('M-68-42h40', 3, 0.6);

export const juryDesk = at(0, 0,
    each([[-62, '#7a3cd0', '#ffd6b8', '#e6e4f0'], [0, '#1c8a9a', '#c88a5c', '#2c1c1c'], [62, '#d8323c', '#ffe0c8', '#c8582c']], ([x, shirt, skin, hair]) => at(x, -34, person({ shirt, skin, hair }), 1.4)) +
    path('M-106-48H106L96 0H-96z', down(`${magenta.light}, ${magenta.base} .4, ${magenta.dark}`), edge(magenta.outline, 2.4)) + rect(-112, -56, 224, 11, 5, down(`${gold.light}, ${gold.dark}`), edge(gold.outline, 2)) +
    each([[-62, '9'], [0, '10'], [62, '10']], ([x]) => at(x, -22, path(star(5, 15, 7.5, 2), gold.light, edge(gold.outline, 1.8)))) + times(12, index => at(-99 + index * 18, -50, bulb, 0.36)));

export const trophyStand =
    glow(0, -120, 110, 110, '#ffe98a') + at(0, -30, cylinder({ radius: 62, height: 22, material: magenta })) + at(0, -46, cylinder({ radius: 44, height: 18, material: gold })) + at(0, -46, cup, 0.86) + times(9, index => at(-56 + index * 14, -8 + Math.sin((index / 8) * Math.PI) * 22, bulb, 0.4));

export const cameraman =
    at(26, 0, person({ shirt: '#3a3468', hair: '#2c1c1c' }), 1.35) + rod('M0-46L-18 0M0-46L18 0M0-46V-4', iron.light, iron.outline, 2.4) + rect(-24, -74, 44, 28, 5, down('#7a5ac8, #43289a'), edge('#1e0f52', 2)) + rect(-36, -68, 14, 18, 3, iron.base, edge(iron.outline, 1.6)) + oval(-36, -59, 3.5, 9, '#9be8ff') + disc(14, -68, 2.6, '#ff3a4a') + placed(disc(0, 0, 8.5, iron.base, edge(iron.outline, 1.6)) + disc(0, 0, 4, steel.base), [[-10, -80], [8, -80]]);

export const entrance =
    each([-1, 1], side => at(side * 62, 0, rect(-13, -150, 26, 150, 5, across(`${gold.dark}, ${gold.light} .3, ${gold.base} .6, ${gold.dark}`), edge(gold.outline, 2.2)) + times(7, index => at(0, -14 - index * 20, bulb, 0.55)) + rect(-18, -10, 36, 10, 3, gold.base, edge(gold.outline, 2)))) +
    path('M-82-146Q0-216 82-146L76-122Q0-186-76-122z', down(`${magenta.light}, ${magenta.dark}`), edge(gold.outline, 3)) + at(0, -184, path(star(5, 34, 17, 5), gold.base, edge(gold.outline, 3)) + path(star(5, 18, 9, 3), '#fff6c0')) + each([-50, -26, 26, 50], x => at(x, -156 + Math.abs(x) * 0.3, bulb, 0.6));

// A rope between golden posts, 120 wide.
export const rope = line('M-52-34Q0-8 52-34', red.outline, 7) + line('M-52-34Q0-8 52-34', red.base, 4) + each([-52, 52], x => at(x, 0, rod('M0 0v-36', gold.base, gold.outline, 2) + oval(0, 0, 10, 4, gold.base, edge(gold.outline, 1.4)) + disc(0, -40, 5, ballOf(gold), edge(gold.outline, 1.4))));
