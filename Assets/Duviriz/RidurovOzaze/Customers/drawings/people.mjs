// The customers by their names in ../guests.json: what each has on the body, and the head with its hat.
import { blankFace, faceShapes, hairColours, hairstyles, nose, skins } from '../../../../../art/drawing/cook.mjs';
import { mortarboard, sunHat, topHat } from '../../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, disc, down, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, placed, rect, rod, solid, star,
} from '../../../../../art/drawing/screens.mjs';
import {
    badge, bearskin, beret, bigCrown, black, bowTie, braid, buttons, cape, chinStrap, collar, dungarees, epaulettes, fedora, fireHelmet, glasses,
    goggles, hardHat, khaki, lapels, leaves, mask, neck, neckline, necklace, outfit, peakedCap, purple, scarf, shirtFront, starMakeup, stethoscope, tie,
    vest, white, witchHat, workCap,
} from './clothes.mjs';
import { hands } from './hands.mjs';

const { blue, cobalt, gold, green, iron, ivory, navy, orange, pink, red, steel, teal, yellow } = materials;
const { light, tan, dark } = skins;
const deep = material('#b27e5a', '#946141', '#704429', '#3c1e10');
const { black: raven, brown, ginger, blond, white: silver, pink: rose } = hairColours;
const { waves, short, buns, plaits, curls } = hairstyles;

const { round, square, pointed, long } = faceShapes;
const [broad, slim] = [1.14, 0.87];

// `build` is how broad the body is, which says where the elbows are.
const person = (skin, [behind, fringe], { body, sleeve }, { hat = '', extra = '', around = '', face, build = 1, gloves = skin } = {}) => ({
    build,
    body: at(0, 0, neck(skin) + body, `${build} 1`),
    sleeve,
    hands: Object.fromEntries(Object.entries(hands).map(([pose, draw]) => [pose, draw(gloves)])),
    head: around + behind + blankFace(skin, face) + nose(skin) + fringe + extra + hat,
});

const wings = mirrored(solid('M4-5 34-9 28 0 22 6 4 7z', gold, 2));
const labCoat = (shirt, more) => outfit(white, lapels(white) + more, { front: path('M-26 54H26L4 152H-4z', shirt.base) });
const pocket = (cloth, pen) => rect(38, 112, 28, 24, 4, cloth.base, edge(cloth.outline, 2.2)) + rod('M46 104v14', pen.base, pen.outline, 4);
const suit = (cloth, more, cuffs = white) => outfit(cloth, shirtFront() + collar() + lapels(cloth) + more, { cuffs });
const wrench = at(0, 132, path('M-8 14-5-6A11 11 0 0 1-10-18L0-12 10-18A11 11 0 0 1 5-6L8 14z', faceOf(steel), edge(steel.outline, 2)));
const pointedEars = skin => mirrored(solid('M56-2 96-28Q90 10 62 26z', skin, 2.4) + line('M64 8 84-14', skin.dark, 3));
const visorRing = disc(0, -4, 92, faceOf(white), edge(white.outline, 3)) + disc(0, -2, 78, down('#2a4a86, #5c8ac8'), edge(steel.outline, 3));
const visorGlass = disc(0, -2, 78, '#bfe8ff', faint(0.16)) + gleam('M-62-34Q-50-62-22-70', 8, 0.8) + gleam('M-68-14l1-6', 8, 0.8);

const bald = hair => [mirrored(solid('M46-42C76-40 84-6 74 12 78 24 66 32 58 26L56-10z', hair, 2.4) + line('M66-24q8 12 4 28', hair.dark, 2.4)), ''];
const beard = hair =>
    solid('M-63 8C-56 28-44 34-30 30-12 22 12 22 30 30 44 34 56 28 63 8 70 44 52 84 26 88 14 98-14 98-26 88-52 84-70 44-63 8z', hair, 2.6) +
    line('M-46 46q4 20 18 30M46 46q-4 20-18 30M-10 66v16M12 66l-2 17', hair.dark, 2.8) + oval(0, 42, 22, 13, light.base);
const wrinkles = line('M-18-46q18-5 36 0M-13-37q13-3 26 0', light.dark, 2.6) + mirrored(line('M46 10l7-3M46 15l8 1', light.dark, 2.2));
const tousled = hair => ['', solid('M-64 0C-78-40-58-66-44-72-40-84-26-84-20-80-10-94 8-92 12-82 26-90 38-82 38-74 60-70 76-40 64 0L56-16 48-36 34-24 26-42 8-28-2-46-20-28-28-44-46-26-56-16z', hair) + line('M-40-54q10-12 24-12M14-70q14 0 24 12', hair.light, 3.5, faint(0.8))];
const freckles = placed(disc(0, 0, 2.2, light.dark), [[-46, 30], [-38, 35], [-50, 37], [46, 30], [38, 35], [50, 37]]);

