// The avatars by their ids: cooks, and animals that would like to be. Heads are drawn to the cook's measure.
import { cheeks, eyes, hairColours, hairstyles, head, jacket, moods, neckerchief, skins, toque } from '../../../../art/drawing/cook.mjs';
import { topHat } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, clip, disc, edge, faceOf, faint, gleam, group, line, materials, mirrored, oval, path, picture, polar, radial,
    rect, solid, star, times,
} from '../../../../art/drawing/screens.mjs';
import { crown, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { leyla } from '../../Act_Season/drawings/market_people.mjs';
import { velko } from '../../Act_Season/drawings/people.mjs';

const { blue, china, gold, green, ivory, lilac, navy, orange, pink, red, straw, teal, wood, yellow } = materials;
const ink = '#3a1c1c';

function portrait(sky, face, { scarf = red, cloth } = {}) {
    return before(sky, at(64, 71, at(0, 0, jacket(cloth), '1.3 1') + neckerchief(scarf) + face, 0.47));
}

function before(sky, person) {
    const rays = times(10, index => at(64, 64, path('M0 0-10-64h20z', '#fff', faint(0.22)), 1, index * 36));
    const ground = disc(64, 64, 56, radial(`${sky.light} .3, ${sky.base}`));
    return picture(128, 128, group(ground + rays + person, clip(disc(64, 64, 56, '#000'))));
}

// ---- people

const lowToque = at(0, -52, at(0, 52, toque), '1 .66');
const person = looks => head({ hat: lowToque, ...looks });
const moustache = hair => mirrored(solid('M0 27q10-8 22 0 8 4 13-4 2 18-18 16Q4 38 0 32z', hair, 2));
const spectacles = mirrored(disc(26, 5, 21, '#ffffff30', edge(gold.dark, 3.5))) + line('M-6 2q6-5 12 0', gold.dark, 3.5);
const starGlasses = mirrored(at(28, 5, path(star(5, 33, 20, 4), faceOf(violet), edge(gold.base, 4)) + gleam('M-8 2 2-10', 4), 1, 8));
const strawHat =
    oval(0, -52, 92, 20, faceOf(straw), edge(straw.outline, 2.5)) +
    solid('M-50-56c0-58 100-58 100 0q-50 12-100 0z', straw) + solid('M-48-70q48 12 96 0l2 14q-50 12-100 0z', red, 2);

// ---- animals

const smallToque = at(6, -52, at(0, 52, toque), 0.56, 8);
const skull = fur => solid('M-68 8C-68-40-38-60 0-60S68-40 68 8C68 44 36 60 0 60S-68 44-68 8z', fur, 2.5, ballOf);
const pointedEars = (fur, inside) => mirrored(solid('M18-52Q40-84 64-88q10 30 0 66z', fur) + path('M34-50Q46-70 57-73q5 18 1 38z', inside));
const roundEars = (fur, inside) => mirrored(disc(52, -48, 23, ballOf(fur), edge(fur.outline, 2.5)) + disc(53, -49, 12, inside));
const snout = nose =>
    path('M-8 37q8 20 16 0L0 33z', '#ff7c8a', edge(ink, 2)) + line('M0 26v6M-16 34q9 9 16-2 7 11 16 2', ink, 2.8) + path('M-9 19q9-4 18 0 0 7-9 10-9-3-9-10z', nose, edge(ink, 1.5));
const muzzle = oval(0, 35, 28, 21, '#fff3dc');
const whiskers = mirrored(line('M52 26l28-5M52 35l26 5', '#fff', 2.6));
const gaze = (mood = moods.glad) => cheeks + eyes(mood);
const beak = solid('M-15 24q15-14 30 0Q8 42 0 44-8 42-15 24z', orange, 2.2) + line('M-12 27q12 6 24 0', orange.outline, 1.8);

export const cat =
    pointedEars(yellow, pink.base) + skull(yellow) + line('M-16-52l2 18M0-56v26M16-52l-2 18M-66 0l14 3M66 0l-14 3', orange.dark, 6) +
    muzzle + gaze() + snout(pink.dark) + whiskers + smallToque;

const fox =
    pointedEars(orange, '#5b3216') + skull(orange) +
    mirrored(path('M0 22Q20 26 36 14 56 4 80 14l-9 8 7 8Q50 62 0 60z', '#fff8ec')) + line('M-80 14l9 8-7 8Q-50 62 0 60 50 62 78 30l-7-8 9-8', orange.outline, 2.5) +
    gaze(moods.winking) + snout(ink) + smallToque;

const panda =
    roundEars(materials.iron, '#2c2e3f') + skull(china) + mirrored(at(29, 7, oval(0, 0, 21, 26, '#3c3e54'), 1, -24)) + gaze() + snout(ink) + smallToque;

const bear = roundEars(wood, '#fcd596') + skull(wood) + muzzle + gaze(moods.joyful) + snout(ink) + smallToque;

const mane = times(14, index => at(...polar(70, (index * 360) / 14), disc(0, 0, 23, ballOf(materials.terracotta), edge(materials.terracotta.outline, 2.5))));
const lion = at(0, -4, mane) + at(0, 0, roundEars(yellow, orange.base) + skull(yellow) + muzzle + gaze() + snout('#8f4e1e'), 0.94) + at(0, -70, crown, 1.05);

const penguin =
    skull(navy) + path('M0-12C14-48 58-36 58 10 58 42 30 57 0 57S-58 42-58 10C-58-36-14-48 0-12z', '#fff') + gaze() + beak + smallToque;

const lock = (x, y, turn, colour) => at(x, y, solid('M0-22C30-22 34 14 12 34 14 16-18 16-18-4q0-18 18-18z', colour, 2.2), 1, turn);
const unicorn =
    lock(-64, 24, 20, blue) + lock(66, 24, -4, lilac) + lock(-66, -12, 30, lilac) + lock(66, -12, -10, pink) +
    at(0, 0, pointedEars(china, pink.base), 0.94) + skull(china) + oval(0, 39, 34, 20, pink.light) + cheeks + eyes(moods.glad, 'lashes') +
    mirrored(oval(11, 33, 2.6, 3.6, pink.dark)) + line('M-9 45q9 8 18 0', pink.outline, 2.6) +
    lock(24, -46, -36, blue) + lock(-22, -46, 60, pink) +
    solid('M-14-50 0-108l14 58q-14 8-28 0z', gold) + line('M-11-62 9-70M-7-78l12-6', gold.dark, 2.4);

const pirateHat =
    solid('M-84-42Q-64-56-52-80-30-108 0-102 30-108 52-80 64-56 84-42 40-34 0-46-40-34-84-42z', navy) +
    line('M-76-45Q-40-40 0-52 40-40 76-45', gold.base, 4) + at(0, -76, solid(star(5, 16, 8, 2), gold, 2));
const parrot =
    skull(red) + mirrored(oval(28, 7, 24, 26, '#fff8ec')) + eyes(moods.glad) +
    oval(0, 44, 12, 11, '#5b3216') + solid('M-17 22C-16 2 16 2 17 22 16 38 6 48 0 54-6 48-16 38-17 22z', yellow, 2.4) + gleam('M-9 20q1-6 6-7') + pirateHat;

// The funfair's three: its ringmaster, the magician's rabbit and a clown.
const rabbitEars = mirrored(solid('M10-44Q4-112 30-126 54-112 42-44z', china, 2.5, ballOf) + solid('M19-50Q16-98 29-110 41-98 34-50z', pink, 1.4));
const rabbit = rabbitEars + skull(china) + gaze(moods.joyful) + snout(pink.dark) + whiskers + at(0, 58, rect(-8, -14, 16, 11, 2, '#fff', edge(ink, 1.4)));
const clownNose = disc(0, 16, 13, ballOf(red), edge(red.outline, 2.2)) + gleam('M-5 10q2-4 6-4', 2.4);

export const portraits = {
    8010: portrait(orange, person()),
    8011: portrait(blue, person({ skin: skins.tan, hair: hairColours.brown, style: hairstyles.short }), { scarf: blue }),
    8012: portrait(green, person({ skin: skins.dark, style: hairstyles.curls }), { scarf: yellow }),
    8013: portrait(pink, person({ hair: hairColours.ginger, style: hairstyles.short, mood: moods.joyful, extra: moustache(hairColours.ginger) }), { scarf: green }),
    8014: portrait(teal, person({ hair: hairColours.blond, style: hairstyles.plaits, mood: moods.winking, hat: strawHat }), { cloth: blue }),
    8015: portrait(lilac, person({ hair: hairColours.white, style: hairstyles.curls, mood: { ...moods.kind, shut: [-1, 1] }, hat: spectacles }), { scarf: ivory, cloth: pink }),
    8016: portrait(yellow, person({ skin: skins.tan, hair: hairColours.pink, style: hairstyles.buns, mood: moods.joyful, hat: starGlasses }), { scarf: teal, cloth: violet }),
    8017: portrait(blue, cat),
    8018: portrait(teal, fox, { scarf: green }),
    8019: portrait(green, panda),
    8020: portrait(pink, person({ hair: hairColours.ginger, hat: at(0, -72, crown, 1.25) }), { scarf: gold, cloth: ruby }),
    8021: portrait(violet, unicorn, { scarf: pink }),
    8022: portrait(yellow, bear, { scarf: blue }),
    8023: portrait(blue, penguin),
    8024: portrait(ruby, lion, { scarf: gold, cloth: violet }),
    8025: portrait(teal, parrot, { scarf: yellow, cloth: blue }),
    8031: portrait(violet, person({ hair: hairColours.brown, style: hairstyles.short, mood: moods.joyful, hat: at(0, -9, topHat(), 0.8), extra: moustache(hairColours.brown) }), { scarf: gold, cloth: red }),
    8032: portrait(teal, rabbit, { scarf: red, cloth: navy }),
    8033: portrait(yellow, person({ hair: hairColours.pink, style: hairstyles.curls, mood: moods.joyful, hat: clownNose }), { scarf: yellow, cloth: green }),
    8093: before(orange, at(62, 68, leyla(moods.glad, ''), 0.42)),
    8099: before(pink, at(64, 80, velko(moods.kind, ''), 0.4)),
};
