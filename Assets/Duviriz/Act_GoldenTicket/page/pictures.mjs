// A funfair at night: Palette.dark="#2c1260" .main="#7a2cb8" .light="#f0b0f8" .accent="#ff6fa0"
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bigWheel, bunting, firework, foils, headerScenery, hills, starrySky, ticket } from '../../../../art/drawing/festive.mjs';
import { at, icon, material, path, picture, placed, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { chest, gem, gemHeap, violet } from '../../../../art/drawing/treasure.mjs';

const golden = ticket(foils.gold);
const blue = ticket(foils.blue);
const diamond = ticket({ foil: '#f6d8ff, #c07af5 .4, #7a3cd8', rim: '#46127a', print: '#5c24a8' }, at(0, 0, gem, 1.5));
const flags = ['#ff6f9c', '#ffd23e', '#5cd0ff'];

const heap =
    shade(0, 250, 250) +
    at(0, 250, gemHeap(420, 150, 1.1, 4)) +
    placed(golden, [[-130, 90, 1.2, -28], [140, 80, 1.2, 24], [0, 10, 1.5, -6], [-90, 190, 1.1, 14], [120, 190, 1.1, -12]]);

export default {
    backdrop: headerScenery(
        starrySky(1600, 170, 55) +
            at(442, 66, firework('#ff9ad8'), 0.6) + at(1378, 70, firework('#8fe0ff'), 0.6) +
            at(172, 196, bigWheel(), 0.92) + icon('circus-tent', 1454, 196, 144) +
            hills(1600, 256, 272, '#56209a') +
            bunting([70, -4], [550, -12], 20, flags) + bunting([1050, -12], [1530, -4], 20, flags),
    ),
    figure: picture(330, 260, at(130, 132, rimmed(cook({ mood: moods.glad, lean: 3, behind: left(arm([74, 122], [70, 150], hands.fist)) + at(112, 20, golden, 0.62, -34) + arm([80, 116], [100, 66], hands.fist) }), '#fff3c8', 3), 0.84), { density: 1.5 }),
    ticket_gold: picture(208, 120, at(102, 56, golden), { density: 1.25 }),
    ticket_blue: picture(208, 120, at(102, 56, blue), { density: 1.25 }),
    ticket_super: picture(208, 120, at(102, 56, diamond), { density: 1.25 }),
    art: picture(640, 660, at(320, 340, heap) + twinkles([[120, 250, 1.6], [500, 200, 2], [330, 130, 1.4]])),
    grand_chest: picture(200, 200, at(100, 186, shade(0, -2, 90) + chest(material('#ff9a86', '#e8485a', '#b02846', '#6e1230'), gemHeap(92, 40, 0.6), violet), 1.4)),
};
