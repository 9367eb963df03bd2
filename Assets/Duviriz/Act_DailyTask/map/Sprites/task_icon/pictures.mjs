// What each daily task counts, by the task's id. The longer tasks, from 201, have the pictures of the short ones.
import { coin, coinHeap } from '../../../../../../art/drawing/coins.mjs';
import { playMark, television } from '../../../../../../art/drawing/emblems.mjs';
import {
    at, ballOf, disc, edge, faceOf, gleam, lettering, materials, mirrored, oval, path, picture, placed, rect, rimmed, rod,
    rounded, sideOf, solid, star,
} from '../../../../../../art/drawing/screens.mjs';
import { gem, prop, ruby } from '../../../../../../art/drawing/treasure.mjs';
import { company, dish, like } from '../../../../RidurovOzaze/UI/drawings/goals.mjs';
import { upgradePot } from '../../../../RidurovOzaze/UI/drawings/upgrades.mjs';

const { gold, green, orange, red, wood, yellow } = materials;

const arrowUp = rounded([[0, -15], [15, 1], [6, 1], [6, 14], [-6, 14], [-6, 1], [-15, 1]], 2.5);
const badge = (colour, mark) => disc(0, 2.5, 18, colour.outline) + disc(0, 0, 17, faceOf(colour), edge('#fff', 3)) + mark;
const more = at(66, 66, badge(green, path(arrowUp, '#fff', 'transform="scale(.72)"')));
const spent = at(66, 66, badge(orange, path(arrowUp, '#fff', 'transform="scale(.72) rotate(180)"')));

const trophy =
    mirrored(rod('M22-30h14q2 26-20 30', gold.base, gold.outline, 6)) +
    solid('M-8 10h16l4 16h-24z', gold, 2.4, sideOf) + solid('M-24 26h48l4 16h-56z', wood, 2.4) + rect(-14, 30, 28, 8, 2, gold.base, edge(gold.outline, 1.5)) +
    solid('M-28-40h56q0 50-28 52-28-2-28-52z', gold, 2.6, sideOf) + oval(0, -40, 28, 6, gold.light, edge(gold.outline, 2.2)) +
    path(star(5, 15, 7.5, 3), '#fffbe0', edge(gold.outline, 1.6), 'transform="translate(0 -16)"') + gleam('M-20-30q0 16 7 26', 4);

const firstTry =
    mirrored(solid('M4-44h18L10-6H-6z', red, 2.2)) + path('M-6-44H6L2-14h-4z', '#fff') +
    disc(0, 14, 29, faceOf(gold), edge(gold.outline, 2.6)) + disc(0, 14, 21.5, gold.base, edge(gold.dark, 2.4)) +
    at(0, 14, lettering('1', 38, '#fff', edge(gold.outline, 7))) + gleam('M-23 6q4-12 14-16', 3);

const key = at(-66, -62, '<shape name="map_key"/>');

const flame = colours => path('M0 44C-26 44-38 26-34 4-31-8-22-12-20-28-8-22-4-14-4-6 4-16 8-28 0-46 20-36 34-14 35 8 36 30 24 44 0 44z', ballOf(colours),
    edge(colours.outline, 2.8));
const combo = (outer, inner, count) =>
    flame(outer) + at(0, 14, flame(inner), 0.62) + at(2, 20, lettering(`×${count}`, 42, '#fff', edge(outer.outline, 9)));

const upgrade = at(3, 8, upgradePot, 0.96) + at(-26, -23, path(arrowUp, faceOf(green), edge(green.outline, 2.2)), 1.15);

const booster = id => at(0, 0, prop(id), 0.78);

const emblem = (drawing, scale = 0.94) => picture(96, 96, rimmed(at(48, 48, drawing, scale), '#fff', 2.4), { density: 1.25 });
const worth = (drawing, mark) => emblem(at(-48, -48, drawing + mark));

const short = {
    101: emblem(trophy),
    102: emblem(firstTry),
    103: emblem(company),
    104: emblem(dish, 0.98),
    105: emblem(at(0, -2, like, 1.5)),
    106: emblem(key, 0.73),
    107: emblem(at(0, 4, television(red, playMark), 0.74)),
    108: emblem(booster(109101)),
    109: emblem(booster(109104), 0.88),
    110: emblem(booster(109103)),
    111: emblem(booster(109123)),
    112: worth(at(42, 78, coinHeap(80, 50, 0.72, 5)) + at(38, 34, coin, 0.8, -8), more),
    113: worth(at(42, 78, coinHeap(80, 50, 0.72, 5)) + at(38, 34, coin, 0.8, -8), spent),
    114: worth(placed(gem, [[24, 58, 0.8, -14], [60, 58, 0.8, 14], [42, 36, 1.1]]), more),
    115: worth(placed(gem, [[24, 58, 0.8, -14], [60, 58, 0.8, 14], [42, 36, 1.1]]), spent),
    116: emblem(combo(orange, yellow, 3)),
    117: emblem(combo(ruby, orange, 5)),
    118: emblem(upgrade),
};

export default { ...short, ...Object.fromEntries(Object.entries(short).map(([id, drawing]) => [Number(id) + 100, drawing])) };
