// The fairground's rides, each standing on 0,0. What moves is drawn apart.
import {
    across, at, ballOf, clip, contact, disc, down, each, edge, filter, gleam, group, line, materials, mirrored, path, placed,
    polar, radial, rect, rod, star, times,
} from '../../../../art/drawing/index.mjs';
import { bulb } from '../../../../art/drawing/festive.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { walls } from '../../GameMap/base/drawings/masonry.mjs';
import { banner, canopy, cream, drum, finial, flatness, frontArc, grape, lagoon, limpFlag, raspberry, rimPoint, states, sunny } from './tents.mjs';
import { cobweb, crate, ivy, ladder, paintPots, plank, planks, rubble, tear, tyre, weeds } from './wear.mjs';

const { gold, steel } = materials;
const colours = [raspberry, sunny, lagoon, grape];

// ---- the carousel, 344 wide and 350 high

const platform = radius =>
    at(0, -24, drum(radius, 20, raspberry, radial('#ffe9c0 .5, #e8b070'))) +
    times(13, index => {
        const [x, y] = rimPoint(radius, (index + 0.5) / 13);
        return at(x, y - 16, path('M-8-4h16q0 9-8 9t-8-9z', sunny.base, edge(sunny.outline, 1)), `${(1 - (x / radius) ** 2 * 0.6).toFixed(2)} 1`);
    }) +
    line(`M${-radius} -24${frontArc(radius)}`, gold.base, 3);
const pole = (x, from, to) => rod(`M${x} ${from}V${to}`, gold.base, gold.outline, 2.8) + line(`M${x} ${from}V${to}`, gold.light, 1.2, 'stroke-dasharray="4 6"');
const grey = filter(0, '<feColorMatrix values=".5 .35 .1 0 .16 .3 .5 .15 0 .16 .3 .4 .3 0 .18 0 0 0 1 0"/>');
const horse = (size, isGrey) => group(ware('carousel-horse', 0, -size / 2, size), isGrey ? grey : '');
const mount = ([x, y, size, isGrey]) => pole(x, y, -190) + at(x, y - 18, horse(size, isGrey));
const farHorses = [[-76, -38, 60, true], [76, -38, 60]];
const nearHorses = [[-114, -24, 82], [-38, -10, 88, true], [42, -10, 88], [116, -24, 82, true]];

const carouselBase = state =>
    platform(160) +
    at(0, -200, path('M-38 0h76v154q-38 14-76 0z', across(`${lagoon.base}, ${lagoon.light} .3, ${lagoon.dark}`), edge(lagoon.outline, 2)) +
        times(4, index => at(-30 + index * 20, 0, path('M-9 0h18v142q-9 5-18 0z', across('#9adcf0, #eefaff .5, #a8dcf0'), edge(gold.outline, 1.6))))) +
    placed(disc(0, 0, 5, ballOf(sunny), edge(gold.outline, 1.2)), [[-30, -50], [-10, -47], [10, -47], [30, -50]]) +
    (state === 'new' ? each(farHorses, mount) : '');
const carouselRoof = state =>
    at(0, -186, path(`M-164 0v-34h328v34a164 ${164 * flatness} 0 0 1-328 0z`, across(`${lagoon.base}, ${lagoon.light} .2, ${lagoon.base} .5, ${lagoon.dark}`), edge(lagoon.outline, 2)) +
        line(`M-164 0${frontArc(164)}`, gold.base, 3.5) +
        times(11, index => {
            const [x, y] = rimPoint(164, (index + 0.5) / 11);
            return at(x, y - 12, disc(0, 0, 8.5, cream.light, edge(gold.base, 2)) + path(star(5, 6.5, 3.2, 1), colours[index % 2].base), `${(1 - (x / 164) ** 2 * 0.75).toFixed(2)} 1`);
        })) +
    at(0, -220, canopy(172, 84, [raspberry, cream], { count: 13, drop: 7, lit: state === 'new' })) +
    at(0, -296, drum(20, 12, lagoon)) + at(0, -296, canopy(26, 26, [sunny, raspberry], { count: 5, drop: 7, lit: false })) + at(0, -322, finial, 0.8) +
    at(0, -326, state === 'old' ? limpFlag : banner(lagoon), 0.6);

const carousel = {
    ...states(350, state => {
        const horses = { new: nearHorses, old: nearHorses.slice(0, 1) }[state] ?? [];
        return carouselBase(state) + (state === 'new' ? '' : each([-114, 42, 116], x => pole(x, -20, -190))) + each(horses, mount) + carouselRoof(state);
    }, {
        old: at(-84, -244, tear, 1.7, -10) + at(64, -226, tear, 1.4, 30) + ivy([[-152, 0], [-146, -60], [-156, -130], [-124, -196], [-64, -246]], 4, 1.3) +
            ivy([[60, -10], [34, -70], [44, -130]], 7) + at(58, 16, horse(74), 1, 80) + weeds(-166, -40, 3, 28, 166) + weeds(-30, 30, 8, 20, 166) + weeds(96, 168, 6, 30, 166) + at(118, 34, tyre) + at(38, -186, cobweb(1.2)),
        clean: at(112, 34, paintPots) + at(-118, 18, ladder(160)) + at(-16, 36, planks, 0.85),
    }),
    parts: { base: contact(0, 0, 175, 35) + carouselBase('new'), roof: carouselRoof('new'), horse: mount([0, 0, 88]), horse_grey: mount([0, 0, 88, true]) },
};

