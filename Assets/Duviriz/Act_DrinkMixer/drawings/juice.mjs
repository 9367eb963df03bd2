// A juice bar by the sea. Each drink has its own bottle and its own fruit, so that nobody needs to see its colour.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bunting } from '../../../../art/drawing/festive.mjs';
import { sunHat, shirt, skirt } from '../../../../art/drawing/outfits.mjs';
import {
    at, disc, down, each, edge, faceOf, faint, gleam, group, icon, line, material, materials, oval, path, placed, polar, radial,
    rect, round, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, pine, steel, teal, wood } = materials;
const linen = material('#ffffff', '#fff6ec', '#e8cfb4', '#9a6a48');
const coral = material('#ffb49c', '#ff7a5c', '#dc4c34', '#8e2818');

const sphere = 'M-17-92V-52C-74-40-74 96 0 96S74-40 17-52V-92z';
const column = 'M-17-92V-64C-42-56-44-46-44-26V78Q-44 96-28 96H28Q44 96 44 78V-26C44-46 42-56 17-64V-92z';
const flask = 'M-17-92V-54L-62 76Q-66 96-46 96H46Q66 96 62 76L17-54V-92z';
const block = 'M-17-92V-50H-40Q-58-50-58-32V80Q-58 96-42 96H42Q58 96 58 80V-32Q58-50 40-50H17V-92z';
const crystal = 'M-17-92V-60L-58-20V50L-30 96H30L58 50V-20L17-60V-92z';
const gourd = 'M-17-92V-66C-50-54-46-16-32-4-70 14-66 96 0 96S70 14 32-4C46-16 50-54 17-66V-92z';
const goblet = 'M-17-92V-60H-44Q-62-58-58-40L-36 82Q-33 96-20 96H20Q33 96 36 82L58-40Q62-58 44-60H17V-92z';

// By the number of its colour.
export const drinks = {
    101: { glass: sphere, juice: material('#ff9a9a', '#f23c48', '#b81830', '#74101e'), fruit: 'strawberry' },
    102: { glass: column, juice: material('#ffc670', '#ff8c1e', '#d85c08', '#863404'), fruit: 'carrot' },
    103: { glass: flask, juice: material('#fff4a0', '#ffd62e', '#e6a210', '#8c5c04'), fruit: 'lemon' },
    104: { glass: block, juice: material('#c0f08a', '#62c23c', '#34882a', '#1c5418'), fruit: 'kiwi-fruit' },
    105: { glass: crystal, juice: material('#c8fff8', '#3cd8d8', '#169aa6', '#0c5a66'), fruit: 'ice' },
    106: { glass: gourd, juice: material('#9cc4ff', '#2f6cf0', '#1c40b4', '#122468'), fruit: 'blueberries' },
    107: { glass: goblet, juice: material('#dcb0ff', '#9a44e4', '#6a1eb0', '#3e0e6c'), fruit: 'grapes' },
};

// 215 high, its foot at 0,100.
export const bottle = ({ glass, juice, fruit }) =>
    round(solid(glass, juice, 5, sideOf), 6, juice.outline, 0.5) + line('M-17-80H17', '#ffffff', 5, faint(0.5)) +
    solid('M-20-90V-104Q-20-110-14-110H14Q20-110 20-104V-90z', pine, 4) +
    disc(0, 34, 37, '#fffdf4', edge(juice.outline, 3.5)) + icon(fruit, 0, 34, 58) + gleam('M-9-76v18', 5, 0.8);

// What is left of a broken one.
export const stain = ({ juice, fruit }) => {
    const splash = each([8, 52, 100, 140, 196, 236, 284, 326], (turn, index) => {
        const [x, y] = polar(index % 2 ? 40 : 34, turn);
        return disc(x, y, index % 2 ? 9 : 14, juice.base);
    });
    const cross = 'M-8-8 8 8M8-8-8 8';
    return at(52, 50, oval(0, 0, 38, 34, juice.base) + splash + oval(0, 2, 32, 28, juice.light, faint(0.7)) + icon(fruit, 0, 0, 50) +
        at(30, 24, disc(0, 0, 18, '#fff') + disc(0, 0, 15, '#e0303c') + line(cross, '#fff', 5.5)));
};

