// The currency bar's stack of display states.

#include "popups/currency/CurrencyBar.h"

// Returns the token by which the caller later pops or reorders this state. States may be popped in
// any order.
int CurrencyBar::PushState(CurrencyType displayType, int sortingOrder, Corner alignment,
                           std::optional<SortingLayer> sortingLayer)
{
    const int token = m_nextToken++;
    // The canvas's order and layer are read now and stored, so this state returns with the same
    // values after others have lain on top of it.
    const int order = sortingOrder == KeepCurrentSortingOrder ? m_canvas->Order() : sortingOrder;
    m_stateStack.push_back({token, displayType, order, alignment, sortingLayer.value_or(m_canvas->GetSortingLayer())});
    ApplyTopState();
    return token;
}

int CurrencyBar::PushState(int displayType, int alignment)
{
    return PushState(static_cast<CurrencyType>(displayType), KeepCurrentSortingOrder, static_cast<Corner>(alignment));
}

// Also takes a state out from below the top; the top is then merely applied again. An unknown
// token removes nothing.
void CurrencyBar::PopState(int token)
{
    std::erase_if(m_stateStack, [token](const ZQCurrencyBarStateEntry& entry) { return entry.Token == token; });
    ApplyTopState();
}

void CurrencyBar::UpdateSortingOrder(int token, int sortingOrder)
{
    const auto entry = std::ranges::find(m_stateStack, token, &ZQCurrencyBarStateEntry::Token);
    if (entry == m_stateStack.end()) return;
    entry->SortingOrder = sortingOrder;
    // A covered state just stores its new order, which takes effect when it becomes the top.
    if (&*entry == &m_stateStack.back()) ApplyTopState();
}

void CurrencyBar::SetDefaultState(CurrencyType displayType, int sortingOrder, Corner alignment,
                                  SortingLayer sortingLayer)
{
    // Tokens handed out before this match nothing any more, so their holders can still pop them
    // without disturbing the new default.
    m_stateStack.clear();
    m_defaultState = {0, displayType, sortingOrder, alignment, sortingLayer};
    ApplyTopState();
}

void CurrencyBar::ApplyTopState()
{
    // A copy, since a push or pop during the calls below could move or erase the entry in the
    // vector.
    const ZQCurrencyBarStateEntry state = m_stateStack.empty() ? m_defaultState : m_stateStack.back();
    GetNode().SetActive(true);
    SetCurrentDisplayType(state.DisplayType);
    m_canvas->SetOrder(state.SortingOrder);
    m_canvas->SetSortingLayer(state.SortingLayerName);
    UpdateLayoutAlignment(state.Alignment);
}

void CurrencyBar::SetCurrentDisplayType(CurrencyType displayType)
{
    m_displayType = displayType;
    UpdateUI(Countdown::Update);
}

void CurrencyBar::UpdateLayoutAlignment(Corner alignment)
{
    m_Root_Group->alignment = alignment;
    m_Root_Group->Rebuild(); // a flight may aim at an icon in this very frame
}
