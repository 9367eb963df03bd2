// Supper on the train: sushi and noodles, while the cat is watching.
export default {
    kitchen: 'RidurovOzaze_1_4',
    equipment: 2,
    levels: [
        { guests: 11, coins: 190, pace: 2, menu: 'tuna' },
        { guests: 12, likes: 8, pace: 2, menu: 'noodles' },
        { seconds: 80, dishes: 14, pace: 3, menu: 'evening', never: 'Burnt' },
        { guests: 12, dishes: 20, pace: 3, menu: 'market', never: 'Trash' },
        { guests: 14, coins: 380, pace: 3, menu: 'sushi', hard: true },
    ],
};
