// The juice bar: Palette.dark="#5a1e3c" .main="#e8603c" .light="#fff0c8" .accent="#ffc23f"
import {  } from '../../../../art/drawing/festive.mjs';
import { at, disc, edge, faceOf, materials, oval, path, picture, rect, rimmed } from '../../../../art/drawing/screens.mjs';
import { bar, barkeeper, counter, crate, plank } from '../drawings/bar.mjs';
import { board, recipe, scribbles } from '../drawings/board.mjs';
import { bottle, cocktail, drinks, mix, mixer, slice } from '../drawings/drinks.mjs';

const { gold, straw } = materials;
const bottles = Object.fromEntries(Object.entries(drinks).map(([colour, drink]) => [`bottle_${colour}`, picture(150, 215, at(75, 114, bottle(drink), 0.98), { density: 1 })]));

export default {
    ...bottles,
    backdrop: picture(1600, 1080, bar, { density: 0.5 }),
    barkeeper: picture(340, 360, at(160, 168, rimmed(barkeeper, '#fff', 3)), { density: 1.5 }),
    counter: picture(520, 190, counter(520, 190), { density: 1 }),
    crate: picture(180, 132, at(90, 120, crate('strawberry', 46, 5)), { density: 1.25 }),
    jar: picture(190, 210, at(85, 105, mixer), { density: 1.5 }),
    mix: picture(124, 120, at(62, 81, mix), { density: 1 }),
    table: picture(120, 150, plank(120, 150), { density: 1, slice: '40,0,40,0' }),
    board: picture(140, 140, board, { density: 1, slice: '50,50,50,50' }),
    recipe: picture(820, 280, recipe, { density: 1 }),
    scribbles: picture(190, 340, scribbles, { density: 1 }),
    row: picture(90, 84, rect(2, 4, 86, 80, 30, '#d9a45e') + rect(2, 2, 86, 78, 30, '#fbdfae', edge('#e8b974', 2.5)), { density: 1, slice: '36,36,36,36' }),
    coaster: picture(96, 34, oval(48, 20, 45, 12.5, straw.outline) + oval(48, 15.5, 45, 13, '#fff8e6', edge(straw.outline, 2.4)) + oval(48, 15.5, 35, 9, 'none', edge(straw.base, 2.6)), { density: 1.5 }),
    drink: picture(192, 232, at(92, 222, rimmed(cocktail(), '#fff', 3)), { density: 1.25 }),
    stream: picture(40, 120, path('M12 0H28Q34 60 26 120H14Q6 60 12 0z', '#fff'), { density: 1 }),
    level_off: picture(44, 44, disc(22, 22, 19, '#7a2c4a', edge('#fff0c8', 3)), { density: 1.5 }),
    level_on: picture(44, 44, disc(22, 22, 19, faceOf(gold), edge(gold.outline, 3)), { density: 1.5 }),
    emblem: picture(340, 332, at(170, 176, rimmed(at(-112, 44, bottle(drinks[104]), 0.82, -10) + at(112, 44, bottle(drinks[101]), 0.82, 10) + at(0, 140, cocktail(), 1.32), '#fff', 3)), { density: 1.25 }),
};
