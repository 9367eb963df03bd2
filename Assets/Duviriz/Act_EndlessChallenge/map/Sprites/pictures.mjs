// What the show's scene places on the map: its ground is made in ../ground.mjs.
import { bulb } from '../../../../../art/drawing/festive.mjs';
import { at, disc, down, edge, gleam, materials, path, picture, polar, rect, rimmed, sideOf, solid, star, times } from '../../../../../art/drawing/screens.mjs';
import { gift, giftBox, giftLid, violet } from '../../../../../art/drawing/treasure.mjs';
import { chinaChef, magenta, overseasChef } from '../../drawings/chefs.mjs';
import { cup } from '../../drawings/studio.mjs';

const { blue, gold, iron, yellow } = materials;

// A lamp-lit disc of the stage's floor.
const spot = (face, rim, isLit) =>
    at(0, 6, path(star(10, 52, 46, 8), rim.outline)) + path(star(10, 52, 46, 8), down(`${rim.light}, ${rim.base} .5, ${rim.dark}`), edge(rim.outline, 3)) +
    times(10, index => at(...polar(43, index * 36 + 18), isLit ? bulb : disc(0, 0, 4, '#5a5670', edge('#38344c', 1.2)), isLit ? 0.8 : 1)) +
    disc(0, 0, 34, down(face), edge(rim.outline, 3)) + gleam('M-24-12q7-12 20-14', 4.5, 0.7);
const level = (face, rim, isLit) => picture(112, 116, at(56, 55, spot(face, rim, isLit)), { density: 1.5 });

const chef = drawing => picture(300, 400, at(150, 178, rimmed(drawing, '#fff', 3)), { density: 1.5 });
const dark = { light: '#5a1a5c', base: '#4a1450', dark: '#3a0c40', outline: '#2a0630' };
const opened = (paper, ribbon) =>
    at(34, -50, giftLid(paper, ribbon), 0.78, 40) + solid('M-46-62h92L30-72H-30z', dark, 2.4) + giftBox(paper, ribbon) + rect(-9, -62, 18, 62, 1, sideOf(ribbon), edge(ribbon.outline, 2));
const box = drawing => picture(124, 116, at(50, 111, rimmed(drawing, '#fff', 2.4), 0.86), { density: 1.5 });

export default {
    level_blue: level('#9fe4ff, #2878e8', magenta, true),
    level_yellow: level('#ffe27a, #ff9d1f', magenta, true),
    level_gray: level('#b8b4cc, #7c7894', iron, false),
    chefgirl_overseas: chef(overseasChef),
    chefgirl_China: chef(chinaChef),
    gift1: box(gift(blue, gold)),
    gift2: box(gift(violet, gold)),
    gift3: box(gift(yellow, magenta)),
    gift1_open: box(opened(blue, gold)),
    gift2_open: box(opened(violet, gold)),
    gift3_open: box(opened(yellow, magenta)),
    btn_ranking: picture(116, 116, at(58, 108, rimmed(cup, '#fff', 2.6), 0.62), { density: 1.5 }),
};