// ---- the bar

const glassware = material('#ffffff', '#e4f6ff', '#a8cce6', '#5a84a8');
export const jar =
    oval(0, 92, 74, 12, '#3a1a0c50') +
    group(path('M-70-84H70L56 80Q54 92 40 92H-40Q-54 92-56 80z', '#ffffff', faint(0.42)) + path('M-70-84H70L56 80Q54 92 40 92H-40Q-54 92-56 80z', 'none', edge(glassware.outline, 4))) +
    oval(0, -84, 70, 13, '#ffffff70', edge(glassware.outline, 4)) + gleam('M-54-60l9 128', 9, 0.8) +
    line('M34-40h20M32-10h18M30 20h16', glassware.outline, 3.5);
export const mix = path('M-64-50H64L53 78Q51 88 38 88H-38Q-51 88-53 78z', down('#ff9a3c, #ff5f8a .5, #a04ce0')) + oval(0, -50, 64, 11, '#ffc47a');

const shaker =
    at(0, 14, solid('M-20-20H20L16 34Q15 40 8 40H-8Q-15 40-16 34z', steel, 2.4, sideOf) + solid('M-22-22Q-20-52 0-54 20-52 22-22z', steel, 2.4, sideOf) + solid('M-9-52V-64H9V-52z', steel, 2.2, sideOf));
const wear = { hat: sunHat(coral), clothes: shirt(linen) + skirt(teal) };
export const barkeeper = cook({ ...wear, mood: moods.joyful, lean: 3,
    behind: left(arm([82, 122], [100, 78], hands.open, '', linen, teal)) + at(114, 52, shaker, 0.95, 14) + arm([88, 126], [110, 66], hands.fist, '', linen, teal) });

export const counter = (width, height) =>
    rect(0, 26, width, height, 0, down('#d8794a, #a04c2c')) + times(Math.ceil(width / 60), index => line(`M${index * 60} 40V${height}`, '#7a341c', 3, faint(0.5))) +
    rect(-10, 0, width + 20, 32, 10, faceOf(wood), edge(wood.outline, 3)) + gleam(`M6 7H${width - 6}`, 3, 0.5);

const palm = at(0, 0, line('M0 0Q-14-90 10-190', '#a8683a', 18) + each([-80, -40, 0, 40, 80, 130, -130], turn => at(10, -190, path('M0 0Q20-50 0-110-20-50 0 0z', '#3fae5a', edge('#1f6a34', 2.5)), 1, turn)));
const shelf = (x, y, kinds) => rect(x - 30, y, kinds.length * 84 + 10, 14, 5, faceOf(wood), edge(wood.outline, 2.5)) + each(kinds, (kind, index) => at(x + 20 + index * 84, y - 48, bottle(drinks[kind]), 0.46));

// 1600 by 1080, of which phones show the middle 720.
export const bar =
    rect(-10, -10, 1620, 1100, 0, down('#3f7fe0, #78c8f8 .35, #ffd9a8 .55, #ffb48a')) + disc(1220, 420, 74, '#fff4c0') + disc(1220, 420, 210, radial('#fff4c090, #fff4c000')) +
    rect(-10, 540, 1620, 130, 0, down('#2fa8c8, #5fd4d8')) + path('M-10 660Q400 620 800 656T1610 650V1090H-10z', down('#ffe6b0, #f4bc78')) + at(1480, 700, palm, 1.9) + at(90, 700, palm, 1.6) +
    shelf(300, 430, [101, 104, 106]) + bunting([-10, 190], [1610, 190], 70, ['#ff6f6f', '#ffd23f', '#4fc3e8', '#8ad04a'], 20);

export const emblem = placed(bottle(drinks[104]), [[-84, 14, 1, -10]]) + placed(bottle(drinks[106]), [[84, 14, 1, 10]]) + at(0, 30, bottle(drinks[101]), 1.2) +
    placed(path(star(5, 18, 9, 3), gold.base, edge(gold.outline, 2.4)), [[-104, -120], [104, -124, 0.8]]);
