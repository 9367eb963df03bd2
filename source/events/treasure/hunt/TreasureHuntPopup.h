/*
 * Declares the popup with its tickets as a table of three rows, so that binding, counting and
 * tapping each need one piece of code for all cards. The card and path of a row are fixed here,
 * while its node references stay empty until Bind has filled them.
 */
#pragma once

#include "events/treasure/hunt/TreasureHuntManager.h"
#include "popups/PopupBase.h"

class Text;

// The way into a treasure hunt: the player chooses one of three tickets, and has one of each as a welcome.
class TreasureHuntPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_TreasureHunt/Prefab/TreasureHunt_Magician/MainPopup.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed(TreasureHuntManager::Magician); }

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    void OnAnimationIn() override;
    void OnShowed() override;

private:
    using Card = TreasureHuntManager::Card;
    struct Ticket
    {
        Card card;
        const char* path;
        Ref<Node> count, add;
        Ref<Text> countText;
    };

    void OnDataAssigned() override;
    void UpdateCounts() const;
    void OnTicketClicked(Card card);
    // OnShowed starts it without awaiting it, so it has to check for itself that the popup still
    // exists.
    Task<> ShowLesson();

    Ticket m_tickets[3] = {
        {Card::Copper, "Bg/content/copper"}, {Card::Silver, "Bg/content/silver"}, {Card::Gold, "Bg/content/gold"}};
    Ref<Animator> _animator;
    Ref<Node> _copperGuideNode;
    Ref<Text> _countDownText;
};
