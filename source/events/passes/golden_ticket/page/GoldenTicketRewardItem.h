#pragma once

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class GoldenRewardPropsItem;

// One cell of the pass's page: a row of either track, which is claimed here. It is recycled, so it may show another row later.
class GoldenTicketRewardItem final : public Component, public ZQUIObject
{
public:
    using Row = GoldenTicketManager::Row;

    void SetData(const Row& config);
    const Row* Config() const { return m_config; }
    void UpdateView();
    bool IsShowingGiftBox() const;
    Node* GetGuideNode() const { return m_guideNode; } // with the button, which hangs over the cell's edge

    Action<GoldenTicketRewardItem&> OnItemClickCallback; // a tap while there is nothing to claim
    Action<> OnAwardCollected;                           // when a claim has been shown, with the card packs in it

    Task<> OnGetBtnClicked();   // claims the row
    void ShowGetBtnAnimation(); // the track has just come to its level

    void Bind(Binder& b) override;
    void Created() override;

private:
    bool IsReached() const;
    bool IsReady() const;
    const char* State() const;
    void UpdateState();
    void OnItemBtnClicked();

    const Row* m_config = nullptr;
    Ref<Animator> m_animator;
    Ref<GoldenRewardPropsItem> m_propItem;
    Ref<Node> m_superFlag, m_guideNode;
};
