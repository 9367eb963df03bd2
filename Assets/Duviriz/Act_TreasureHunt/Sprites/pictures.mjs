// The gift boxes among the rewards, by their ids.
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import {
    at, ballOf, edge, gleam, line, material, materials, path, picture, rimmed, shade, solid, star, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { bow, crown, gem, gift, violet } from '../../../../art/drawing/treasure.mjs';

const { gold, red } = materials;
const hemp = material('#ffe6b0', '#e2ac62', '#a8692e', '#5e3312');

const sack =
    at(-62, -4, coinHeap(90, 30, 0.9, 3)) + at(64, -2, coinHeap(84, 26, 0.9, 7)) +
    solid('M-34-128C-48-152-40-166-20-160-8-172 8-172 20-160 40-166 48-152 34-128z', hemp, 3.6) +
        line('M-18-156l4 24M0-164v32M18-156l-4 24', hemp.dark, 3.4) +
    solid('M-30-128C-84-100-92-44-78-18-66 6 66 6 78-18 92-44 84-100 30-128z', hemp, 3.6, ballOf) +
        line('M-26-122Q-46-100-50-78M26-122Q46-100 50-78M0-122v18', hemp.dark, 3.6) + gleam('M-62-76q-6 20-2 38', 7, 0.45) +
    solid('M-38-134Q0-120 38-134V-118Q0-104-38-118z', red, 3) + at(0, -122, bow(red), 1.1) +
        at(0, -52, path(star(5, 32, 16, 5), gold.base, edge(gold.outline, 3.4)) + path(star(5, 20, 10, 3), '#fff6c0'));
const boxed = at(0, 0, gift(violet), 1.62) + at(-70, -20, gem, 1.2, -12) + at(74, -16, gem, 1, 14);
const golden = at(0, 0, coinHeap(214, 54, 1, 6)) + at(0, -86, at(-64, -64, '<shape name="chest" light="#fff3b0" dark="#f0a41c" edge="#8f560a"/>'),
    1.4) + at(0, -150, crown, 1.2, -4) + at(-74, -12, gem, 1.1, -14) + at(78, -10, gem, 1.2, 14);
const bag = drawing => picture(240, 240, at(120, 216, shade(0, 4, 100, 13) + rimmed(drawing, '#fff3c8', 3.5)) +
    twinkles([[34, 70, 1.4], [206, 92, 1.6]]), { density: 1.25 });

export default { gift_bag_1: bag(at(0, 0, sack, 1.1)), gift_bag_2: bag(boxed), gift_bag_3: bag(golden) };
