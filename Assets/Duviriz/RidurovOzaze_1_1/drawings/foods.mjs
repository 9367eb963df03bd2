// The food, in layers. Pan, plate, tub and order all show these same drawings.
import { blueberry, strawberry } from '../../../../art/drawing/groceries.mjs';
import {
    at, byLevel, contact, down, each, edge, faint, flat, gleam, line, materials, mottled, oval, path, plate, radial, rect, rod, seededRandom, sideOf,
    times, wavyDisc,
} from '../../../../art/drawing/index.mjs';

export { blueberry, strawberry };

// ---- crêpes

const crepeOf = (dough, rim, browned, cover) =>
    at(0, 2.5, path(wavyDisc(58), rim, edge(rim, 1.2))) +
    path(wavyDisc(58), radial(dough), edge(rim, 1.2)) +
    flat(0, 0, 52, browned, mottled('.11 .19', cover)) +
    gleam('M-47-9q8-13 28-18', 2.5, 0.55);

const raw = crepeOf('#fffbe8 .6, #fff1c6 .9, #ffe6a6', '#dcb264', '#fdeab8', 0.5) + line('M-30 4c-4-20 58-22 58-4s-40 18-40 4 22-10 22-2', '#f0d28c', 2.5);
const setting = crepeOf('#fff0b8 .6, #ffe49a .88, #f7c468', '#d49a45', '#f6cd78', 0.46);
const golden = crepeOf('#ffdf88 .6, #ffd470 .88, #eda23c', '#bd6f1f', '#e89a34', 0.5);
const burnt = crepeOf('#8a5226 .4, #5e3218 .85, #2e170c', '#1e0f08', '#2a150b', 0.54) + line('M-26-8l14 6 6-8M8 10l12-5 12 6', '#ff7a2e', 1.5, faint(0.8));

const sugar = flat(0, 0, 50, '#fff', mottled('.5 .7', 0.42, 7), faint(0.9));
const drizzleCourse = 'M-44 2q2-16 16-21-14 26-6 33t20-14 12-21q-16 40-8 44t16-18 14-22q-10 30-4 35t14-9 8-13';
const drizzle = line(drizzleCourse, '#5a2a12', 4.5) + at(-0.8, -1, line(drizzleCourse, '#a3633a', 1.3));

// ---- toppings

const tier = outline => path(outline, radial('#fff .45, #f8e0d4', 0.38, 0.25, 0.8), edge('#c9997c', 1.4));
const swirl =
    tier('M-27-4c-3-12 10-16 27-16s30 4 27 16c-2 9-14 12-27 12s-25-3-27-12z') +
    tier('M-21-16c-2-10 8-14 21-15s23 2 21 11c-2 8-12 12-23 12s-18-2-19-8z') +
    tier('M-13-28c-1-8 8-10 11-14 2-3 2-6 1-9 9 3 16 11 15 19-1 6-8 10-15 10s-11-2-12-6z') +
    line('M3-41q4 9-5 15M13-22q-4 7-13 10M18-8q-4 8-14 11M-13-5q0 5 3 8', '#ecd0bf', 1.6);

function sprinkles(colours) {
    const random = seededRandom(5);
    const places = [[-18, -4], [-6, 1], [9, -1], [20, -8], [-13, -19], [-1, -15], [12, -19], [-5, -30], [6, -32]];
    return each(places, ([x, y], index) => at(x, y, line('M-2 0h4', colours[index % colours.length], 2.6), 1, random(-70, 70)));
}

const wafer = rod('M8-18l20-26', '#f2bf78', '#8a4c1c', 7) + line('M14-31l7 3M19-37l7 3M23-43l6 3', '#7a3f18', 2);

export const cream = lv =>
    [swirl, swirl + sprinkles(['#6b3416']), wafer + swirl + sprinkles(['#ff5f8f', '#3fb4f5', '#ffc42e', '#6cc548'])][lv - 1];

