// What is cooked, served or taken along: each thing is drawn around its middle, and is about 100 across.
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, radial, rect,
    rod, round, sideOf, solid, times,
} from './screens.mjs';

const { china, gold, green, iron, ivory, pine, pink, red, steel, teal, wood, yellow } = materials;
const leaf = material('#c4f48a', '#74c83c', '#3c8f2a', '#1f5c1c');
const crust = material('#ffdf9c', '#f0ac50', '#c4702a', '#7c3c10');
const cocoa = material('#c07a48', '#8a4a24', '#5c2a12', '#38160a');
const shaded = (drawing, size = 5, dark = '#7a1c3a') => round(drawing, size, dark, 0.36, 0.12);

// ---- baked

export const pie =
    solid('M-46 4h92l-12 32q-2 6-10 6h-48q-8 0-10-6z', red, 3.2, sideOf) + line('M-30 10l7 28M-10 10l3 30M10 10l-3 30M30 10l-7 28', red.outline, 2.4, faint(0.5)) +
    shaded(solid('M-46 4C-44-26-24-38 0-38S44-26 46 4Q0 16-46 4z', crust, 3.2, ballOf), 6, '#8a3a0a') + line('M-12-22 0-12M12-22 0-12M0-28V-14M-24-8l8 5M24-8l-8 5', crust.outline, 4) +
    times(9, index => at(-46 + index * 11.5, 4 + 5 * Math.sin((index / 8) * Math.PI), disc(0, 0, 7.5, ballOf(crust), edge(crust.outline, 2.2)))) + gleam('M-33-12q6-14 18-18', 4.5, 0.7);
export const baguette = at(0, 0,
    shaded(solid('M-52 0C-52-14-40-16-28-16H28C40-16 52-14 52 0S40 16 28 16H-28C-40 16-52 14-52 0z', crust, 3.4), 5, '#8a3a0a') + each([-32, -11, 10, 31], x => at(x, 0, path('M-8-9Q8-6 9 9-6 6-8-9z', '#ffeec0', edge(crust.outline, 2)))) + gleam('M-40-9h14', 4, 0.7), 1.04, -38);
const frosting = (y, width) => path(`M${-width} ${y}h${2 * width}v7${`a${width / 6} 8 0 0 1 ${-width / 3} 0`.repeat(6)}z`, '#fff', edge(pink.outline, 2.2));
export const birthdayCake =
    each([-18, 0, 18], (x, index) => rod(`M${x}-18v-14`, [teal, yellow, red][index].base, [teal, yellow, red][index].outline, 5) + at(x, -39, path('M0-9Q7 0 0 5-7 0 0-9z', '#ffb52c', edge('#d0600a', 1.8)))) +
    rect(-30, -18, 60, 28, 6, sideOf(pink), edge(pink.outline, 3)) + rect(-44, 6, 88, 36, 7, sideOf(pink), edge(pink.outline, 3)) + frosting(-18, 30) + frosting(6, 44) + line('M-42 38H42', '#fff', 6, 'stroke-dasharray="0.1 9"') + placed(disc(0, 0, 4.5, ballOf(red), edge(red.outline, 1.6)), [[-28, 4], [0, 5], [28, 4]]) +
    oval(0, 44, 52, 6, faceOf(china), edge(china.outline, 2.6));
export const pretzel = (course => line(course, crust.outline, 20) + line(course, crust.base, 14) + line(course, crust.light, 4, faint(0.7)))('M-12-2C18 34 46 10 40-16 34-40 8-36 0-20-8-36-34-40-40-16-46 10-18 34 12-2') +
    line('M-8 3-28 34M8 3 28 34', crust.outline, 17) + line('M-8 3-28 34M8 3 28 34', crust.base, 11) + placed(rect(-2.5, -2.5, 5, 5, 1.5, '#fff', edge('#c8b090', 1)), [[-38, -10, 1, 20], [-26, -30, 1, 40], [26, -31], [39, -8, 1, 30], [28, 12, 1, 60], [-28, 12], [0, 10, 1, 20], [12, -28, 1, 10]]);
export const chocolate = at(0, 0,
    rect(-30, -48, 60, 92, 5, faceOf(cocoa), edge(cocoa.outline, 3.2)) + times(6, index => rect(-25 + (index % 2) * 26, -43 + Math.floor(index / 2) * 22, 24, 19, 3, down(`${cocoa.light}, ${cocoa.base}`), edge(cocoa.outline, 1.8))) +
    solid('M-35 8-24 2-14 9-3 2 8 9 19 2 35 8V46H-35z', red, 3) + line('M-33 18H33', gold.base, 4) + line('M-33 38H33', gold.base, 4), 1, 12);
