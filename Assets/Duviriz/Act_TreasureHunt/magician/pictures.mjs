// A magician's theatre, where the boxes stand: Palette.dark="#1d0f4e" .main="#5a2ab0" .light="#e6c8ff" .accent="#ff5f9c"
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
    joker: jokerIn(joker, 95, 112, 0.68),
};
