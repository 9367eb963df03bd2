// A pastry shop, pink and mint: Palette.dark="#7a1f56" .main="#f27aa8" .light="#ffe0ec" .accent="#7fe0c4"
// The layers stand on one another: each picture's foot is the top of the one below, which it overlaps by 12 pixels.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { at, down, edge, faceOf, icon, line, material, materials, oval, path, picture, rect, rimmed, sideOf, solid, times } from '../../../../art/drawing/screens.mjs';

const { china, gold, pink, red } = materials;
const mint = material('#d8fff0', '#8fe6c8', '#4cbd9c', '#1f7a64');
const cocoa = material('#c88a5e', '#8e5432', '#5f321c', '#3a1c10');
const cream = material('#ffffff', '#fff3e2', '#f0cfa8', '#b07a4a');

const layer = (width, height, cake, icing) =>
    picture(width, height + 20, at(width / 2, 20,
        path(`M${-width / 2 + 4} 0v${height - 22}a${width / 2 - 4} 18 0 0 0 ${width - 8} 0v${22 - height}z`, sideOf(cake), edge(cake.outline, 2.5)) +
        path(`M${-width / 2 + 4} 0${times(6, () => `q${(width - 8) / 12} 50 ${(width - 8) / 6} 0`)}z`, sideOf(icing), edge(icing.outline, 2)) +
        oval(0, 0, width / 2 - 4, 17, icing.light, edge(icing.outline, 2))));

const shop = icon('birthday-cake', 220, 190, 120) + icon('cupcake', 340, 214, 84) + icon('shortcake', 1300, 200, 110) + icon('croissant', 1410, 220, 80);

export default {
    backdrop: headerScenery(rect(0, 244, 1600, 28, 0, faceOf(pink)) + shop + bunting([0, -4], [540, -8], 20, ['#ff8fbe', '#fff', '#7fe0c4']) + bunting([1060, -8], [1600, -4], 20, ['#ff8fbe', '#fff', '#7fe0c4'])),
    figure: picture(330, 260, at(130, 132, rimmed(cook({ mood: moods.joyful, behind: left(arm([74, 122], [90, 100], hands.open)) + arm([80, 116], [108, 66], hands.open) }) + icon('cupcake', 118, 10, 78), '#fff', 3), 0.84), { density: 1.5 }),
    cake_stand: picture(340, 120, at(170, 24, solid('M-18 10h36l10 66q30 6 44 14h-144q14-8 44-14z', china, 2.5, sideOf) + oval(0, 8, 164, 20, china.dark, edge(china.outline, 2.5)) + oval(0, 0, 164, 20, china.light, edge(china.outline, 2.5)))),
    layer_1: layer(270, 90, cocoa, pink),
    layer_2: layer(236, 84, cream, mint),
    layer_3: layer(202, 78, pink, cream),
    layer_4: layer(168, 72, cocoa, mint),
    layer_5: layer(134, 66, cream, pink),
    layer_6: picture(110, 130, at(55, 70, path('M-50 0v34a50 16 0 0 0 100 0v-34z', sideOf(mint), edge(mint.outline, 2.5)) + oval(0, 0, 50, 14, cream.light, edge(mint.outline, 2)) + solid('M0-58l8 18 20 2-15 13 4 20-17-10-17 10 4-20-15-13 20-2z', gold) + line('M0-5v8', gold.outline, 4))),
    backdrop_full: picture(1600, 720, rect(0, 0, 1600, 720, 0, down('#ffc4dc, #ffe8f0 .6, #c8f5e6')), { density: 0.5 }),
};
