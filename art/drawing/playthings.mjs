// Animals, toys and party things: each is drawn around its middle, and is about 100 across.
import { cheeks, eyes, moods } from './cook.mjs';
import {
    across, at, ballOf, clip, disc, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, rect, rod,
    round, sideOf, solid, times,
} from './screens.mjs';
import { goldStar } from './treasure.mjs';

const { china, gold, green, ivory, lilac, orange, pine, pink, red, teal, wood, yellow } = materials;
const ink = '#3a1c1c';
const raspberry = material('#ff9ac0', '#f0407c', '#b81c54', '#6e0c30');
const violet = material('#dcb4ff', '#a660ec', '#7030b8', '#421a74');

// ---- soft toys, which sit and look at us

const bead = disc(0, 0, 4.2, ink) + disc(-1.4, -1.6, 1.5, '#fff');
const plush = (fur, { ears, belly = fur.light, face, paws = fur }) =>
    ears + mirrored(at(25, 36, solid('M-11-4a13 12 0 1 1 22 6q-4 10-14 8-12-2-8-14z', paws, 3) + oval(2, 2, 6, 6.5, paws.light), 1, 14)) + solid('M-24 10C-30 44-16 48 0 48S30 44 24 10z', fur, 3, ballOf) + oval(0, 28, 14, 15, belly) +
    mirrored(at(24, 16, solid('M-8-8Q8-10 12 4 14 16 4 16-6 12-8-8z', paws, 3), 1, -16)) + solid('M-32-14C-32-40-16-46 0-46S32-40 32-14C32 6 16 12 0 12S-32 6-32-14z', fur, 3.2, ballOf) + face;
const ear = (fur, inside) => mirrored(disc(25, -37, 12, ballOf(fur), edge(fur.outline, 3)) + disc(25, -36, 5.5, inside));
const muzzle = oval(0, -4, 13, 10, '#fff0d4') + path('M-5-10q5-3 10 0 0 4-5 6-5-2-5-6z', ink) + line('M0-4v4M-6 1q6 4 12 0', ink, 2);
const gaze = mirrored(at(14, -17, bead)) + mirrored(oval(23, -7, 5, 3.4, '#ff7c90', faint(0.55)));
export const teddy = plush(wood, { ears: ear(wood, pine.light), belly: pine.light, face: muzzle + gaze + at(0, 15, solid('M0 0-14-7V7zM0 0 14-7V7z', red, 2.4) + disc(0, 0, 4, red.light, edge(red.outline, 1.8))) });
export const toyPanda = plush(china, { ears: ear(materials.iron, '#2c2e3f'), belly: '#fff', paws: materials.iron, face: mirrored(at(14, -16, oval(0, 0, 9, 11, '#3c3e54'), 1, -24)) + muzzle + gaze });
export const frog =
    plush(green, { ears: mirrored(disc(18, -42, 13, ballOf(green), edge(green.outline, 3)) + disc(18, -43, 8, '#fff', edge(green.outline, 1.6)) + disc(17, -42, 4.4, ink) + disc(15.5, -44, 1.5, '#fff')), belly: '#f4ffc8', face: line('M-18-8Q0 8 18-8', green.outline, 3.2) + mirrored(oval(22, -8, 5, 3.4, '#ff7c90', faint(0.6)) + disc(4, -18, 1.5, green.outline)) });
export const toyUnicorn =
    plush(china, { ears: mirrored(solid('M14-40 30-54q4 12-2 22z', china, 2.8)) + at(0, -48, solid('M-7 6 0-20 7 6z', gold, 2.6) + line('M-4-4 4-7', gold.outline, 2)), belly: pink.light,
        face: oval(0, -3, 15, 9, pink.light) + mirrored(disc(5, -4, 1.6, pink.outline)) + line('M-5 3q5 3 10 0', pink.outline, 2) + gaze + solid('M-2-46C-20-52-32-34-30-18-22-16-18-22-18-30-8-28-2-36-2-46z', lilac, 2.6) + solid('M0-46C10-50 18-42 16-34 8-32 2-38 0-46z', pink, 2.4) });

// ---- animals that sit. Their paws are at 0,46.

