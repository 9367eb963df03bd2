// New strength from a warm kitchen: Palette.dark="#6a2410" .main="#ff9a4a" .light="#ffe8c4" .accent="#f0386a"
import { arm, bothHands, cocoa, cook, moods } from '../../../../art/drawing/cook.mjs';
import { foils, ticket } from '../../../../art/drawing/festive.mjs';
import { art, awning, cutOut, foreground, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, disc, line, materials, mirrored, picture, placed, radial, rimmed, round, twinkles } from '../../../../art/drawing/screens.mjs';
import { basket, heart } from '../../../../art/drawing/treasure.mjs';
import { bolt, pancakes, strongHeart } from '../../../../art/drawing/wares.mjs';

const hugging = cook({ mood: moods.joyful, lean: -5, behind: mirrored(arm([86, 112], [64, 128], '')), before: at(0, 132, strongHeart, 3) +
    bothHands(120, 132) });

const steam = line('M0 0q-16-18 0-36t0-36', '#fff', 9, 'opacity=".6"');

export default {
    art: art(
        disc(320, 320, 310, radial('#fff3c8e0, #ffc47a80 .5, #ffc47a00')) +
            ground(320, 632, 310) +
            cutOut(316, 232, hugging, 1.46) +
            cutOut(134, 626, round(basket(placed(heart, [[-38, -12, 1, -14], [36, -12, 1, 14], [0, -30, 1.2], [-14, -2, 0.9, 8]])), 5), 1.6) +
            at(470, 476, steam, 0.9) + at(552, 486, steam, 0.8) + cutOut(510, 634, pancakes, 1.16) +
            foreground([
                [326, 586, sticker(cocoa), 1.7], [250, 606, sticker(heart), 1.05, -14], [404, 616, sticker(heart), 0.9, 12],
                [590, 626, sticker(heart), 0.8, 16], [40, 636, sticker(heart), 0.6, -16],
            ]) +
            placed(sticker(heart), [[70, 288, 1.1, -20], [560, 214, 1.25, 16], [592, 350, 0.75, -10], [118, 390, 0.7, 14]]) +
            placed(sticker(bolt), [[552, 86, 0.8, 14], [44, 400, 0.6, -16]]) +
            twinkles([[110, 220, 1.2], [500, 300, 1.2], [400, 380, 1.4], [604, 470, 1]]),
    ),
    golden_ticket: picture(136, 104, at(67, 50, rimmed(ticket(foils.gold), '#fff', 4), 0.6, -14)),
    header: header(awning([materials.orange, materials.ivory])),
};