export const custard =
    oval(0, 32, 50, 10, faceOf(china), edge(china.outline, 3)) + shaded(solid('M-26-24H26L38 26Q0 40-38 26z', yellow, 3.2, sideOf), 5, '#8a4a00') + solid('M-27-24Q0-34 27-24L31-6Q22 4 17-5 10 12 2 0-6 14-13-2-22 6-31-6z', material('#d8843c', '#b0561c', '#7c340c', '#4c1c04'), 2.6) + gleam('M-14-22h16', 3.6, 0.7);

// ---- served

const rim = solid('M-44-6H44C42 26 26 40 0 40S-42 26-44-6z', china, 3.4, sideOf) + line('M-38 8q38 16 76 0', teal.base, 4.5) + gleam('M-32 4q2 12 8 18', 4, 0.8);
export const salad =
    shaded(placed(solid('M0 6C-16 2-22-14-14-24-8-32 8-32 14-24 22-14 16 2 0 6z', leaf, 2.6), [[-28, -12, 1, -34], [28, -12, 1, 34], [-12, -22, 1.05, -8], [13, -22, 1.05, 10], [0, -10]]), 3, '#0c4a1c') +
    placed(disc(0, 0, 9.5, ballOf(red), edge(red.outline, 2.4)) + gleam('M-4-3q1-3 4-3', 2.4), [[-20, -14], [20, -18], [2, -30, 0.85]]) + placed(oval(0, 0, 9, 6, '#f4ffd0', edge(leaf.outline, 2.4)), [[-2, -12, 1, 10], [32, -8, 0.9, 30], [-34, -8, 0.9, -30]]) + rim;
export const noodles =
    line('M-24-44 20-2M-12-50 28-6', wood.outline, 7) + line('M-24-44 20-2M-12-50 28-6', pine.base, 4) + oval(0, -6, 44, 14, '#c8702a', edge(china.outline, 3)) + line('M-30-6q8-10 16 0t16 0 16 0 10-2M-24 0q8-9 16 0t16 0 14 0', '#ffe08a', 5) +
    at(-20, -10, oval(0, 0, 10, 8, '#fff', edge('#c8b090', 2)) + disc(0, 0, 4.5, gold.base)) + placed(line('M0 0h4', leaf.base, 4), [[8, -12], [16, -4], [0, -2]]) + solid('M-44-6C-30 10 30 10 44-6 42 26 26 40 0 40S-42 26-44-6z', red, 3.4, sideOf) + line('M-36 14q36 14 72 0', gold.base, 4) + rect(-15, 38, 30, 8, 3, red.dark, edge(red.outline, 2.6));
export const taco =
    shaded(placed(disc(0, 0, 13, ballOf(leaf), edge(leaf.outline, 2.6)), [[-36, -8], [-20, -26], [2, -33], [24, -26], [38, -8]]), 3, '#0c4a1c') + placed(disc(0, 0, 8, ballOf(red), edge(red.outline, 2.2)), [[-26, -18], [12, -32], [32, -18]]) + placed(rect(-8, -5, 16, 10, 4, '#9a4a24', edge('#54200c', 2)), [[-10, -30, 1, -20], [26, -26, 1, 40]]) +
    shaded(solid('M-48 30C-50-2-28-22 0-22S50-2 48 30Q0 38-48 30z', yellow, 3.4, ballOf), 6, '#8a4a00') + placed(disc(0, 0, 2.2, yellow.dark), [[-24, 8], [-8, 18], [12, 4], [26, 16], [0, -8], [-30, 22], [16, 26]]) + gleam('M-36 8q6-14 18-20', 4.5, 0.8);
export const drumstick = at(0, 0,
    rod('M14 16 36 38', ivory.base, ivory.outline, 9) + placed(disc(0, 0, 7.5, ivory.base, edge(ivory.outline, 2.8)), [[42, 36], [35, 43]]) + line('M14 16 34 36', ivory.base, 9) +
    shaded(solid('M24 20C12 36-10 34-28 22-48 8-48-22-28-36-8-48 20-40 28-20 34-6 32 10 24 20z', material('#f0a868', '#cc6c30', '#8e4014', '#562006'), 3.4, ballOf), 7, '#5a1a00') + gleam('M-30-12q2-14 14-19', 5.5, 0.7) + line('M2 18q10-4 14-12', '#8e4014', 3, faint(0.7)));
