// A magician's theatre, where the boxes stand: Palette.dark="#22104a" .main="#5b2f9c" .light="#ffe6a8" .accent="#ffb52e"
import { box, jokerIn, limelight, sideOfStage } from '../drawings/editions.mjs';
import { coveredHat, golden, joker, openHat } from '../drawings/magic.mjs';
import { curtain } from '../drawings/theatre.mjs';

const size = 0.96;

export default {
    curtain: sideOfStage(curtain()),
    special: limelight(),
    box_base: box(coveredHat(), size),
    box_base_special: box(coveredHat(golden.felt, golden.band, golden.cloth), size),
    box_open: box(openHat(), size),
    box_open_special: box(openHat(golden.felt, golden.band, '#ffffff'), size),
    joker: jokerIn(joker, 95, 112, 0.66),
};
