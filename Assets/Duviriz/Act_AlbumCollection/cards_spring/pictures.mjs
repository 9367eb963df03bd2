// The spring album's cards, by their ids: set by set, in the order of their names.
import { cocoa } from '../../../../art/drawing/cook.mjs';
import { firework } from '../../../../art/drawing/festive.mjs';
import {
    blossomTree, cheeseWheel, crate, crock, eggTimer, mixer, pepperMill, recipeBook, rollingPin, stockPot, truffleBox, whisk,
} from '../../../../art/drawing/kitchenware.mjs';
import { at, down, each, gilded, materials, path, rect } from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { basket } from '../../../../art/drawing/treasure.mjs';
import { pancakes } from '../../../../art/drawing/wares.mjs';
import { jar, macarons } from '../../Act_WinStreakCake/drawings/shop.mjs';
import { a, aloft, cardSet, half, own, pile, whole } from '../drawings/card.mjs';
import { apprentice, barista, critic, farmer, grillQueen, headChef, ourCook, pizzaMaster, sushiChef } from '../drawings/chefs.mjs';
import { butter, jam, toast } from '../drawings/dishes.mjs';
import { springScenes } from '../drawings/spring_scenes.mjs';

const [breakfast, market, pastry, kitchen, blossoms, stage] = springScenes;
const { lilac, pink, teal, yellow } = materials;
const rockets = places => each(places, ([x, y, scale, colour]) => at(x, y, firework(colour), scale));

// Over the roofs of the town.
const night = whole(down('#141a6a, #4a2ca0 .6, #c85ab0')) + each([[-92, 44, 30], [-50, 34, 46], [-18, 40, 26], [20, 34, 50], [52, 42, 34]], ([x, width, height]) =>
    rect(x, half - height, width, height, 0, '#1c1250') + path(`M${x - 4} ${half - height}h${width + 8}l-${width / 2 + 4}-18z`, '#2a1a6a') + rect(x + width / 2 - 4, half - height + 10, 8, 9, 1, '#ffd86a'));

