// The fairground's booths and places, each standing on 0,0.
import {
    across, at, ballOf, clip, disc, down, each, edge, faint, glow, group, line, materials, mirrored, oval, path, placed, polar,
    radial, rect, rod, seededRandom, sideOf, star, times,
} from '../../../../art/drawing/index.mjs';
import { head } from '../../../../art/drawing/cook.mjs';
import { bigTop, bulb, foils, ticket } from '../../../../art/drawing/festive.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { arch, blind, garland, pennant, stone, walls } from '../../GameMap/base/drawings/masonry.mjs';
import { banner, canopy, cream, drum, finial, flatness, frontArc, grape, lagoon, limpFlag, raspberry, rimPoint, states, sunny } from './tents.mjs';
import { broom, cobweb, crack, crate, ivy, ladder, paintPots, plank, planks, rubble, tear, tyre, weeds } from './wear.mjs';

const { gold, green, iron, pine, steel, wood } = materials;
const colours = [raspberry, sunny, lagoon, grape];
// The 'base' is the new look without what moves.
const isNew = state => state === 'new' || state === 'base';
const lit = (state, drawing) => (isNew(state) ? drawing : '');
const still = (state, drawing) => (state === 'base' ? '' : drawing);

// ---- the gate, 410 wide and 320 high

const tower = (state, cloth) =>
    at(0, -176, drum(36, 170, cream) + line(`M-36 150${frontArc(36)}`, cloth.outline, 14) + line(`M-36 150${frontArc(36)}`, cloth.base, 10) +
        each([-24, 0, 24], x => path(`M${x - 5} 18v112q5 3 10 0V18z`, cloth.base, faint(0.85))) +
        at(0, 84, path(arch(30, 46), isNew(state) ? down('#ffb84a, #fff2b0') : '#4a3c50', edge(cloth.outline, 2.4)) + line('M0 0v-44M-15-20h30', cloth.outline, 1.6)) +
        canopy(50, 62, [cloth, cream], { count: 7, drop: 10, lit: isNew(state) }) + at(0, -58, finial, 0.8) + at(0, -62, state === 'old' ? limpFlag : banner(cloth), 0.8));
const archSign = state => {
    const bow = 'M-134-128C-100-214 100-214 134-128L134-176C104-264-104-264-134-176z';
    const medallion =
        disc(0, 0, 60, raspberry.outline) + disc(0, -2, 58, ballOf(sunny), edge(gold.outline, 2.4)) + disc(0, -2, 45, radial('#c89cff, #6a34c0 .9'), edge(gold.outline, 2)) +
        group(times(10, index => at(0, -2, path('M0 0L-7-60H7z', '#ffffff30'), 1, index * 36)), clip(disc(0, -2, 45, '#000'))) + at(0, 26, bigTop(), 0.36) +
        times(12, index => at(...polar(51.5, index * 30).map(value => Math.round(value)), lit(state, bulb) || disc(0, 0, 4, '#a89a90'), 0.7));
    return path(bow, down(`${raspberry.light}, ${raspberry.base} .4, ${raspberry.dark}`), edge(raspberry.outline, 2.4)) + line('M-132-170C-100-254 100-254 132-170M-132-134C-100-218 100-218 132-134', gold.base, 3.5) +
        mirrored(placed(path(star(5, 15, 7, 2), sunny.light, edge(gold.outline, 1.8)), [[108, -184, 0.9, 28], [82, -206, 1, 18]])) + at(0, -222, medallion) +
        lit(state, times(15, index => { const x = -126 + index * 18; return at(x, Math.round(-138 - 62 * (1 - (x / 136) ** 2)), bulb, 0.75); }));
};
const grille = at(0, 0, line(times(9, index => `M${-60 + index * 15} 0V${-96 - 12 * Math.sin((index / 8) * Math.PI)}`) + 'M-64-22H64M-64-78H64', iron.outline, 5.5) + line(times(9, index => `M${-60 + index * 15} 0V${-96 - 12 * Math.sin((index / 8) * Math.PI)}`) + 'M-64-22H64M-64-78H64', iron.base, 2.4));
const gate = states(400, state =>
    (state === 'old' ? at(-64, 0, grille) + at(64, 0, grille) + disc(0, -50, 11, gold.base, edge(gold.outline, 2)) + line('M-20-54q20 14 40 0', steel.base, 4) : '') +
    archSign(state) + at(-156, 0, tower(state, lagoon)) + at(156, 0, tower(state, grape)) +
    lit(state, garland([-120, -124], [120, -124], 13, pennant, 18)), {
    old: ivy([[-186, 0], [-178, -60], [-186, -120], [-150, -170], [-100, -200], [-40, -196]], 4, 1.5) + ivy([[176, 0], [186, -50], [168, -104]], 7, 1.3) + at(76, -186, plank(90, -24)) + at(-20, -64, plank(120, 9)) + at(112, -166, cobweb(1.1)) +
        weeds(-200, -110, 5) + weeds(-90, 90, 6, 20) + weeds(120, 200, 8, 30) + at(80, 12, rubble),
    clean: at(104, 16, paintPots) + at(-100, 10, ladder(170)) + at(196, 12, planks, 0.8),
}, [-156, 156]);

