import { knapsack, openKnapsack } from '../../../../art/drawing/emblems.mjs';
import { at, dashed, line, materials, mirrored, picture, rimmed, shade, solid } from '../../../../art/drawing/screens.mjs';

const butterfly = mirrored(solid('M0 0C4-18 22-16 16-2 22 10 6 16 0 2z', materials.lilac, 1.6)) + line('M0-5v12', materials.lilac.outline, 3);

export default {
    knapsack_bag: picture(150, 156, at(75, 80, rimmed(knapsack, '#fff', 2.2), 1.38)),
    knapsack_empty: picture(
        220, 176,
        shade(104, 164, 76, 9) + at(104, 104, openKnapsack, 1.3) +
            line('M110 68c10-30 44-6 50-22s-14-14-8-2 20 0 28-10', '#b98436', 2, dashed(3, 6)) + at(192, 24, butterfly, 1, 24),
    ),
};
