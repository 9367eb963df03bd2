// The train passes the sea: pizza and pasta.
export default {
    kitchen: 'RidurovOzaze_1_3',
    equipment: 2,
    levels: [
        { guests: 10, coins: 250, pace: 2, menu: 'tricolore' },
        { guests: 11, likes: 7, pace: 1, menu: 'pasta' },
        { seconds: 80, dishes: 22, pace: 3, menu: 'thirsty', never: 'Trash' },
        { guests: 12, coins: 460, pace: 3, menu: 'lunch' },
        { guests: 14, coins: 475, pace: 3, menu: 'rustica', never: 'Burnt', hard: true },
    ],
};