// ---- the ticket booth, 180 wide and 230 high

const bigTicket = at(0, 0, ticket(foils.gold), 0.44);
const ticket_booth = { ...states(190, state =>
    at(0, -132, drum(66, 126, lagoon) + line(`M-66 112${frontArc(66)}`, lagoon.outline, 16) + line(`M-66 112${frontArc(66)}`, cream.base, 12) + each([-52, 52], x => rect(x - 4, 4, 8, 110, 0, cream.base, faint(0.8)))) +
    at(0, -62, path(arch(70, 62), isNew(state) ? down('#ffb84a, #fff6c8') : '#3c3248', edge(lagoon.outline, 2.6))) +
    lit(state, at(0, -62, path('M-22 0v-12q0-14 22-14t22 14V0z', raspberry.base, edge(raspberry.outline, 1.6)) + disc(0, -36, 14, '#ffd6b8', edge('#9a5a48', 1.6)) +
        path('M-15-36a15 15 0 0 1 30 0q-10-10-30 0z', '#b8602c') + placed(disc(0, 0, 2, '#3a1c1c'), [[-5, -34], [5, -34]]) + line('M-5-28q5 5 10 0', '#8e1f2e', 2))) +
    path('M-48-62h96l8 12q-56 15-112 0z', down(`${pine.light}, ${wood.base}`), edge(wood.outline, 2)) + lit(state, at(24, -62, at(0, 0, ticket(foils.gold), 0.17, -8)) + at(-24, -62, ticket(foils.blue), 0.15, 10)) +
    at(0, -134, canopy(88, 54, [sunny, raspberry], { count: 9, drop: 15, lit: isNew(state) })) +
    still(state, at(0, -196, bigTicket, 1, state === 'old' ? 24 : -6)), {
    old: ivy([[62, 0], [70, -50], [60, -100], [80, -134], [50, -160]], 5, 1.3) + at(0, -84, plank(92, 10)) + at(2, -98, plank(88, -8)) + at(-34, -150, tear, 1.2) + weeds(-88, -20, 4, 28, 80) + weeds(20, 90, 6, 24, 90) + at(-68, 22, crate, 0.9),
    clean: at(58, 20, paintPots, 0.9) + at(-76, 12, broom),
}), parts: { ticket: bigTicket } };

// ---- the popcorn cart, 200 wide and 230 high

export const puff = path('M-6 2q-5-5 1-8 2-6 7-2 7 0 4 6 1 6-5 5-5 3-7-1z', '#fff4c8', edge('#d89a3a', 1.1)) + path('M-3-4q4-4 6 0', 'none', edge('#fffdf0', 2));

function popcornHeap(width, height, seed = 4) {
    const random = seededRandom(seed);
    const rows = Math.round(height / 7);
    return path(`M${-width / 2} 0Q0 ${-height * 2} ${width / 2} 0z`, '#f4c860') +
        times(rows, row => times(Math.round((width / 9) * Math.sqrt((row + 1) / rows)), (index, all = Math.round((width / 9) * Math.sqrt((row + 1) / rows))) => at(Math.round(((index + 0.5) / all - 0.5) * width * Math.sqrt((row + 1) / rows) + random(-2, 2)), Math.round(-height + row * 7 + random(-1, 3)), puff, random(0.8, 1.15).toFixed(2), Math.round(random(0, 360)))));
}
const cartWheel = radius =>
    disc(0, 0, radius, iron.outline) + disc(0, 0, radius - 2, 'none', edge(sunny.base, 5)) + line(times(10, index => `M0 0L${polar(radius - 4, index * 36).map(Math.round).join(' ')}`), sunny.light, 2.6) + disc(0, 0, 7, ballOf(raspberry), edge(raspberry.outline, 1.6));