export const riceBall = shaded(solid('M0-42C16-42 44 16 44 28 44 40 30 42 0 42S-44 40-44 28C-44 16-16-42 0-42z', china, 3.4, ballOf), 6, '#5a6a9a') + rect(-17, 10, 34, 33, 3, '#27403a', edge('#122018', 2.8)) + placed(line('M-2 0h4', '#c4cce0', 3), [[-16, -8], [8, -20], [20, 4], [-28, 18], [0, -30], [28, 24], [-6, 2]]);
const dumpling = tone => disc(0, 0, 16, ballOf(tone), edge(tone.outline, 3)) + gleam('M-9-3q1-6 6-7', 3.4, 0.8);
export const dango = rod('M0-44V50', pine.base, wood.outline, 4) + at(0, -28, dumpling(pink)) + at(0, 0, dumpling(china)) + at(0, 28, dumpling(material('#dcf4a8', '#a4d060', '#6c9c30', '#3c641c')));
export const takeaway =
    rod('M14-24 40-52M24-20 50-44', pine.base, wood.outline, 3.6) + line('M-10-26q6-12 12 0t12 0 8 0', '#ffd870', 7) + solid('M-36-20H36L27 40Q26 46 20 46H-20Q-26 46-27 40z', china, 3.4, sideOf) + path('M-36-20-20-30H20L36-20-6-8z', '#fff', edge(china.outline, 2.8)) + line('M-34-12Q0-56 34-12', steel.dark, 3) +
    at(0, 18, path('M-14-6 0-14 14-6H9V2h7L0 2-16 2h7v-8z', red.base) + rect(-10, 2, 20, 12, 1, red.base) + rect(-3, 5, 6, 9, 1, '#fff'));
export const cheeseWedge =
    solid('M-46 8 22-30Q46-22 46 4V34H-46z', gold, 3.4) + path('M-46 8 22-30Q46-22 46 4z', '#ffec90', edge(gold.outline, 3)) + placed(oval(0, 0, 8, 7, gold.dark, edge(gold.outline, 2)), [[-26, 22], [4, 17, 0.8], [28, 24, 1.1], [14, -12, '.9 .6']]);
export const butter =
    oval(0, 24, 50, 11, faceOf(china), edge(china.outline, 3)) + solid('M-32-8 14-18 36-6V18L-10 28-32 16z', material('#fff6a8', '#ffe060', '#e8b42c', '#946410'), 3.2) + path('M-32-8 14-18 36-6-10 4z', '#fffbd0', edge('#946410', 2.2)) + line('M-10 4V27', '#946410', 2.2) + at(20, -14, path('M-10 4Q-10-8 4-6 12 0 4 8-4 10-10 4z', '#fff6a8', edge('#946410', 2.2)));
export const salt =
    solid('M-22-16H22L28 38Q28 46 20 46H-20Q-28 46-28 38z', material('#ffffff', '#e4f4ff', '#a8c8e4', '#5a80a8'), 3.2, sideOf) + path('M-24 6H24L27 38Q27 43 20 43H-20Q-27 43-27 38z', '#fff') + solid('M-22-18C-22-44 22-44 22-18z', steel, 3.2, ballOf) + placed(disc(0, 0, 2.4, iron.dark), [[-8, -29], [0, -33], [8, -29], [0, -25]]) + gleam('M-17-6l-3 34', 4.5, 1);

// ---- from the garden, for the table

export const avocado = at(0, 0, solid('M0-48C20-48 20-20 32-2 44 20 30 46 0 46S-44 20-32-2C-20-20-20-48 0-48z', material('#7cb04c', '#3c7c28', '#245414', '#143408'), 3.4) + path('M0-40C14-40 14-16 25 1 35 20 24 39 0 39S-35 20-25 1C-14-16-14-40 0-40z', radial('#fcffc8 .4, #d4ec7c')) + disc(0, 16, 15, ballOf(cocoa), edge(cocoa.outline, 2.8)) + gleam('M-8 11q2-6 7-7', 3.6, 0.8), 1, 14);
export const pepper =
    shaded(solid('M0-24C14-36 44-32 42-4 42 22 32 42 18 44 10 46 6 40 0 42-6 40-10 46-18 44-32 42-42 22-42-4-44-32-14-36 0-24z', leaf, 3.4, ballOf), 6, '#0c4a1c') + line('M-2-20Q-16 8-8 36M4-20Q18 8 10 36', leaf.outline, 2.8, faint(0.6)) + solid('M-12-27Q0-36 12-27 8-18 0-22-8-18-12-27z', green, 2.4) + rod('M0-27Q0-42 9-46', green.base, green.outline, 5) + gleam('M-32-6q1-12 9-15', 5, 0.75);