// ---- the swing boat, 350 wide and 300 high

const boatHull = 'M-128-46C-150-84-138-104-118-104-98-104-102-78-92-62-50-44 50-44 92-62 102-78 98-104 118-104 138-104 150-84 128-46 104 12 54 24 0 24S-104 12-128-46z';
const rider = (x, y, shirt, hair, skin = '#ffd6b8') =>
    at(x, y, path('M-12 16V0q0-10 12-10T12 0v16z', shirt, edge('#5a3050', 1.5)) + line('M-9-4-17-24M9-4 17-24', shirt, 6) + disc(0, -21, 11, skin, edge('#9a5a48', 1.5)) + path('M-12-21a12 12 0 0 1 24 0q-8-8-24 0z', hair) +
        placed(disc(0, 0, 1.6, '#3a1c1c'), [[-4, -19], [4, -19]]) + path('M-4-15h8q-4 6-8 0z', '#8e1f2e'));
const boat = state =>
    (state === 'new' ? rider(-52, -64, '#35bfc4', '#402e48') + rider(-14, -60, '#ffcf3a', '#b8602c') + rider(26, -60, '#a66cf0', '#f0c050', '#e0a070') + rider(62, -66, '#ff9a4a', '#402e48') : '') +
    path(boatHull, down(`${raspberry.light} -.1, ${raspberry.base} .4, ${raspberry.dark}`), edge(raspberry.outline, 2.4)) +
    group(path('M-150-22Q0 18 150-22V-4Q0 40-150-4z', sunny.base) + times(11, index => disc(-110 + index * 22, -12 + 13 * (1 - ((index - 5) / 5) ** 2), 5, state === 'new' ? '#fffbe0' : '#a8988c', edge(sunny.outline, 1.4))), clip(path(boatHull, '#000'))) +
    mirrored(disc(-118, -88, 9, ballOf(gold), edge(gold.outline, 1.8)) + line('M-94-58C-50-42-20-41 0-41', gold.outline, 7) + line('M-94-58C-50-42-20-41 0-41', gold.base, 4)) + gleam('M-112-34Q-92 2-52 10', 5, 0.45) +
    at(0, -4, path(star(8, 24, 14, 2), ballOf(sunny), edge(gold.outline, 2)) + disc(0, 0, 9, raspberry.base, edge(raspberry.outline, 1.5)));
const arms = rod('M0-214L-78-54M0-214L78-54', steel.base, steel.outline, 5) + line('M-40-134h80', steel.outline, 7) + line('M-40-134h80', steel.base, 3.5);
const frameLeg = colour => rod('M-148 0L0-262 148 0', colour.base, colour.outline, 11) + line('M-146 0L0-258 146 0', colour.light, 2.6, 'stroke-dasharray="14 12"');
const swingBase = state =>
    at(-14, 6, walls(320, 18, 44, grape)) + at(18, -14, frameLeg({ light: lagoon.base, base: lagoon.dark, outline: lagoon.outline })) + (state === 'new' ? mirrored(times(7, index => at(-136 + index * 19 + 18, -28 - index * 33.6, bulb, 0.55))) : '');
const swingFront = state =>
    frameLeg(lagoon) + (state === 'new' ? mirrored(times(8, index => at(-142 + index * 19, -10 - index * 33.6, bulb, 0.75))) : '') +
    at(0, -262, disc(0, 0, 24, ballOf(sunny), edge(gold.outline, 2.4)) + path(star(5, 16, 8, 2), '#fff6c0', edge(gold.outline, 1.4))) + at(0, -284, state === 'old' ? limpFlag : banner(raspberry), 0.8);
const boatPivot = -256;

const swing_boat = {
    ...states(350, state => swingBase(state) + at(0, boatPivot, at(0, 214, arms + boat(state)), 1, state === 'old' ? 13 : 0) + swingFront(state), {
        old: ivy([[150, 0], [122, -54], [96, -98], [62, -150]], 9, 1.3) + ivy([[-150, 0], [-132, -36], [-112, -64]], 12) + at(-30, -60, plank(110, 12)) + at(-90, 12, crate) + weeds(-170, -100, 4) + weeds(-60, 60, 7, 20) + weeds(90, 176, 2, 32) + at(70, 14, rubble),
        clean: at(118, 16, paintPots) + at(-130, 10, ladder(130)) + at(20, 18, planks, 0.8),
    }),
    parts: { base: contact(0, 0, 175, 35) + swingBase('new'), boat: at(0, 214, arms + boat('new')), front: swingFront('new') },
};

// ---- the big wheel, 440 wide and 450 high

