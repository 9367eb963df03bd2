// The juice bar: Palette.dark="#5a1e3c" .main="#e8603c" .light="#fff0c8" .accent="#ffc23f"
import { at, down, disc, edge, faceOf, faint, line, materials, oval, path, picture, rect, rimmed } from '../../../../art/drawing/screens.mjs';
import { bar, barkeeper, bottle, counter, drinks, emblem, jar, mix } from '../drawings/juice.mjs';

const { gold, wood } = materials;
const bottles = Object.fromEntries(Object.entries(drinks).map(([colour, drink]) => [`bottle_${colour}`, picture(150, 215, at(75, 112, bottle(drink)), { density: 1 })]));

export default {
    ...bottles,
    backdrop: picture(1600, 1080, bar, { density: 0.6 }),
    barkeeper: picture(340, 360, at(160, 168, rimmed(barkeeper, '#fff', 3)), { density: 1.5 }),
    counter: picture(480, 190, counter(480, 190), { density: 1 }),
    jar: picture(170, 206, at(85, 100, jar), { density: 1.5 }),
    mix: picture(170, 206, at(85, 100, mix), { density: 1 }),
    table: picture(960, 150, rect(8, 52, 944, 94, 14, down('#c46a3a, #8a3c1e')) + rect(0, 30, 960, 44, 14, faceOf(wood), edge(wood.outline, 3)) + line('M14 40H946', '#fff', 3, faint(0.4)), { density: 1 }),
    board: picture(120, 120, rect(4, 4, 112, 112, 26, '#fff6e4', edge(wood.base, 7)) + rect(8, 8, 104, 104, 22, 'none', edge('#ffffff', 3)), { density: 1, slice: '40,40,40,40' }),
    row: picture(90, 84, rect(2, 2, 86, 80, 30, '#f6d9ac'), { density: 1, slice: '36,36,36,36' }),
    coaster: picture(96, 34, oval(48, 19, 45, 13, '#a8683a') + oval(48, 15, 45, 13, '#fff', edge('#c88a54', 2.5)) + oval(48, 15, 33, 8.5, 'none', edge('#eac898', 2.5)), { density: 1.5 }),
    stream: picture(40, 120, path('M12 0H28Q34 60 26 120H14Q6 60 12 0z', '#fff'), { density: 1 }),
    level_off: picture(44, 44, disc(22, 22, 19, '#5a1e3c', edge('#fff0c8', 3)), { density: 1.5 }),
    level_on: picture(44, 44, disc(22, 22, 19, faceOf(gold), edge(gold.outline, 3)), { density: 1.5 }),
    poster: picture(560, 520, disc(280, 270, 236, '#fff0c8', edge(gold.base, 14)) + disc(280, 270, 243, 'none', edge(gold.outline, 3)) + at(280, 300, barkeeper, 1.3) + at(110, 420, bottle(drinks[101]), 0.82, -8) + at(200, 440, bottle(drinks[104]), 0.82) + at(360, 440, bottle(drinks[106]), 0.82) + at(450, 420, bottle(drinks[103]), 0.82, 8), { density: 1.25 }),
    emblem: picture(340, 332, at(170, 176, rimmed(emblem, '#fff', 3)), { density: 1.25 }),
};
