#pragma once

#include "engine/ui/Image.h"
#include "events/collection/drink_mixer/game/BottleItem.h"

// A slot of a round. It holds a bottle, the stain of a broken one, or nothing.
class DrinkMixerStage final : public Component, public ZQUIObject
{
public:
    void SetIndex(int index) { m_index = index; } // from 1
    Vec2 GetBottlePosition() const { return m_bottleContainer->Position().xy(); }
    BottleItem* Bottle() const { return m_bottle; }
    Node* GuideNode() const { return m_guideNode; }
    Node* CorrectNode() const { return m_correct; }         // shown once its bottle is known to be right
    Node* ErrorNode() const { return &m_stain->GetNode(); } // the stain of a wrong one

    // The slot is taken as soon as a bottle sets out for it.
    bool Empty = true;

    void PlaceBottle(BottleItem::Color color); // one that was right in an earlier round
    void PlaceTemporaryBottle(BottleItem::Color color);
    void PlaceBottleManual(BottleItem& bottle); // one that has flown here
    enum class Splash { Still, Animated };
    void PlaceErrorIcon(BottleItem::Color color, Splash splash);
    BottleItem* TakeBottle(); // for its way back
    void SetBottleItemTouchedCallback(Action<DrinkMixerStage*> callback) { m_touched = std::move(callback); }

    Task<> CheckResult(float delay); // shows whether its bottle is right

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

private:
    static constexpr float BottleScale = 0.4f;
    BottleItem* NewBottle(BottleItem::Color color);
    void OnBottleItemClicked(BottleItem*) { m_touched(this); }

    int m_index = 0;
    Ref<BottleItem> m_bottle;
    Action<DrinkMixerStage*> m_touched;
    Ref<Node> m_correct, m_bottleContainer, m_guideNode, m_drop;
    Ref<Image> m_stain;
};
