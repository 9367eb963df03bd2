// The first world: a day's journey along the coast, from the morning in a seaside town to nightfall at a harbour.
import { materials } from '../../../../art/drawing/index.mjs';
import { stone } from '../base/drawings/masonry.mjs';
import * as nature from '../base/drawings/nature.mjs';
import * as props from '../base/drawings/props.mjs';
import { drawings as ofShores, east, outAtSea, west } from '../base/drawings/shores.mjs';
import beach, { drawings as ofBeach } from './districts/beach.mjs';
import garden, { drawings as ofGarden, vermilion } from './districts/garden.mjs';
import hills, { drawings as ofHills } from './districts/hills.mjs';
import seaside, { drawings as ofSeaside } from './districts/seaside.mjs';

const { blue, green, lilac, orange, pine, pink, red, teal, yellow } = materials;
const { bush, leaves, palm, tree } = nature;

export default {
    firstLevel: 1,
    districts: [seaside, beach, hills, garden],
    beyond: [
        west(seaside, [
            ['lounge_red', 520, -40], ['lounge_teal', 610, -52], ['street_lamp', 530, 92], ['barrels', 400, 76], ['couple', 478, 132], ['whale', 90, -130, { shadow: 0 }],
            ['rowboat', 100, 330, { motion: 'rock', shadow: 0 }], ['gulls', 300, -230, { motion: 'cross', isAloft: true }], ['cloud', 240, -400, { motion: 'drift', isAloft: true, size: 1.4 }],
        ]),
        east(garden, [
            ['torii', 640, 40, { size: 1.3, shadow: 0 }], ['rowboat', 690, 260, { motion: 'rock', shadow: 0 }], ['sailboat_red', 560, -170, { motion: 'rock', shadow: 0 }], ['cloud', 600, -400, { isAloft: true, size: 1.4 }],
        ]),
    ],
    around: coasts => outAtSea({ ...coasts, evening: [2050, 5000] }),
    views: {
        'base/Texture/world_card_1': { size: [480, 360], around: [850, -120], width: 560 },
        'world_1/Texture/kitchen_lock/bg_1': { size: [520, 300], around: [850, -112], width: 690, density: 1 },
        'world_1/Texture/kitchen_lock/bg_2': { size: [520, 300], around: [2570, -112], width: 690, density: 1 },
        'world_1/Texture/kitchen_lock/bg_3': { size: [520, 300], around: [5540, -112], width: 690, density: 1 },
        'world_1/Texture/kitchen_lock/bg_4': { size: [520, 300], around: [9855, -112], width: 690, density: 1 },
    },
    drawings: {
        ...ofShores,
        ...ofSeaside,
        ...ofBeach,
        ...ofHills,
        ...ofGarden,
        tree_round: tree('round', leaves.fresh),
        tree_apple: tree('round', leaves.deep, red),
        tree_tall: tree('tall', leaves.deep),
        tree_wide: tree('wide', leaves.fresh),
        tree_lemon: tree('round', leaves.deep, yellow),
        tree_olive: tree('wide', leaves.olive),
        tree_cherry: tree('wide', leaves.blossom),
        tree_maple: tree('round', leaves.maple),
        cypress: nature.cypress,
        stone_pine: nature.stonePine,
        garden_pine: nature.gardenPine,
        bamboo: nature.bamboo,
        palm_left: palm(-16),
        palm_right: palm(20),
        bush: bush(leaves.fresh),
        bush_roses: bush(leaves.deep, '#ff8fb0'),
        bush_azalea: bush(leaves.deep, '#e8a8ff'),
        rocks: nature.rocks(),
        hay: nature.hay,
        cloud: nature.cloud(),
        cloud_pink: nature.cloud('#ffe0dc', '#eca0c0'),
        sheep: nature.sheep,
        cow: nature.cow,
        swan: nature.swan,
        crane: nature.crane,
        koi: nature.koi,
        butterfly_blue: nature.butterfly('#5aa8ff'),
        butterfly_yellow: nature.butterfly('#ffc42e'),
        gulls: nature.gulls,
        whale: nature.whale,
        couple: props.couple,
        family: props.family,
        table_red: props.cafeTable(red, '#ffd23f'),
        table_teal: props.cafeTable(teal, '#ff7a9a'),
        lounge_red: props.lounge(red, '#4aa8f2'),
        lounge_teal: props.lounge(teal, '#ff9aaa'),
        stall_fruit: props.stall(orange, [red, yellow, green]),
        stall_flowers: props.stall(blue, [pink, lilac, orange]),
        fountain: props.fountain,
        street_lamp: props.streetLamp,
        bench: props.bench,
        fence: props.fence,
        bunting: props.bunting,
        barrels: props.barrels,
        lighthouse: props.lighthouse,
        pier: props.pier,
        landing: props.landing,
        sailboat_red: props.sailboat(red),
        sailboat_blue: props.sailboat(blue),
        rowboat: props.rowboat(teal),
        steamer: props.steamer,
        balloon_red: props.balloon(red),
        balloon_teal: props.balloon(teal),
        bridge_stone: props.bridge(stone),
        bridge_wood: props.bridge(pine),
        bridge_red: props.bridge(vermilion),
    },
};
