// The summer album's cards, by their ids: set by set, in the order of their names.
import { bigTop, bigWheel, cloudBank, foils, ticket } from '../../../../art/drawing/festive.mjs';
import { flamingoFloat, lighthouse, pineappleBowl, shipsWheel, surfboard } from '../../../../art/drawing/seaside.mjs';
import { at, disc, down, each, faint, gilded, line, materials, path, rect, rod } from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { bananaSplit, candyFloss, lolly, milkshake, pitcher, sundae, van } from '../../../../art/drawing/treats.mjs';
import { basket, bow } from '../../../../art/drawing/treasure.mjs';
import { balloon } from '../../../../art/drawing/wares.mjs';
import { sailboat } from '../../Act_WinStreakIceCream/drawings/beach.mjs';
import { burger, fries, pizza, sushi } from '../../UI_Pub/Loading/dishes.mjs';
import { a, aloft, cardSet, own, pile, whole } from '../drawings/card.mjs';
import { carnivalQueen, summerStar } from '../drawings/chefs.mjs';
import { summerScenes } from '../drawings/summer_scenes.mjs';

const [parlour, picnic, street, beach, harbour, carnival] = summerScenes;
const { blue, green, orange, pink, red, teal, yellow } = materials;
const bunch = [[-34, -104, red], [36, -108, blue], [0, -122, yellow], [-18, -84, green], [22, -84, pink]];

// Far out at sea.
const open = whole(down('#4ab8f8, #d8f6ff .6')) + disc(50, -54, 18, '#fff6b8') + at(-46, -56, cloudBank(), 0.5) + at(30, -24, cloudBank(), 0.36) +
    rect(-92, 12, 184, 80, 0, down('#2c9ce4, #1258b0')) + line('M-84 26h26M-30 20h30M40 24h34M-60 70h40M20 76h44', '#bfeaff', 3, faint(0.8)) +
    path('M-92 44q23-12 46 0t46 0 46 0 46 0V92H-92z', '#1a6cc8', faint(0.6));

