// The burger bar: patties go from the plate on the grill and into a bun, with tomato and lettuce. Fries swim in oil, and
// drinks pour themselves.
export default {
    world: 1,
    kitchen: 2,

    devices: [
        { id: 3100, look: 'patties', makes: 4040 },
        { id: 3020, look: 'grill', places: [2, 2, 3], holds: [0, 4] },
        { id: 3030, look: 'board', places: [2, 2, 3], holds: [0, 8], empty: 'bun_bottom' },
        { id: 3110, look: 'tomato_bowl', makes: 4044 },
        { id: 3120, look: 'lettuce_bowl', makes: 4043, unlockedAt: 5 },
        { id: 3130, look: 'fryer', holds: [0, 4], makes: 4020, unlockedAt: 10 },
        { id: 3010, look: 'coaster', holds: [0, 20], makes: 4005, byItself: true },
    ],

    foods: [
        { id: 4040, look: 'patty_raw', sound: 'FryMeat' },
        { id: 4041, look: 'patty_done', burnsTo: 4042, effect: 'eff_steam' },
        { id: 4042, look: 'patty_burnt', effect: 'eff_smoke' },
        { id: 4043, look: [['lettuce', 1]], price: [4, 6, 8] },
        { id: 4044, look: [['tomato', 3]], price: [4, 6, 8] },
        { id: 4045, look: [['bun_bottom', 0], ['patty', 2], ['bun_top', 4]], price: [14, 18, 22], dish: 'burger' },
        { id: 4047, of: [4045, 4044], dish: 'tomato' },
        { id: 4048, of: [4045, 4043], dish: 'lettuce' },
        { id: 4049, of: [4045, 4043, 4044], dish: 'both' },
        { id: 4020, look: 'fries_raw', sound: 'FryChipsOnionRings' },
        { id: 4021, look: 'fries_golden', icon: 'fries', burnsTo: 4022, price: [10, 13, 16], dish: 'fries', effect: 'eff_steam' },
        { id: 4022, look: 'fries_burnt', effect: 'eff_smoke' },
        { id: 4005, look: 'glass', sound: 'PourDrink' },
        { id: 4010, look: 'drink', price: [6, 8, 10], dish: 'drink' },
    ],

    steps: [
        { food: 4040, on: 3020, gives: 4041, seconds: [6, 5, 4] },
        { food: 4041, on: 3030, gives: 4045 },
        { food: 4020, on: 3130, gives: 4021, seconds: [7, 6, 4] },
        { food: 4005, on: 3010, gives: 4010, seconds: [5, 4, 3] },
    ],

    upgrades: [
        { id: 30, name: 9321230, device: 3020, cost: [250, 550] },
        { id: 40, name: 9321240, device: 3030, cost: [200, 500] },
        { id: 50, name: 9321250, device: 3100, foods: [4045], cost: [220, 520] },
        { id: 60, name: 9321260, device: 3010, foods: [4005, 4010], cost: [180, 420] },
        { id: 70, name: 9321270, device: 3110, foods: [4044], cost: [190, 460] },
        { id: 80, name: 9321280, device: 3120, foods: [4043], cost: [200, 480] },
        { id: 90, name: 9321290, device: 3130, foods: [4021], cost: [230, 540] },
    ],

    paces: [{ patience: 50, burns: 15, between: [4, 6] }],
    levels: [
        { guests: 7, coins: [90, 105, 120], pace: 1, first: 'tomato', then: 'burger, tomato drink, burger drink', seated: [{ seat: 2, patience: 60, order: 'tomato drink' }] },
    ],
};