const brown = material('#e8b884', '#c4854c', '#94572a', '#5a2f14');
export const dog = at(0, 46,
    rod('M15-6C38-6 36-30 30-36', brown.base, brown.outline, 8) + solid('M-17 0C-24-22-14-38 0-38S24-22 19 0z', brown, 2.6) + path('M-9 0Q-12-24 0-26 12-24 9 0z', '#fff0dc') + placed(oval(0, 0, 8, 5, '#fff0dc', edge(brown.outline, 2.2)), [[-8, -2], [8, -2]]) +
    at(0, -54, solid('M-68 8C-68-40-38-60 0-60S68-40 68 8C68 44 36 60 0 60S-68 44-68 8z', brown, 5, ballOf) + path('M0-58C14-40 12 4 34 30 24 54-24 54-34 30-12 4-14-40 0-58z', '#fff0dc') + cheeks + eyes(moods.glad) + mirrored(solid('M40-50C70-62 92-30 84 6 78 26 62 20 60 2 58-18 50-32 40-50z', wood, 5)) +
        path('M-12 17q12-6 24 0-1 11-12 14-11-3-12-14z', ink) + line('M0 30v7M-16 39q9 8 16-2 7 10 16 2', ink, 4) + path('M-8 43q8 18 16 0z', '#ff7c8a', edge(ink, 2.6)), 0.46) +
    at(0, -30, line('M-16 0q16 8 32 0', red.outline, 7) + line('M-16 0q16 8 32 0', red.base, 4) + disc(0, 7, 4.5, gold.base, edge(gold.outline, 1.6))), 1.08);

export const cat = at(0, 46,
    rod('M16-6C42-4 40-30 30-40', yellow.base, yellow.outline, 8) + line('M36-22l6 1M33-34l5-2', orange.dark, 3) + solid('M-17 0C-24-22-14-38 0-38S24-22 19 0z', yellow, 2.6) + line('M17-22l-7 2M18-12l-6 0', orange.dark, 3) + placed(oval(0, 0, 8, 5, yellow.light, edge(yellow.outline, 2.2)), [[-8, -2], [8, -2]]) +
    at(0, -52, mirrored(solid('M18-52Q40-84 64-88q10 30 0 66z', yellow, 5) + path('M34-50Q46-70 57-73q5 18 1 38z', pink.base)) + solid('M-68 8C-68-40-38-60 0-60S68-40 68 8C68 44 36 60 0 60S-68 44-68 8z', yellow, 5, ballOf) + line('M-16-54l2 18M0-58v26M16-54l-2 18M-66 0l14 3M66 0l-14 3', orange.dark, 7) +
        oval(0, 35, 28, 21, '#fff3dc') + cheeks + eyes(moods.glad) + path('M-9 19q9-4 18 0 0 7-9 10-9-3-9-10z', pink.dark, edge(ink, 2.6)) + line('M0 30v6M-16 38q9 8 16-2 7 10 16 2', ink, 4) + mirrored(line('M52 26l28-5M52 35l26 5', '#fff', 4.5)), 0.45) +
    at(0, -28, line('M-16 0q16 8 32 0', red.outline, 7) + line('M-16 0q16 8 32 0', red.base, 4) + disc(0, 7, 4.5, gold.base, edge(gold.outline, 1.6))), 1.06);

const coat = material('#fff2dc', '#f2d2a4', '#cc9c64', '#7e5228');
// It walks to the left.
const camelNeck = 'M-8 2C-32 10-34-12-37-34';
export const camel = at(4, 4,
    rod('M30 2 34 38', coat.dark, coat.outline, 7) + rod('M-10 4-8 40', coat.dark, coat.outline, 7) + rod('M40-8q9 6 6 20', coat.base, coat.outline, 3) + disc(46, 13, 3.6, wood.base, edge(coat.outline, 1.8)) + line(camelNeck, coat.outline, 21) +
    solid('M-20 2C-22-10-14-14-8-16-6-28-1-40 6-40S16-28 18-22C20-32 24-40 30-38 38-36 38-22 40-14 48 2 42 16 28 16H-6C-16 14-20 8-20 2z', coat, 3.2) + line(camelNeck, coat.base, 15) + line('M-34-28Q-33-10-24 0', coat.light, 4, faint(0.8)) +
    solid('M-30-46C-26-36-32-28-42-29-52-28-58-30-57-36-56-42-46-42-42-46-38-50-32-51-30-46z', coat, 3) + solid('M-33-48q1-8 7-7 1 7-4 10z', coat, 2.2) + placed(disc(0, 0, 5, wood.base), [[6, -38, 0.9], [30, -37, 0.8], [-32, -50, 0.7]]) +
    rod('M-16 8-18 42', coat.base, coat.outline, 8) + rod('M24 8 22 42', coat.base, coat.outline, 8) + each([-18, 22], x => rect(x - 6, 38, 12, 7, 3, wood.base, edge(coat.outline, 2))) + disc(-41, -40, 2.6, ink) + line('M-56-34q5 3 9 0', coat.outline, 2) +
    line('M-48-43-47-30M-47-37-33-36', red.outline, 4.4) + line('M-48-43-47-30M-47-37-33-36', red.base, 2.2));