export const peach =
    shaded(solid('M0-30C22-42 46-22 44 6 42 32 20 44 0 42-20 44-42 32-44 6-46-22-22-42 0-30z', material('#ffd8a0', '#ffa070', '#f0644c', '#98382c'), 3.2, ballOf), 7) + line('M0-30Q-14-4-2 20', '#d8503c', 3, faint(0.7)) + rod('M0-30l2-9', wood.base, wood.outline, 4) + solid('M3-36C14-52 34-50 42-42 32-30 14-28 3-36z', leaf, 2.6) + gleam('M-33-4q3-13 13-17', 5, 0.75);
export const mango = at(0, 2, shaded(solid('M-20-36C10-50 44-22 46 6 46 32 18 44-6 36-34 28-50 2-42-18-38-28-30-32-20-36z', material('#ffe47a', '#ffa838', '#ec5c30', '#8c2c14'), 3.2, ballOf), 7) + rod('M-22-35-27-44', wood.base, wood.outline, 4) + solid('M-25-42C-14-56 6-52 12-44 0-34-14-34-25-42z', leaf, 2.6) + gleam('M-30-12q5-12 15-15', 5, 0.75));
export const corn =
    shaded(solid('M0-50C18-44 22-14 18 30H-18C-22-14-18-44 0-50z', gold, 3.2, sideOf), 4, '#8a4a00') + group(times(9, row => line(`M-22 ${row * 10 - 42}h44`, gold.outline, 1.8, faint(0.6))) + line('M-11-50V34M0-52V34M11-50V34', gold.outline, 1.8, faint(0.6)), clip(path('M0-50C18-44 22-14 18 30H-18C-22-14-18-44 0-50z', '#000'))) +
    mirrored(solid('M0 50C-30 44-36 10-30-24-16-8-4 14 0 50z', leaf, 3) + line('M-5 38Q-20 18-26-8', leaf.light, 2.6)) + gleam('M-8-36q-4 10-4 20', 3.6, 0.8);
export const mushroom = solid('M-14 4h28q0 22 6 34 2 8-20 8t-20-8q6-12 6-34z', ivory, 3.2, sideOf) + oval(0, 6, 28, 7, ivory.dark, edge(ivory.outline, 2.4)) + shaded(solid('M-46 6C-44-28-22-42 0-42S44-28 46 6Q24 14 0 6-24 14-46 6z', material('#e8b48c', '#bc7848', '#845024', '#4e2c10'), 3.4, ballOf), 6, '#4a1a00') + gleam('M-32-10q5-14 18-19', 5, 0.7);
export const olive = at(0, 0, oval(0, 0, 30, 38, ballOf(material('#d4e07c', '#98a838', '#647018', '#3c4408')), edge('#3c4408', 3.2)) + disc(0, -26, 10, red.base, edge('#3c4408', 2.8)) + gleam('M-17-6q1-12 7-16', 5, 0.8), 1, 24);
export const coconut =
    shaded(disc(0, 2, 45, ballOf(material('#a87850', '#7c5030', '#50301a', '')), edge('#341c0c', 3.4)), 5, '#2a0c00') + line('M-34 18q10 14 24 18M34 14q-6 16-20 24M-38 2q0 6 2 12M38-2q1 6-1 10', '#b88c60', 3) + oval(0, -12, 36, 21, '#fff', edge('#341c0c', 3)) + oval(0, -10, 27, 14, down('#cfe4f4, #f4fbff'), edge('#b8cce0', 1.6));

// By the names under which things.mjs lists them.
export const meals = {
    pie, pretzel, custard, taco, dango, butter, salt, avocado, peach, mango, mushroom, olive, coconut, 'baguette-bread': baguette, 'birthday-cake': birthdayCake, 'chocolate-bar': chocolate, 'green-salad': salad, 'steaming-bowl': noodles, 'meat-on-bone': drumstick,
    'rice-ball': riceBall, 'takeout-box': takeaway, 'cheese-wedge': cheeseWedge, 'bell-pepper': pepper, 'ear-of-corn': corn,
};