export const people = {
    artist: person(light, waves(raven), outfit(material('#ffffff', '#fdf2e2', '#dcc4a4', '#8a6a4c'), scarf(red), {
        front: placed(oval(0, 0, 8, 6, teal.base), [[-62, 122, 1, 20], [70, 104], [97, 92, 0.8]]) + placed(oval(0, 0, 7, 6, pink.base), [[-40, 134], [56, 130, 0.8], [95, 118]]) +
            placed(oval(0, 0, 6, 5, yellow.base), [[-78, 102], [28, 120], [78, 132]]) }), { hat: beret(), face: pointed }),
    builder: person(light, short(brown), outfit(blue, vest(orange, '#fff3a0') + neckline(light)), { hat: hardHat(), face: square, build: broad }),
    queen: person(tan, waves(brown), outfit(purple, neckline(tan) + necklace + at(0, 124, path('M0-13 11 0 0 13-11 0z', ballOf(red), edge(red.outline, 2))), {
        front: path('M-60 60Q0 124 60 60V152H-60z', '#c98af5'), cuffs: white }), { hat: bigCrown(), face: round, build: broad }),
    pilot: person(light, short(ginger), suit(navy, tie(black) + epaulettes + at(58, 104, wings, 0.8), gold), { hat: peakedCap(navy, black, wings), face: square }),
    firefighter: person(deep, curls(raven), outfit(khaki, line('M0 70v84', khaki.outline, 3) + collar(khaki) + buttons(steel, [[0, 96], [0, 110], [0, 142]]), {
        front: path('M-120 116H120v16H-120z', '#f5ff9a', edge('#8a9420', 2)) }), { hat: fireHelmet, build: broad }),
    farmer: person(light, plaits(ginger), outfit(red, collar(red) + dungarees(cobalt), {
        front: line('M-50 50v110M-20 50v110M20 50v110M50 50v110M80 50v110M104 50v110M-120 78h240M-120 104h240M-120 130h240', red.dark, 7, faint(0.55)) }), { hat: sunHat(red), face: round }),
    singer: person(deep, curls(rose), outfit(purple, shirtFront(black) + lapels(pink), {
        sleeves: pink, front: placed(path(star(4, 8, 2.6, 1), '#fff'), [[-78, 108], [-62, 86, 0.7], [80, 122, 0.8], [66, 92], [-84, 134, 0.7], [96, 102]]) }), {
        extra: starMakeup, face: long, build: slim }),
    officer: person(dark, short(raven), outfit(blue, line('M0 80v74', blue.outline, 2.6) + collar(blue) + tie(navy) + at(-52, 106, badge(), 1.15) + epaulettes, { cuffs: navy }), {
        hat: peakedCap(blue, navy), face: square, build: broad }),
    doctor: person(tan, buns(brown), labCoat(teal, stethoscope), { build: slim }),
    mechanic: person(deep, waves(raven), outfit(white, collar() + dungarees(blue, wrench)), { hat: workCap(red, path(star(5, 13, 6, 2), '#fff')), face: round }),
    // A child, dressed up: see guests.json for the size.
    hero: person(light, tousled(ginger), outfit(cobalt, cape(red) +
        at(0, 114, path('M-30-18H30L0 24z', faceOf(gold), edge(gold.outline, 2.6)) + path(star(5, 14, 6.5, 2), red.base), 1.05), { cuffs: red }), {
        extra: mask(red) + freckles, face: round, build: slim }),
    graduate: person(dark, waves(brown), outfit(navy, shirtFront() + collar() + mirrored(solid('M22 54 46 62 22 152H4z', gold, 2.4)), { cuffs: gold }), { hat: mortarboard(), face: pointed, build: slim }),
    // An old man.
    gentleman: person(light, bald(silver), suit(black, buttons(black, [[0, 116], [0, 136]]) + bowTie(red)), { extra: wrinkles + beard(silver) + glasses(gold), hat: topHat(black, red), face: square, build: slim }),
    scientist: person(light, waves(ginger), labCoat(green, pocket(white, red)), { extra: glasses(), hat: goggles, face: long, build: slim }),
    prince: person(dark, short(raven), outfit(white, braid + solid('M-70 60-50 56 78 150H46z', red, 2.4) + epaulettes + collar(cobalt), { cuffs: gold }), { hat: bigCrown(blue), face: pointed }),
    astronaut: person(tan, short(brown), outfit(white, rect(-36, 104, 72, 40, 9, faceOf(steel), edge(steel.outline, 2.6)) +
        buttons(red, [[-20, 118]]) + buttons(green, [[0, 118]]) + buttons(blue, [[20, 118]]) + rect(-24, 129, 48, 8, 4, navy.dark), {
        front: mirrored(path('M84 92l18 6-4 14-18-6z', orange.base, edge(orange.outline, 2))), cuffs: orange }), {
        around: visorRing, extra: visorGlass, face: round, gloves: white }),
    witch: person(tan, waves(silver), outfit(purple, scarf(green), { sleeves: black, cuffs: purple }), { hat: witchHat, face: long, build: slim }),
    detective: person(tan, short(brown), suit(khaki, tie(red) + buttons(khaki, [[-34, 128], [34, 128]]), khaki), { hat: fedora(khaki, iron), face: square }),
    elf: person(light, plaits(blond), outfit(green, mirrored(solid('M0 62 40 58 66 76 48 84 40 98 24 90 10 104 0 92z', green, 2.4)) + at(0, 92, disc(0, 0, 9, ballOf(gold), edge(gold.outline, 2.2))), {
        sleeves: ivory, cuffs: green }), { around: pointedEars(light), extra: leaves, face: pointed, build: slim }),
    guard: person(light, short(brown), outfit(red, line('M0 76v78', red.outline, 2.6) + buttons(gold, [[0, 92], [0, 110], [0, 128], [0, 146]]) + epaulettes + collar(navy), { cuffs: navy }), {
        hat: bearskin, extra: chinStrap, face: long, build: broad }),
};