// A gilded horse that gallops to the left, as on a carousel; its pole is the ride's own.
const horseCoat = material('#ffffff', '#f8ecff', '#cbb4e8', '#6c4a94');
const hoof = (x, y, turn) => at(x, y, rect(-5.5, -3, 11, 8, 2.5, gold.base, edge(gold.outline, 2)), 1, turn);
export const carouselHorse =
    rod('M18 10 34 22 46 16', horseCoat.dark, horseCoat.outline, 8) + hoof(47, 16, -70) + rod('M-14 10-30 24-26 38', horseCoat.dark, horseCoat.outline, 8) + hoof(-26, 40, -10) +
    solid('M30-12C46-22 54-8 48 6 54 10 48 24 36 22 42 10 40 0 28-2z', violet, 2.8) +
    round(solid('M-34-14C-38-22-38-26-34-32L-44-25C-50-20-55-28-50-33L-32-49C-26-56-14-52-12-44-8-32-2-24 8-22 22-24 34-18 34-4 34 12 20 18 6 17-12 20-28 12-34-14z', horseCoat, 3), 4, '#5a2a8a', 0.35, 0.1) +
    solid('M-30-50C-20-62-6-54-6-46 0-42 2-32-2-28 2-22-2-14-10-16-6-26-12-40-22-44-28-44-32-46-30-50z', violet, 2.6) + solid('M-26-50-28-61-18-54z', horseCoat, 2.4) +
    rod('M22 10 18 26 28 38', horseCoat.base, horseCoat.outline, 9) + hoof(29, 40, -30) + rod('M-22 8-40 14-46 6', horseCoat.base, horseCoat.outline, 9) + hoof(-47, 4, 130) +
    solid('M-8-20Q6-14 20-20L24 4Q8 12-8 6z', raspberry, 2.6) + line('M-7 2Q8 8 23 0', gold.base, 3.4) + solid('M-6-24Q6-14 20-24 18-14 8-14-4-14-6-24z', gold, 2.4) + disc(-37, -37, 2.8, ink) + disc(-38, -38, 1, '#fff') + line('M-47-28-34-25M-36-46-35-26', gold.outline, 4.4) + line('M-47-28-34-25M-36-46-35-26', gold.base, 2.2);

// ---- the fair

const stripedBox = material('#ff8a7c', '#f0433c', '#b82028', '#74101c');
const kernel = path('M-7 3q-7-5 1-9 2-7 8-2 8-1 5 6 2 7-5 6-6 4-9-1z', '#fff6d0', edge('#d09030', 2)) + line('M-3-3q4-4 7 0', '#ffffff', 2.4);
export const popcorn =
    placed(kernel, [[-22, -16], [22, -16], [-8, -22], [9, -22], [-16, -32, 0.95], [0, -36], [16, -31, 0.95], [-3, -46, 0.85], [28, -8, 0.9], [-28, -8, 0.9], [0, -14], [-12, -10], [13, -10]]) +
    path('M-32-8H32L24 48H-24z', '#fffaf0') + each([-28, -4, 20], (x, index) => path([`M-32-8h13l3 56h-8z`, 'M-6.5-8H6.5L5 48H-5z', 'M32-8H19l-3 56h8z'][index], stripedBox.base)) + path('M-32-8H32L24 48H-24z', across('#ffffff40, #ffffff00 .4, #5a0c2a40'), edge(stripedBox.outline, 3.4)) + at(0, 20, goldStar, 0.5);