const popcorn = states(200, state =>
    at(62, -30, cartWheel(26)) + at(0, -34, walls(130, 44, 22, raspberry)) + rod('M84-62l30-10', pine.base, wood.outline, 5) +
    at(0, -78, path('M-62 0h124V-78H-62z', isNew(state) ? down('#fff0b0c0, #ffe89080') : '#8a90a060', edge(gold.outline, 2.4)) + (state === 'old' ? '' : state === 'clean' ? '' : popcornHeap(118, 36)) +
        lit(state, at(16, -76, path('M-20 0h40l-5 22h-30z', sideOf(steel), edge(steel.outline, 1.8)) + at(-16, 30, popcornHeap(20, 8)))) + path('M-56-72h22L-50-6h-6z', '#ffffff50') + line('M-62 0V-78M62 0V-78M0-78V0', gold.base, 3.5)) +
    each([-1, 0, 1], place => at(place * 38, -58, path(star(5, 12, 6, 1.5), sunny.light, edge(raspberry.outline, 1.4)))) +
    at(0, -176, blind(142, 26, raspberry, 9)) + at(0, -176, path('M-70 0h140l-14-16H-56z', down(`${sunny.light}, ${sunny.base}`), edge(sunny.outline, 2))) + at(0, -192, ware('popcorn', 0, -18, 54, state === 'old' ? -24 : 0)) +
    lit(state, times(8, index => at(-70 + index * 20, -174, bulb, 0.7))) + at(-40, -28, cartWheel(30)), {
    old: ivy([[-60, 0], [-66, -60], [-58, -120], [-74, -160]], 6, 1.2) + at(6, -112, crack, 1.3) + at(30, -100, crack, 1, 60) + at(-60, -152, cobweb(0.9)) + weeds(-96, -30, 4) + weeds(10, 96, 3, 22) + at(70, 12, tyre, 0.9),
    clean: at(68, 12, paintPots, 0.9) + at(-86, 10, broom),
});

// ---- the ring toss, 240 wide and 225 high

const bottle = (colour, cap) => path('M-7 0v-18q0-6 4-9v-10h6v10q4 3 4 9V0z', sideOf(colour), edge(colour.outline, 1.5)) + rect(-4, -39, 8, 4, 1, cap);
const prizes = ['teddy-bear', 'unicorn', 'panda', 'frog'];
const ring_toss = states(240, state =>
    at(-10, 0, walls(200, 166, 36, grape)) + rect(-104, -164, 188, 120, 3, isNew(state) ? down('#7a3cc8, #ffb06a') : '#40364c', edge(grape.outline, 2)) +
    rect(-104, -82, 188, 7, 1, wood.base, edge(wood.outline, 1.4)) + lit(state, each(prizes, (name, index) => ware(name, -82 + index * 48, -104, 46))) +
    at(-10, -2, walls(214, 46, 30, raspberry)) + times(6, index => at(-96 + index * 34.5, -24, disc(0, 0, 11, cream.light, edge(raspberry.outline, 1.6)) + disc(0, 0, 5.5, colours[index % 4].base))) +
    lit(state, placed(bottle(lagoon, '#fff'), [[-86, -50], [-66, -50], [-76, -46]]) + placed(bottle(sunny, '#fff'), [[-20, -50], [0, -50]]) + oval(-76, -68, 11, 4, 'none', edge('#ff3d6a', 4)) + each([34, 40, 46], (x, index) => oval(x, -50 - index * 5, 17, 6, 'none', edge(['#ff3d6a', '#ffcf3a', '#35bfc4'][index], 4.5)))) +
    at(-10, -166, blind(214, 24, grape, 11)) + at(-10, -166, path('M-106 0l14-28H104l2 28z', down(`${grape.light}, ${grape.base}`), edge(grape.outline, 2))) +
    at(-6, -196, disc(0, 0, 29, raspberry.base, edge(raspberry.outline, 2.2)) + disc(0, 0, 20, cream.light) + disc(0, 0, 12, raspberry.base) + disc(0, 0, 5, cream.light) + lit(state, times(10, index => at(...polar(25, index * 36).map(Math.round), bulb, 0.5)))) +
    lit(state, times(10, index => at(-108 + index * 22, -164, bulb, 0.65))), {
    old: ivy([[-112, 0], [-106, -50], [-116, -100], [-96, -156], [-50, -180]], 8, 1.4) + at(0, -92, plank(196, 7)) + at(-14, -72, plank(186, -6)) + at(40, -150, tear, 1.2) + at(60, -196, crack, 1) + weeds(-124, -50, 4) + weeds(-20, 60, 9, 18) + weeds(70, 126, 3, 28) + at(60, 12, at(0, -12, ware('teddy-bear', 0, 0, 36), 1, 70)),
    clean: at(84, 14, paintPots) + at(-112, 12, broom) + at(10, 16, planks, 0.75),
});

