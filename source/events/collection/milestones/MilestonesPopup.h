#pragma once

#include "engine/ui/ScrollView.h"
#include "framework/time/ZQTimeSystem.h"
#include "ui/dialogs/ZQ47UIDialog.h"

#include <algorithm>

class Text;
struct PopupDataConfig;

// Base of an event's strip of rewards, which begins with the next one in the middle. It closes with the event.
class MilestonesPopup : public ZQ47UIDialog
{
public:
    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;

protected:
    // Copies the template's card for each row, and lets `show` fill it: show(card, row, isLast).
    template <class Card, class Row>
    void ShowCards(const std::vector<Row>& rows, auto&& show)
    {
        Node* next = nullptr;
        for (const Row& row : rows)
        {
            Node& card = AddCard();
            show(*card.Get<Card>(), row, &row == &rows.back());
            if (!next && !row.isAwardAvailable()) next = &card;
        }
        FitTo(next);
    }

private:
    virtual PopupDataConfig* ScheduleRow() const = 0;
    virtual void ShowRules() = 0;
    virtual void ShowCards() = 0;

    Node& AddCard();
    void FitTo(const Node* next);
    void OnStartBtnClicked();

    Ref<ScrollView> m_strip;
    Ref<Node> m_cards, m_cardTemplate;
    Ref<Text> m_timeLeft;
    Countdown m_countdown;
};
