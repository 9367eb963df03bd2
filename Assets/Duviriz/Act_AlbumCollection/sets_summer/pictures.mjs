// The emblems and ribbons of the summer album's sets, apart from the cards: the main page shows no card.
import { bigTop } from '../../../../art/drawing/festive.mjs';
import { lighthouse, surfboard } from '../../../../art/drawing/seaside.mjs';
import { at, materials } from '../../../../art/drawing/screens.mjs';
import { lolly, sundae } from '../../../../art/drawing/treats.mjs';
import { basket } from '../../../../art/drawing/treasure.mjs';
import { sailboat } from '../../Act_WinStreakIceCream/drawings/beach.mjs';
import { burger, fries, pizza } from '../../UI_Pub/Loading/dishes.mjs';
import { pile } from '../drawings/card.mjs';
import { setPictures } from '../drawings/sets.mjs';
import { summerScenes } from '../drawings/summer_scenes.mjs';

const [parlour, picnic, street, beach, harbour, carnival] = summerScenes;
const { blue, green, lilac, orange, pink, yellow } = materials;

export default setPictures([
    [parlour, at(-48, 0, lolly(), 0.6, -12) + pile('shaved-ice', [48, -38, 76]) + at(0, 0, sundae(), 0.8), pink],
    [picnic, pile('sandwich', [-46, -26, 64]) + pile('watermelon', [48, -26, 66]) + at(0, 0, basket(pile('baguette-bread', [-16, -14, 66, -40]) + pile('grapes', [24, -10, 50])), 0.74), green],
    [street, at(-48, -28, fries, 0.8) + at(50, -30, pizza, 0.66) + at(0, -24, burger, 0.86), orange],
    [beach, at(-50, 0, surfboard(), 0.64, -10) + pile('coconut', [48, -28, 62]) + pile('tropical-drink', [0, -54, 112]), yellow],
    [harbour, at(-44, -30, sailboat, 0.8) + pile('lobster', [46, -38, 76]) + at(0, 0, lighthouse(), 0.76), blue],
    [carnival, pile('popcorn', [-46, -38, 74]) + pile('balloon', [48, -50, 84]) + at(0, 0, bigTop(), 0.66), lilac],
], blue);
