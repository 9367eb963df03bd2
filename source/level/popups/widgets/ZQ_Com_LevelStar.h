#pragma once

#include "ui/binding/Binder.h"

#include <array>

struct MapLevelConfig;

// A main level's three stars on a track: those that are won, and the key or diamonds that each of the others brings.
class ZQ_Com_LevelStar final : public Component, public ZQUIObject
{
public:
    void Init() { BindNodeAndEvent(*this, GetNode()); }
    // `star` is the grade that will be played. Without a map level no rewards are shown.
    void OnUpdateUI(int star, const MapLevelConfig* mapLevelConfig);
    Node* Guide_StarKey2() const { return m_stars[1].key; }

    void Bind(Binder& b) override;

private:
    struct Star
    {
        Ref<Node> star, key, diamond, next; // `next` marks the one to be played for
    };
    std::array<Star, 3> m_stars;
    Ref<Node> m_Star_bg, m_Star_bg1; // the track and its fill
};