export default {
    ...cardSet(1, parlour, [
        [a('soft-ice-cream', -22, 70, 136, -8), a('soft-ice-cream', 38, 76, 104, 10), { light: '#ffc8dc', far: [a('shaved-ice', -72, 32, 56), a('cup-with-straw', 74, 32, 54)] }],
        [own(lolly([teal, yellow, pink]), 28, 66, 0.86, 40, 12), own(lolly(), -22, 70, 0.96, 50, -8)],
        [a('shaved-ice', -8, 70, 136), a('strawberry', 50, 78, 50, 12), a('lime', -56, 78, 46), { far: [a('ice-cream', 68, 32, 60)] }],
        [a('cup-with-straw', 0, 70, 132), a('cherries', -50, 78, 56), a('cherries', 54, 78, 46)],
        [a('ice-cream', 0, 66, 142), a('strawberry', -58, 78, 42), a('cookie', 60, 78, 40)],
        [own(milkshake(), 0, 72, 0.96, 70), a('strawberry', -48, 78, 48), a('blueberries', 50, 80, 46)],
        [own(bananaSplit(), 0, 68, 1.04, 130)],
        [own(sundae(), 0, 72, 1.06, 90)],
        [own(van({ paint: pink, wares: pile('soft-ice-cream', [-24, -18, 36], [2, -18, 36], [28, -18, 36]), sign: ware('ice-cream', 0, -18, 46) }), 0, 68, 0.98, 180)],
    ]),
    ...cardSet(2, picnic, [
        [a('watermelon', -4, 68, 130, -8), a('watermelon', 54, 80, 52, 20)],
        [a('sandwich', 0, 66, 134), a('tomato', -56, 78, 46), a('olive', 58, 78, 38)],
        [own(pitcher(), -8, 72, 1.06, 90), a('lemon', 58, 80, 48)],
        [a('cherries', -6, 66, 136), a('cherries', 52, 80, 56, 10), { far: [a('basket', -64, 34, 66)] }],
        [a('green-salad', 0, 66, 134), a('avocado', -54, 78, 50), a('bell-pepper', 56, 78, 50)],
        [a('pie', -6, 64, 126), a('peach', 48, 78, 62)],
        [own(basket(pile('baguette-bread', [-24, -16, 72, -40]) + pile('grapes', [26, -10, 54]) + pile('red-apple', [2, -4, 46])), 0, 72, 1.04, 120)],
        [a('teddy-bear', -14, 66, 126), a('teapot', 52, 80, 62), a('cupcake', -60, 80, 44)],
        [own(basket(pile('baguette-bread', [-20, -16, 70, -40]) + pile('bouquet', [26, -16, 58])), -12, 58, 0.9, 120), a('sandwich', 50, 76, 62), a('watermelon', -52, 82, 56), a('cherries', 6, 84, 42)],
    ]),
    ...cardSet(3, street, [
        [a('hot-dog', 0, 64, 138), { far: [a('french-fries', -68, 30, 58), a('cup-with-straw', 70, 30, 56)] }],
        [a('french-fries', 0, 70, 134), a('tomato', -56, 80, 42)],
        [a('pretzel', 0, 66, 138), { far: [a('hot-dog', -68, 30, 56), a('cup-with-straw', 70, 30, 56)] }],
        [a('ear-of-corn', 0, 68, 136), a('butter', -52, 80, 54)],
        [a('taco', 0, 64, 138), a('hot-pepper', -58, 80, 46), a('lime', 60, 80, 42)],
        [a('takeout-box', -16, 62, 112), a('steaming-bowl', 36, 78, 96)],
        [own(at(0, -36, pizza), 0, 66, 1.24, 110), a('olive', -58, 80, 38), a('mushroom', 60, 80, 42)],
        [own(at(0, -24, burger), -10, 70, 1.14, 100), own(at(0, -24, fries), 56, 80, 0.62, 60)],
        [own(van({ paint: orange, colours: ['#5cc060', '#fffaf0'], wares: pile('hamburger', [-22, -18, 38]) + pile('taco', [18, -16, 38]), sign: ware('hot-dog', 0, -14, 54) }), 0, 68, 0.98, 180)],
    ]),
    ...cardSet(4, beach, [
        [aloft({ drawing: rod('M14-34 34-84 52-88', red.base, red.outline, 6) }), a('coconut', -6, 70, 126), a('hibiscus', 50, 80, 60), a('lime', -58, 80, 42)],
        [a('sunglasses', 0, 60, 146), a('spiral-shell', 50, 80, 46)],
        [a('womans-hat', 0, 62, 144), a('hibiscus', -56, 80, 46)],
        [a('tropical-drink', 0, 72, 140), a('lime', -50, 80, 46), a('pineapple', 54, 80, 58)],
        [own(flamingoFloat(), 2, 70, 1.02, 150)],
        [a('guitar', 0, 68, 142), a('hibiscus', -54, 80, 50)],
        [own(pineappleBowl(pile('kiwi-fruit', [-40, -6, 40]) + pile('strawberry', [-14, -14, 42], [40, -6, 36]) + pile('mango', [14, -12, 46])), -4, 70, 1.06, 110)],
        [own(surfboard(pink, teal), 34, 66, 0.86, 40, 14), own(surfboard(), -18, 70, 0.98, 50, -7)],
        [{ drawing: gilded(ware('spiral-shell', -4, -8, 136)) }, { drawing: gilded(ware('oyster', 50, 46, 62)) }, { gold: true }],
    ]),
    ...cardSet(5, harbour, [
        [a('shrimp', -10, 60, 116, -10), a('fried-shrimp', 46, 76, 74, 14), a('lemon', -56, 80, 44)],
        [a('crab', 0, 66, 140), a('spiral-shell', -56, 80, 42), a('coral', 60, 80, 48)],
        [own(at(0, -30, sushi), 4, 64, 1.4, 100), a('rice-ball', -56, 80, 46)],
        [aloft(own(sailboat, 0, 34, 1.75)), { sky: open }],
        [a('octopus', 0, 66, 140), a('tropical-fish', 60, 78, 48), a('spiral-shell', -58, 80, 42)],
        [own(lighthouse(), 0, 72, 1, 100)],
        [a('lobster', 0, 70, 144), a('lemon', -58, 80, 46), a('crown', 0, -54, 50)],
        [aloft(own(shipsWheel(), 0, -2, 1.14))],
        [{ drawing: gilded(ware('coral', 50, 34, 74)) }, { drawing: gilded(ware('tropical-fish', -8, -8, 136, -8)) }, { gold: true }],
    ]),
    ...cardSet(6, carnival, [
        [
            { drawing: each(bunch, ([x, y]) => line(`M${x} ${y + 124}L0 70`, '#8a5ab0', 2.4)) }, ...bunch.map(([x, y, colour]) => aloft(own(balloon(colour, 'M0 52v0'), x, y + 72, 0.96))),
            { drawing: at(0, 70, bow(red), 0.6) },
        ],
        [aloft(own(candyFloss(), 24, 74, 0.9, 0, 12)), aloft(own(candyFloss(blue), -24, 78, 0.96, 0, -10))],
        [a('popcorn', -4, 72, 142), a('candy', 54, 78, 52), a('lollipop', -56, 78, 56, -14)],
        [a('carousel-horse', 0, 70, 146), { far: [aloft(a('balloon', -68, -4, 56)), aloft(a('balloon', 70, 4, 50))] }],
        [own(bigTop(), 0, 72, 0.86, 150)],
        [own(bigWheel({ frame: '#b078e8', rim: '#ff8ac4', legs: '#6a34b8' }), 0, 76, 0.7, 120)],
        [own(carnivalQueen, -10, 92)],
        [{ drawing: at(-6, -16, ticket(foils.gold), 0.6, -26) + at(6, 18, ticket(foils.gold), 0.7, -10) }, { gold: true }],
        [own(summerStar, -4, 92), { gold: true }],
    ]),
};