export const lollipop =
    rod('M0 10V50', '#fff', '#a890b0', 5) + disc(0, -16, 33, ballOf(pink), edge(pink.outline, 3.2)) +
    group(times(6, index => at(0, -16, path('M0 0C10-6 12-22 2-36L22-32C30-16 16 0 0 0z', ['#fff', '#ffe14a', '#7fe0ff'][index % 3], faint(0.95)), 1, index * 60)), clip(disc(0, -16, 31.5, '#000'))) + disc(0, -16, 33, 'none', edge(pink.outline, 3.2)) + gleam('M-23-24q4-12 14-15', 5, 0.85) +
    at(0, 20, solid('M0 0-15-8-13 8zM0 0 15-8 13 8z', teal, 2.6) + disc(0, 0, 4.4, teal.light, edge(teal.outline, 1.8)));

export const sweet = at(0, 0,
    mirrored(solid('M20 0 44-20Q40-8 50-4 42 2 48 14 38 12 36 22z', red, 3) + line('M28 0 42-8M28 2 40 10', red.outline, 2.4)) + disc(0, 0, 26, ballOf(red), edge(red.outline, 3.2)) +
    group(line('M-26 14Q-4 0-8-26M-8 28Q14 8 12-24M14 26Q28 10 28-8', '#fff2dc', 7), clip(disc(0, 0, 24.5, '#000'))) + gleam('M-17-8q4-8 11-10', 4.5, 0.85), 1, -24);

const masked = (tone, isSad) =>
    round(solid('M-27-28Q0-18 27-28C34 4 20 32 0 36-20 32-34 4-27-28z', tone, 3), 4, '#4a2a00', 0.35, 0.12) + mirrored(path(isSad ? 'M6-4Q14-14 21-2 13 0 6-4z' : 'M6-4Q14-14 21-4 13-7 6-4z', ink)) +
    path(isSad ? 'M-13 20Q0 4 13 20 0 14-13 20z' : 'M-15 8Q0 16 15 8 11 28 0 28T-15 8z', ink) + (isSad ? path('M14 2q5 8 0 10-5-2 0-10z', '#8fe0ff', edge('#2a7ab0', 1.4)) : '') + mirrored(line('M9-14q7-5 13 0', tone.outline, 2.6));
export const masks = at(22, 10, masked(violet, true), 0.9, 12) + at(-17, -6, masked(gold), 1, -10);

export const kite = at(0, 0,
    line('M0 40q14 8 4 16t-10 14', '#fff', 3) + placed(solid('M0 0-9-5-8 5zM0 0 9-5 8 5z', red, 2), [[7, 50, 1, 30]]) + solid('M0-50 34-8 0 42-34-8z', materials.blue, 3.2) + path('M0-50 34-8H0z', yellow.base) + path('M0-8V42L-34-8z', red.base) + path('M0-8H34L0 42z', green.base) + line('M0-48V40M-32-8H32', '#fff', 3) + path('M0-50 34-8 0 42-34-8z', 'none', edge('#1c3a7a', 3.2)), 1, 24);

export const paperLantern =
    line('M0-50v8M0 42v6', gold.outline, 4) + solid('M-30-28Q-46 2-30 32H30Q46 2 30-28z', red, 3.2, ballOf) + line('M-15-28Q-23 2-15 32M0-28V32M15-28Q23 2 15 32', '#ffb45c', 3, faint(0.8)) + oval(0, 2, 17, 24, '#ffe27a', faint(0.4)) + rect(-22, -38, 44, 11, 4, faceOf(gold), edge(gold.outline, 2.8)) + rect(-20, 31, 40, 10, 4, faceOf(gold), edge(gold.outline, 2.8)) + line('M-6 46v8M0 47v10M6 46v8', gold.dark, 3);

export const butterfly =
    mirrored(solid('M3-6C10-42 46-50 48-28 50-8 26 4 3 2z', orange, 3.2) + solid('M3 2C24 2 38 14 32 30 22 46 6 26 3 8z', pink, 3) + disc(32, -27, 6.5, yellow.light, edge(orange.outline, 2)) + disc(19, -17, 4, yellow.light) + disc(21, 21, 5, '#fff')) +
    rod('M0-14V26', '#5a3a4a', '#2a1424', 4) + line('M-2-18Q-6-34-16-38M2-18Q6-34 16-38', '#2a1424', 3) + disc(-16, -38, 3, '#2a1424') + disc(16, -38, 3, '#2a1424');