export default {
    ...cardSet(1, breakfast, [
        [own(toast(jam), -28, 56, 0.82, 100, -9), own(toast(butter), 22, 70, 0.9, 100, 6), { far: [a('glass-of-milk', -70, 36, 56), a('honey-pot', 72, 34, 56)] }],
        [a('cooking', 6, 64, 136), a('bacon', -52, 74, 52, -10), { far: [a('egg', -72, 44, 44)] }],
        [a('glass-of-milk', -8, 68, 124), a('cookie', 44, 76, 62), a('cookie', 62, 66, 40), { light: '#ffffff' }],
        [a('croissant', 4, 64, 132), a('strawberry', -58, 74, 40), { far: [a('hot-beverage', -62, 40, 60), a('croissant', 66, 38, 60)] }],
        [a('tropical-drink', -6, 68, 130), a('tangerine', 48, 74, 62), a('tangerine', -50, 76, 46), { light: '#fff0b0' }],
        [a('waffle', 0, 66, 134), a('strawberry', -50, 74, 50, -10), a('blueberries', 54, 76, 52), { far: [a('glass-of-milk', -64, 32, 54), a('honey-pot', 66, 32, 56)] }],
        [a('honey-pot', -4, 70, 124), aloft(a('honeybee', 54, -6, 50, -14)), aloft(a('honeybee', -58, 8, 34, 8)), { light: '#fff0b0' }],
        [own(cocoa, -8, 46, 2.2, 60), a('chocolate-bar', 52, 76, 64, 14), { light: '#ffe9d0' }],
        [own(pancakes, 0, 66, 0.86, 180), a('blueberries', 62, 76, 46), a('strawberry', -62, 76, 44)],
    ]),
    ...cardSet(2, market, [
        [a('carrot', -34, 62, 92, -30), a('carrot', 36, 62, 92, 24), a('carrot', 2, 74, 112), { far: [a('leafy-green', -68, 30, 58), a('onion', 70, 32, 50)] }],
        [a('tomato', -36, 58, 84), a('tomato', 42, 56, 78), a('tomato', 4, 76, 100), { far: [a('cucumber', -70, 30, 56), a('herb', 70, 28, 56)] }],
        [own(basket(pile('egg', [-40, -8, 48, -14], [40, -8, 48, 14], [-14, -16, 54, -4], [16, -14, 54, 8])), 0, 72, 1.02, 120), { far: [a('chicken', -64, 44, 60)] }],
        [a('pea-pod', -24, 62, 100, -16), a('pea-pod', 24, 74, 112, 12), { light: '#f4ffc8', far: [a('broccoli', -66, 30, 58), a('leafy-green', 68, 30, 56)] }],
        [a('green-salad', 0, 68, 130), a('tomato', -58, 76, 44), a('cucumber', 58, 78, 54)],
        [own(cheeseWheel(), -10, 64, 1, 130), a('cheese-wedge', 52, 78, 62), { light: '#fff0b0' }],
        [own(basket(pile('strawberry', [-40, -6, 46, -20], [40, -6, 46, 20], [-20, -14, 50, -8], [22, -14, 50, 10], [0, -20, 54])), 0, 72, 1.02, 120), a('strawberry', 62, 80, 38, 16)],
        [a('bouquet', 6, 68, 138), a('tulip', -56, 74, 62, -12), { light: '#ffe0f0' }],
        [
            own(crate(pile('red-apple', [-38, -10, 46], [-2, -12, 46], [36, -10, 46])), 0, 22, 0.86, 130),
            own(crate(pile('tangerine', [-42, -8, 40], [-14, -12, 42]) + pile('pear', [14, -14, 46], [42, -12, 44])), 0, 74, 1.04, 130),
        ],
    ]),
    ...cardSet(3, pastry, [
        [a('doughnut', -8, 64, 126), a('doughnut', 48, 78, 62, 20), { far: [a('cupcake', 66, 30, 54), a('shortcake', -70, 30, 50)] }],
        [a('cookie', -32, 56, 82, -14), a('cookie', 38, 56, 78, 30), a('cookie', 2, 76, 100), { far: [a('glass-of-milk', -70, 36, 46)] }],
        [a('cupcake', 0, 70, 130), { far: [a('cupcake', -60, 44, 56), a('cupcake', 60, 44, 56)] }],
        [a('pie', 0, 68, 132), a('cherries', -52, 78, 56), a('cherries', 58, 76, 46), { far: [a('custard', -68, 30, 56), a('pie', 70, 30, 54)] }],
        [own(jar([pink, yellow, teal, lilac], 5), -10, 68, 1.7, 50), a('lollipop', 46, 70, 78, 8), a('candy', -56, 78, 50)],
        [own(macarons, 0, 70, 1.95, 80)],
        [a('shortcake', 0, 68, 134), a('strawberry', -58, 76, 46, -8), { far: [a('birthday-cake', -62, 32, 62), a('teapot', 72, 32, 54)] }],
        [own(truffleBox(), 0, 70, 0.94, 90), { light: '#ffe0d0' }],
        [a('birthday-cake', 0, 70, 138), { light: '#fff0b0', far: [aloft(a('balloon', -64, 0, 60)), aloft(a('balloon', 66, 6, 60))] }],
    ]),
    ...cardSet(4, kitchen, [
        [own(crock(), 0, 70, 1.02, 70)],
        [a('salt', -26, 66, 104, -6), own(pepperMill(), 34, 72, 0.98, 50)],
        [a('kitchen-knife', 4, 58, 128), a('tomato', -48, 76, 56), a('onion', 56, 76, 50)],
        [a('teapot', 0, 64, 128), a('teacup-without-handle', -50, 80, 54), { light: '#ffe0e8' }],
        [own(eggTimer(), -4, 70, 0.96, 80), a('egg', 56, 78, 46, 12)],
        [own(stockPot(), 0, 70, 0.98, 110), { light: '#ffe9c0' }],
        [own(recipeBook(), 2, 68, 1.02, 100), own(rollingPin, 0, 74, 0.84, 120, -8)],
        [own(mixer(), 0, 68, 1.14, 130), a('egg', -62, 80, 34), a('egg', -42, 82, 34, 14)],
        [aloft(own(gilded(whisk()), -34, 66, 1.1, 0, 24)), { gold: true }],
    ]),
    ...cardSet(5, blossoms, [
        [aloft(a('red-paper-lantern', -38, 30, 84)), aloft(a('red-paper-lantern', 28, 64, 122))],
        [aloft(a('kite', 8, 66, 134)), aloft(a('kite', -54, -8, 56, -16)), { light: '#e8f8ff' }],
        [aloft(a('dango', -22, 60, 108, -12)), aloft(a('dango', 22, 68, 118, 8)), a('teacup-without-handle', -56, 80, 50)],
        [aloft(a('carp-streamer', 4, 64, 138))],
        [aloft(a('wind-chime', 8, 70, 150)), aloft(a('butterfly', -54, 16, 48, -14)), { light: '#fff0b0', far: [aloft(a('red-paper-lantern', -62, -14, 54)), aloft(a('red-paper-lantern', 66, -8, 48))] }],
        [a('drum', 0, 68, 132)],
        [own(blossomTree(), 0, 70, 1.02, 60), { light: '#fff0f8' }],
        [aloft(own(rockets([[-34, -84, 1.35, '#ff7ab8'], [40, -112, 1.05, '#4ad8ff'], [32, -46, 0.86, '#ffc83a'], [-40, -20, 0.6, '#a8f06a']]), 0, 76)), { sky: night }],
        [{ drawing: gilded(ware('butterfly', 0, -6, 134, 8)) }, { gold: true }],
    ]),
    ...cardSet(6, stage, [
        [own(farmer, -10, 92)],
        [own(apprentice, -10, 92)],
        [own(pizzaMaster, -10, 92)],
        [own(sushiChef, -14, 92)],
        [own(barista, -10, 92)],
        [own(grillQueen, -10, 92)],
        [own(critic, -10, 92)],
        [own(headChef, -6, 92), { gold: true }],
        [own(ourCook, 0, 92), { gold: true }],
    ]),
};
