// A race against the clock at sunset: Palette.dark="#5a1a4a" .main="#ff7a4a" .light="#ffd9a0" .accent="#ffb01f"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, awning, cutOut, foreground, header, riches } from '../../../../art/drawing/offers.mjs';
import { at, disc, materials, placed, radial, twinkles } from '../../../../art/drawing/screens.mjs';
import { gem, prop } from '../../../../art/drawing/treasure.mjs';
import { sandGlass } from '../../../../art/drawing/wares.mjs';

const hurrying = cook({ mood: moods.glad, lean: 8, kick: 46, behind: left(arm([76, 118], [92, 152])),
    before: arm([112, 100], [98, 44], undefined, at(0, -30, prop(109103), 0.62)) });

export default {
    art: art(
        disc(300, 320, 290, radial('#fff3a6e0, #ffb84a90 .5, #ff7a4a00')) +
            cutOut(220, 596, sandGlass, '1.08 1.16', -5) +
            riches({ width: 570, height: 92, seed: 4 }) +
            cutOut(446, 408, hurrying, 0.98) +
            foreground([
                [66, 612, gem, 1.1, -16], [330, 620, coin, 1, -12], [592, 618, gem, 1, 14], [140, 636, coinStack(3), 1.1],
                [390, 640, coinStack(2), 1.1],
            ]) +
            placed(coin, [[40, 330, 0.8, -24], [474, 176, 0.85, 20], [572, 250, 0.6, 16]]) + placed(gem, [[436, 108, 0.7, -20]]) +
            twinkles([[66, 420, 1.1], [420, 60, 1.2], [560, 150, 1], [250, 500, 1.2]]),
    ),
    header: header(awning([materials.red, materials.ivory])),
};