// ---- the fountain, 280 wide and 215 high

const water = down('#d8f8ff, #5cc8ee');
const basin = (radius, height, top) => at(0, top, drum(radius, height, stone, '#4ab8e4') + oval(0, 0, radius - 9, (radius - 9) * flatness, water, edge(stone.outline, 1.8)));
const spray = (reach, height, top) => mirrored(line(`M0 ${top}C${reach * 0.3} ${top - height} ${reach * 0.8} ${top - height} ${reach} ${top + height * 0.9}`, '#bdeeff', 5) + line(`M0 ${top}C${reach * 0.3} ${top - height} ${reach * 0.8} ${top - height} ${reach} ${top + height * 0.9}`, '#fff', 2.2));
const fountainWater = mirrored(each([[34, 22, -172], [50, 14, -168]], ([reach, height, top]) => spray(reach, height, top))) + mirrored(each([[62, -104], [78, -100]], ([x, top]) => line(`M${x - 16} ${top}q18 6 20 62`, '#bdeeff', 5) + line(`M${x - 16} ${top}q18 6 20 62`, '#fff', 2))) +
    placed(disc(0, 0, 2.6, '#fff'), [[-20, -196], [18, -200], [0, -206], [-38, -180], [40, -182], [-90, -60], [92, -56]]);
const fountainBody = state => {
    const colourOf = isNew(state) ? '' : path('M-127-40a127 30 0 0 0 254 0 127 30 0 0 0-254 0z', state === 'old' ? '#6f7a44' : '#c8bca8');
    return basin(136, 30, -38) + colourOf + times(11, index => { const [x, y] = rimPoint(136, (index + 0.5) / 11); return at(x, y - 22, path('M-9-6h18v14h-18z', colours[index % 4].base, edge(stone.outline, 1.3)), `${(1 - (x / 136) ** 2 * 0.7).toFixed(2)} 1`); }) +
        at(0, -100, path('M-16 0h32l8 62q-24 8-48 0z', sideOf(stone), edge(stone.outline, 2))) + at(0, -108, path('M-80 0a80 19 0 0 0 160 0q-20 30-66 32h-28q-46-2-66-32z', sideOf(stone), edge(stone.outline, 2)) + oval(0, 0, 80, 19, isNew(state) ? water : '#b8aa98', edge(stone.outline, 2))) +
        at(0, -156, path('M-11 0h22l5 46q-16 6-32 0z', sideOf(stone), edge(stone.outline, 2))) + at(0, -160, path('M-42 0a42 10 0 0 0 84 0q-12 18-42 18T-42 0z', sideOf(stone), edge(stone.outline, 2)) + oval(0, 0, 42, 10, isNew(state) ? water : '#b8aa98', edge(stone.outline, 1.8))) +
        at(0, -182, path(star(5, 23, 11, 3), ballOf(sunny), edge(gold.outline, 2)), 1, state === 'old' ? 30 : 0);
};
const fountain = {
    ...states(290, state => fountainBody(state) + (state === 'new' ? fountainWater : ''), {
        old: ivy([[-128, -10], [-110, -36], [-70, -44], [-30, -60], [-16, -100], [-50, -112]], 6, 1.5) + ivy([[120, -8], [90, -36], [60, -50]], 3, 1.2) + at(40, -26, crack, 1.2) + at(-50, -100, crack, 1) + placed(oval(0, 0, 13, 4.5, '#9ac04c', edge('#4f6a2c', 1.3)), [[-40, -20], [20, -16], [70, -34], [-80, -32]]) + ware('frog', 24, -30, 34) + weeds(-140, -60, 4, 26, 140) + weeds(40, 140, 6, 28, 140) + at(126, 22, rubble),
        clean: at(110, 26, paintPots) + at(-110, 18, broom) + at(0, -44, crate, 0.8),
    }),
    parts: { water: fountainWater },
};