export const bee = at(0, 0,
    mirrored(at(8, -14, oval(12, -8, 13, 20, '#e8f8ffd8', edge('#5a86b0', 2.8)), 1, 34)) + solid('M-26 8C-26-14-12-20 6-20S38-8 38 8 24 32 6 32-26 28-26 8z', yellow, 3.2, ballOf) + line('M6-18Q12 6 6 30M22-14Q28 6 22 26', '#3a2430', 8) + disc(-14, 3, 4.4, ink) + disc(-15.5, 1, 1.6, '#fff') +
    line('M-20 14q5 5 10 1', ink, 2.4) + line('M-14-14Q-22-28-32-28M-6-18Q-10-32-18-36', ink, 3) + path('M38 5l10 4-10 5z', ink), 1, 8);

// ---- tea

export const teapot =
    rod('M30-2C52-8 50 30 24 24', teal.base, teal.outline, 7) + solid('M-26 8C-38 6-36-18-50-20L-46-28C-28-26-30-8-22-8z', teal, 3) + solid('M-30 6C-30-18-16-24 2-24S34-18 34 6C34 28 22 38 2 38S-30 28-30 6z', teal, 3.2, ballOf) +
    oval(2, -22, 20, 6, teal.light, edge(teal.outline, 2.8)) + disc(2, -31, 6, ballOf(gold), edge(gold.outline, 2.4)) + line('M-28 10q30 14 61 0', gold.base, 4) + times(5, index => disc(-16 + index * 9, 1 + 2 * Math.sin(index * 1.57), 2.4, '#fff')) + rect(-14, 35, 32, 7, 3, teal.dark, edge(teal.outline, 2.4)) + gleam('M-21-4q3-10 11-13', 4.5, 0.8);
export const teaBowl = solid('M-40-14H40C40 14 24 34 0 34S-40 14-40-14z', china, 3.4, sideOf) + oval(0, -14, 40, 10, '#8cc46c', edge(china.outline, 3.2)) + line('M-36 0q36 18 72 0', materials.blue.base, 4) + rect(-14, 32, 28, 8, 3, china.base, edge(china.outline, 2.8)) + gleam('M-26 2q3 12 9 18', 4, 0.9);

// Meat and salad in a flatbread, wrapped in paper.
const bread = material('#ffeec4', '#f0cc8c', '#cc9850', '#7c5020');
export const wrap = at(0, 0,
    solid('M-24-22Q-30-46-14-42-8-54 4-46 16-54 20-42 32-42 26-22z', green, 3) + placed(rect(-8, -5, 16, 10, 4, '#a85428', edge('#5e2a10', 2)), [[-11, -31, 1, 20], [8, -34, 1, -16]]) + placed(disc(0, 0, 6.5, ballOf(red), edge(red.outline, 2)), [[-1, -24], [18, -27]]) +
    round(solid('M-30-22Q0-8 30-22L16 44Q0 52-14 44z', bread, 3.2, sideOf), 4, '#7a4a1a', 0.35, 0.1) + placed(oval(0, 0, 4, 2.6, bread.dark, faint(0.7)), [[-14, -2], [8, -4], [16, -10, 0.8]]) + solid('M-22 8Q0 20 22 8L14 46Q0 54-13 46z', ivory, 2.8) + line('M-18 18Q0 28 19 18M-16 27Q0 36 17 27', red.base, 4.5), 1, 10);

// By the names under which things.mjs lists them.
export const playthings = {
    frog, cat, dog, popcorn, lollipop, kite, butterfly, teapot, 'teddy-bear': teddy, panda: toyPanda, unicorn: toyUnicorn, 'two-hump-camel': camel, 'carousel-horse': carouselHorse, candy: sweet, 'performing-arts': masks, 'red-paper-lantern': paperLantern,
    honeybee: bee, 'teacup-without-handle': teaBowl, 'stuffed-flatbread': wrap,
};