export const dippedStrawberry =
    strawberry + path('M-13 2q6 4 13 1t13-1C11 8 5 14 0 15.5-5 14-11 8-13 2z', down('#7a4020, #4a200c'), edge('#3a1808', 1.2)) +
    line('M-8 6l15 1M-5 10l9 1', '#fff3e2', 1.2);

function berries(lv) {
    const places = [[-32, 2, 24], [33, 1, -26], [1, 14, -4]];
    const shadows = each(places, ([x, y]) => oval(x + 1, y + 12, 13, 6, '#a8520a', faint(0.35)));
    const blue = lv > 1 ? each([[-45, 8], [46, 7], [-19, 19], [21, 19]], ([x, y]) => at(x, y, blueberry, 0.85)) : '';
    return shadows + each(places, ([x, y, turn]) => at(x, y, lv > 2 ? dippedStrawberry : strawberry, 1.12, turn)) + blue;
}

// ---- coffee. A cup stands on 0,0.

export function cup(lv, contents = '') {
    const material = [materials.teal, materials.yellow, materials.navy][lv - 1];
    const trim = lv > 2 ? materials.gold.base : '#fff';
    const decor = [
        line('M-31-29q31 22 62 0', trim, 3.5, faint(0.9)),
        line('M-24-22h0M-12-12h0M0-18h0M12-12h0M24-22h0', trim, 6),
        line('M-31-29q31 22 62 0M-25-15q25 18 50 0', trim, 2.5),
    ][lv - 1];
    return (
        at(0, -2, plate({ radius: 42 }), '1 .72') + contact(2, 1, 28, 11) +
        rod('M30-38c22-6 22 24-4 25', material.base, material.outline, 6) +
        path('M-34-46C-34-18-26-2-14 2q14 5 28 0C26-2 34-18 34-46z', sideOf(material), edge(material.outline, 1.8)) + decor +
        oval(0, -46, 34, 17, lv > 2 ? trim : '#fff', edge(material.outline, 1.8)) +
        oval(0, -46, 29.5, 13.5, down('#b9c6dc, #f4f8ff')) + contents
    );
}

const brew = (y, radius) => oval(0, y, radius, radius * 0.43, radial('#6b3416 .55, #8a4a20 .8, #cf9254'));
const latteArt = [
    line('M-16-45c0-8 30-9 31 0s-21 7-21 1 11-4 11-1', '#dca468', 2.2),
    oval(0, -45, 25, 10.5, '#c98846') + path('M0-37c-20-7-17-16-7-15q5 0 7 4 2-4 7-4c10-1 13 8-7 15z', '#fff6e4'),
    at(0, -45, swirl + sprinkles(['#8a4a20']), '.85 .62') + at(17, -58, rect(-5, -9, 10, 18, 2, '#5a2a12', edge('#3a1808', 1)), 1, 28),
];

export const foods = {
    crepe_raw: raw,
    crepe_setting: setting,
    crepe_golden: golden,
    crepe_burnt: burnt,
    crepe: [golden, golden + sugar, golden + sugar + drizzle],
    cream: byLevel(lv => oval(2, 3, 30, 11, '#a8520a', faint(0.4)) + at(0, 0, cream(lv), 0.95)),
    berries: byLevel(berries),
    cup: byLevel(lv => cup(lv)),
    cup_half: byLevel(lv => cup(lv, brew(-41, 20))),
    coffee: byLevel(lv => cup(lv, brew(-45, 28) + latteArt[lv - 1])),
};

export const beans = times(9, index => {
    const [x, y] = [((index % 5) - 2) * 9 + (index > 4 ? 4 : 0), index > 4 ? -8 : 0];
    return at(x, y, oval(0, 0, 5.5, 4, '#7a4020', edge('#3a1808', 1)) + line('M-3 0h6', '#3a1808', 1), 1, index * 50);
});