// ---- the puppet theatre, 340 wide and 300 high

const drape = path('M0 0h58q6 50-16 92-4 30-6 52H0z', across(`${raspberry.base}, ${raspberry.light} .2, ${raspberry.dark} .38, ${raspberry.base} .6, ${raspberry.dark}`), edge(raspberry.outline, 2)) + line('M6 96q20 6 36-4', gold.base, 5);
// Around the middle of its face.
const crocodile = mirrored(disc(13, -20, 10, green.base, edge(green.outline, 1.8)) + disc(13, -21, 5.5, '#fff') + disc(12, -20, 3, '#2a1c24')) +
    path('M-22-14Q0-26 22-14L30 10Q32 28 0 28T-30 10z', down(`${green.light}, ${green.base} .4, ${green.dark}`), edge(green.outline, 2)) +
    path('M-28 11Q0 20 28 11l-5 8-5-6-5 8-6-7-7 8-7-8-6 7-5-8-5 6z', '#fff', edge(green.outline, 1.4)) + mirrored(disc(8, 2, 2.2, green.outline));
const puppet = (face, cloth) =>
    line('M0-60V-116', '#fff', 1.2, faint(0.6)) + path('M-22 0q2-34 12-38h20q10 4 12 38-22 7-44 0z', sideOf(cloth), edge(cloth.outline, 1.8)) + line('M-14-26l-16 12M14-26l16-12', cloth.base, 8) + at(0, -50, face);
const puppets = { crocodile: puppet(crocodile, sunny), cook: puppet(at(0, 0, head(), 0.36), lagoon) };
const theatreBody = state =>
    at(-14, 0, walls(306, 44, 48, grape)) + at(-14, -44, walls(292, 172, 40, raspberry)) +
    rect(-126, -202, 224, 156, 4, isNew(state) ? down('#3a2a8c, #a85ac8 .6, #ff9a7a') : '#372e44', edge(gold.outline, 2.4)) +
    lit(state, glow(-14, -80, 110, 60, '#ffe890') + placed(path(star(5, 8, 4, 1), '#fff2a0'), [[-70, -170], [40, -176], [-10, -186], [70, -150]])) +
    (state === 'new' ? at(-52, -46, puppets.crocodile) + at(22, -46, puppets.cook) : '') +
    at(-126, -202, drape, '1 1.08') + (state === 'old' ? '' : at(98, -202, drape, '-1 1.08')) +
    at(-14, -202, times(7, index => path(`M${-112 + index * 32} 0h32v12q-16 26-32 0z`, down(`${raspberry.base}, ${raspberry.dark}`), edge(raspberry.outline, 1.6)) + line(`M${-111 + index * 32} 14q15 22 30 0`, gold.base, 3))) +
    each([-142, 114], x => at(x, -44, rect(-15, -164, 30, 164, 3, sideOf(gold), edge(gold.outline, 2.2)) + line('M-6-150V-10M4-150V-10', gold.dark, 2, faint(0.6)) + rect(-20, -174, 40, 13, 3, sideOf(gold), edge(gold.outline, 2)) + rect(-20, -10, 40, 12, 3, sideOf(gold), edge(gold.outline, 2)))) +
    at(-14, -216, path('M-158 0C-120-4-90-62 0-66 90-62 120-4 158 0z', down(`${grape.light}, ${grape.base} .5, ${grape.dark}`), edge(grape.outline, 2.4)) + line('M-146-6C-116-12-88-56 0-60 88-56 116-12 146-6', gold.base, 3.5) + ware('performing-arts', 0, -30, 62, state === 'old' ? 16 : 0) +
        lit(state, times(13, index => at(-144 + index * 24, -2, bulb, 0.75)))) +
    each([-100, -57, -14, 29, 72], (x, index) => at(x, -14, lit(state, glow(0, -34, 24, 18, '#fff0a0')) + path('M-13-14a13 13 0 0 1 26 0z', sunny.base, edge(gold.outline, 1.8)))) + each([-96, -30, 36], x => at(x, -8, path(star(5, 11, 5, 1), gold.light)));