const hub = -244;
const wheelRadius = 168;
const cabinCount = 10;
const bigRim = state =>
    line(times(20, index => `M0 0L${polar(wheelRadius, index * 18).map(Math.round).join(' ')}`), grape.outline, 5) + line(times(20, index => `M0 0L${polar(wheelRadius, index * 18).map(Math.round).join(' ')}`), grape.light, 2.6) +
    line(times(20, index => `M${polar(106, index * 18).map(Math.round).join(' ')}L${polar(wheelRadius, index * 18 + 9).map(Math.round).join(' ')}L${polar(106, index * 18 + 18).map(Math.round).join(' ')}`), grape.base, 2.2) +
    each([[wheelRadius, 8], [106, 5]], ([radius, width]) => disc(0, 0, radius, 'none', edge(raspberry.outline, width + 4)) + disc(0, 0, radius, 'none', edge(raspberry.base, width)) + disc(-1, -1, radius + width / 4, 'none', edge(raspberry.light, 1.6))) +
    (state === 'new' ? times(30, index => at(...polar(wheelRadius, index * 12 + 6).map(Math.round), bulb, 0.7)) + times(15, index => at(...polar(106, index * 24).map(Math.round), bulb, 0.5)) : '') +
    disc(0, 0, 34, ballOf(sunny), edge(gold.outline, 2.4)) + path(star(10, 26, 15, 2), raspberry.base, edge(raspberry.outline, 1.6)) + disc(0, 0, 9, ballOf(gold), edge(gold.outline, 1.6));
// Hangs from 0,0.
const cabin = ({ light, base, dark, outline }, isLit = true) =>
    line('M0 0v12', steel.outline, 4) + rect(-20, 18, 40, 22, 3, isLit ? down('#fff0b0, #ffd070') : '#6a6070', edge(outline, 1.6)) + line('M-7 18v20M7 18v20', cream.light, 2.6) +
    path('M-25 20Q-20 6 0 5T25 20z', down(`${light}, ${base}`), edge(outline, 1.8)) + path('M-24 37h48q2 22-17 22H-7q-19 0-17-22z', across(`${base}, ${light} .3, ${base} .6, ${dark}`), edge(outline, 1.8)) + line('M-23 42h46', cream.light, 2.4) + gleam('M-15 47q1 6 6 7', 2.4, 0.7);
const wheelStand = state =>
    at(-20, 6, walls(236, 26, 50, lagoon)) + each([-70, -35, 0, 35, 70], x => at(x - 20, -8, disc(0, 0, 6, state === 'new' ? '#fffbe0' : '#9a908c', edge(lagoon.outline, 1.6)))) +
    rod(`M26-34L14 ${hub} M-60-34L-4 ${hub}L92-40`, grape.dark, grape.outline, 8);
const wheelLegs = rod(`M-104-20L0 ${hub} 88-20`, grape.base, grape.outline, 11) + line(`M-101-24L0 ${hub + 8} 85-24`, grape.light, 2.6, 'stroke-dasharray="16 12"') + rod('M-66-92H54', grape.base, grape.outline, 6) +
    at(0, hub, disc(0, 0, 15, ballOf(gold), edge(gold.outline, 2)));
const gate = at(-66, 6, rect(-24, -52, 48, 52, 4, cream.base, edge(cream.outline, 2)) + rect(-17, -42, 34, 22, 3, down('#ffb84a, #fff2b0'), edge(cream.outline, 1.4)) + at(0, -50, path('M-30 0h60l-6-14h-48z', raspberry.base, edge(raspberry.outline, 1.8)) + each([-18, 0, 18], x => rect(x - 4, -14, 8, 14, 0, cream.light))));
const hung = (state, count = cabinCount) => times(count, index => at(...polar(wheelRadius, (360 * index) / cabinCount).map(Math.round), cabin(colours[index % 4], state === 'new')));

const ferris_wheel = {
    ...states(300, state => wheelStand(state) + at(0, hub, bigRim(state) + (state === 'old' ? at(0, 0, hung(state, 3)) + at(...polar(wheelRadius, 216).map(Math.round), cabin(lagoon, false), 1, 24) : hung(state))) + wheelLegs + gate, {
        old: ivy([[-104, 0], [-84, -60], [-60, -110], [-36, -160], [-20, -220]], 5, 1.4) + ivy([[88, 0], [70, -60], [52, -110]], 8, 1.2) + at(-60, -30, plank(66, 14)) + at(-60, -20, plank(64, -12)) + at(96, 16, at(0, -30, cabin(raspberry, false), 1, 62), 1) + weeds(-150, -90, 4) + weeds(-20, 70, 7, 22) + weeds(110, 160, 2, 30),
        clean: at(80, 18, paintPots) + at(-20, 12, ladder(150)) + at(134, 12, planks, 0.8),
    }),
    parts: { base: contact(0, 0, 150, 30) + wheelStand('new'), rim: bigRim('new'), front: wheelLegs + gate, cabin_1: cabin(raspberry), cabin_2: cabin(sunny), cabin_3: cabin(lagoon), cabin_4: cabin(grape) },
};

export const rides = { carousel, swing_boat, ferris_wheel };
