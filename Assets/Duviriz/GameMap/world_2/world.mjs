// The second world: from a desert canyon through green country to a lagoon.
import { materials } from '../../../../art/drawing/index.mjs';
import * as nature from '../base/drawings/nature.mjs';
import * as props from '../base/drawings/props.mjs';
import { drawings as ofShores, east, outAtSea, west } from '../base/drawings/shores.mjs';
import { firstSite, drawings as ofSites, secondSite } from './districts/building_sites.mjs';
import canyon, { drawings as ofCanyon, redRock, rosa, turquoise } from './districts/canyon.mjs';
import oasis, { drawings as ofOasis } from './districts/oasis.mjs';

const { green, orange, pine, pink, red, yellow } = materials;
const { bush, leaves, palm, tree } = nature;

export default {
    firstLevel: 121,
    districts: [canyon, oasis, firstSite, secondSite],
    beyond: [
        west(canyon, [
            ['butte_wide', 600, -60], ['adobe_sun', 640, 60], ['donkey', 540, 60], ['saguaro', 520, 20], ['couple', 478, 120], ['sailboat', 90, 330, { motion: 'rock', shadow: 0 }], ['cloud', 240, -400, { isAloft: true, size: 1.4 }],
        ]),
        east(secondSite, [['rowboat', 690, 240, { motion: 'rock', shadow: 0 }], ['sailboat', 560, -170, { motion: 'rock', shadow: 0 }], ['cloud', 560, -400, { isAloft: true, size: 1.4 }]]),
    ],
    around: outAtSea,
    views: {
        'base/Texture/locked': { size: [520, 300], around: [5040, -112], width: 690, density: 1 },
        'base/Texture/world_card_2': { size: [480, 360], around: [846, -120], width: 560 },
        'world_2/Texture/kitchen_lock/bg_1': { size: [520, 300], around: [846, -112], width: 690, density: 1 },
        'world_2/Texture/kitchen_lock/bg_2': { size: [520, 300], around: [4970, -112], width: 690, density: 1 },
        'world_2/Texture/kitchen_lock/bg_3': { size: [520, 300], around: [5530, -112], width: 690, density: 1 },
    },
    drawings: {
        ...ofShores,
        ...ofCanyon,
        ...ofOasis,
        ...ofSites,
        butte_tall: nature.butte([[34, 20, 112], [-4, 52, 160], [-32, 24, 84]], redRock),
        butte_wide: nature.butte([[-66, 26, 84], [0, 104, 124], [58, 40, 92]], redRock),
        saguaro: nature.saguaro('M0-34h-14q-9 0-9-9v-20M0-46h14q9 0 9-9v-18'),
        saguaro_young: nature.saguaro('M0-30h14q9 0 9-9v-18'),
        prickly_pear: nature.pricklyPear,
        agave: nature.agave,
        rocks: nature.rocks(redRock),
        waterfall: nature.waterfall(redRock),
        bush_dry: bush(leaves.olive),
        bush_flowers: bush(leaves.deep, '#ff7a5c'),
        tree_jacaranda: tree('wide', leaves.jacaranda),
        tree_jungle: tree('round', leaves.deep, orange),
        palm_left: palm(-16),
        palm_right: palm(20),
        cloud: nature.cloud(),
        birds: nature.gulls,
        donkey: nature.donkey,
        butterfly_blue: nature.butterfly('#5aa8ff'),
        butterfly_yellow: nature.butterfly('#ffc42e'),
        couple: props.couple,
        family: props.family,
        table_rosa: props.cafeTable(rosa, '#ffd23f'),
        stall_chillies: props.stall(turquoise, [red, green, red]),
        stall_melons: props.stall(rosa, [green, yellow, pink]),
        fountain: props.fountain,
        pier: props.pier,
        landing: props.landing,
        rowboat: props.rowboat(rosa),
        sailboat: props.sailboat(turquoise),
        steamer: props.steamer,
        balloon: props.balloon(rosa),
        bridge: props.bridge(pine),
    },
};