const theatre = { ...states(350, theatreBody, {
    old: ivy([[-158, 0], [-150, -60], [-160, -120], [-146, -190], [-110, -230], [-50, -250]], 4, 1.6) + ivy([[130, -40], [118, -100], [128, -150]], 9, 1.2) + at(-10, -110, plank(220, 14)) + at(-20, -86, plank(214, -9)) + at(40, -180, cobweb(1.5)) + at(96, -232, crack, 1.3) +
        weeds(-170, -80, 4) + weeds(-50, 60, 8, 20) + weeds(90, 176, 6, 30) + at(110, 14, crate) + at(-60, 14, rubble),
    clean: at(112, 16, paintPots) + at(-120, 10, ladder(180)) + at(20, 16, planks),
}), parts: puppets };

// ---- the dancing floor, 460 wide and 285 high

export const lantern = ({ light, base, dark, outline }, isLit) => (isLit ? glow(0, 14, 28, 28, light) : '') + line('M0 0v4', iron.base, 2) + oval(0, 15, 13, 12, isLit ? radial(`#fffbe0, ${light} .4, ${base}`) : down(`${base}, ${dark}`), edge(outline, 1.6)) + line('M-9 8q9 4 18 0M-13 15q13 5 26 0M-9 22q9 4 18 0', outline, 1, faint(0.5)) + rect(-6, 2, 12, 4, 1.5, gold.base, edge(gold.outline, 1)) + rect(-5, 25, 10, 4, 1.5, gold.base, edge(gold.outline, 1)) + line('M0 29v7', gold.base, 2);
const post = height => rod(`M0 0V${-height}`, pine.base, wood.outline, 7) + disc(0, -height - 5, 8, ballOf(sunny), edge(gold.outline, 1.8));
const strings = (state, sag = 20) => [[[0, -262], [-206, -170]], [[0, -262], [206, -170]], [[0, -262], [-130, -150]], [[0, -262], [130, -150]]].map(([from, to], row) => garland(from, to, row < 2 ? 6 : 4, index => lantern(colours[(index + row) % 4], isNew(state)), sag)).join('');
const floor = state => {
    const boards = times(17, index => { const x = -208 + index * 26; return path(`M${x * 0.9} -90L${x * 1.12} 40H${(x + 26) * 1.12}L${(x + 26) * 0.9} -90z`, index % 2 ? '#f0b06c' : '#d98c4e'); });
    const rings = each([150, 96, 42], (radius, index) => oval(0, -22, radius, radius * 0.24, index === 2 ? sunny.base : 'none', edge(index % 2 ? cream.base : raspberry.base, 7)));
    const top = oval(0, -22, 206, 49, '#000');
    return at(0, -22, drum(210, 16, wood)) + group(boards + rings, clip(top)) + oval(0, -22, 207, 49, 'none', edge(gold.base, 3)) + times(13, index => at(...rimPoint(210, (index + 0.5) / 13).map((value, axis) => value - axis * 13), lit(state, bulb) || disc(0, 0, 3.6, '#a89a90'), 0.6));
};
const lanternsBase = state => at(0, -62, post(200)) + each([-130, 130], x => at(x, -58, post(86))) + floor(state);
const lanternsFront = state => strings(state) + each([-206, 206], x => at(x, -14, post(156)));
const lanterns = states(450, state => lanternsBase(state) + (state === 'old' ? at(-206, -14, post(156)) + at(206, -6, post(130), 1, 14) + garland([0, -262], [-206, -170], 5, index => lantern(colours[index % 4], false), 34) + line('M0-262q10 110 60 180t60 66', '#6b4a3a', 2) : lanternsFront(state)), {
        old: ivy([[-4, -60], [4, -120], [-4, -180], [2, -230]], 5, 1.3) + ivy([[-206, 0], [-200, -60], [-210, -110]], 8, 1.2) + placed(path('M-20-5 4-9 22 0 2 8-18 5z', '#3a2a30', edge('#2a1c20', 1.2)), [[-70, -20, 1.3], [60, -34, 1], [20, 4, 0.9]]) + at(120, 4, lantern(raspberry, false), 1.1, 70) + at(64, 10, lantern(lagoon, false), 1, 100) +
            weeds(-214, -90, 4, 26, 214) + weeds(-60, -10, 4, 20, 214) + weeds(110, 214, 6, 30, 214) + at(-90, -14, weeds(0, 30, 3, 18)) + at(-130, 10, crate),
        clean: at(150, 22, paintPots, 0.9) + at(-140, 14, planks, 0.9) + at(-90, 14, broom),
    });

export const booths = { gate, ticket_booth, popcorn, ring_toss, fountain, theatre, lanterns };
