#pragma once

#include "ui/binding/ZQUIObject.h"

class ZQUILangText;

// Marks the icon of the star counter, where flying stars land.
class AlbumCurrencyStarIcon final : public Component
{
};

// The counter of the album's stars.
class AlbumCurrencyStar final : public Component, public ZQUIObject
{
public:
    void UpdateView(); // shows what the player has
    void SetStarCount(int count);
    Node* GetStarIcon() const { return m_starIcon ? &m_starIcon->GetNode() : nullptr; }

    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }
    void Started() override { UpdateView(); }

private:
    Ref<ZQUILangText> m_text;
    Ref<AlbumCurrencyStarIcon> m_starIcon;
};
