#pragma once

#include "level/popups/drops/ZQ_ActFightDropContainer.h"
#include "level/popups/win/WinCook.h"
#include "level/popups/win/WinHooks.h"
#include "popups/currency/CurrencyGuards.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// The base of the win popups of all kinds of level. It plays the widgets, its own entrance, the drops and the award rows, one
// after the other, and then offers Continue, the only way out. A subclass has a template that uses win_frame.prefab, a
// `Data`, and what LevelWin asks for, which books the win and opens it.
class ZQ_Popup_WinBase : public ZQ47UIDialog
{
public:
    static constexpr const char* Stage = Screens::Level;

    void SetShows(std::vector<WinShow> shows) { m_shows = std::move(shows); }
    // A subclass may hide these with its own.
    static void ReportWin(const auto& /*data*/) { ReportResult(); } // sends "levelresult"
    static void OnWinEffectEnded(const auto& /*data*/) {}           // some earnings may have landed meanwhile

    void Bind(Binder& b) override;
    void Init(Node* node) override;
    void OnConfig() override;
    void OnShow() override;
    void OnShowed() override;
    void OnDestory() override;
    int CurrencyBarAlignment() const override;
    bool OnEscapePressed() override { return true; }

protected:
    // The steps at which subclasses differ, in their order.
    virtual const char* EntranceState() const { return "popup_win_yacht"; } // of "Bg/ele"
    virtual void OnEntered() {}
    virtual bool HasAwardRows() const { return true; }
    virtual void OnButtonsShown() {}
    virtual Task<> OnPlayAwardAnimation(); // after Continue, before it closes

    const WinAwards::Rows& AwardItems() const { return m_AwardItems; }

private:
    static void ReportResult();

    void OnBtn_Continue();
    Task<> OnPlayAnimation();
    Task<> ShowAwardItems();
    Task<> Leave();

    Ref<Animator> m_ElementAnimator;
    Ref<WinCook> m_cook; // some events have a figure of their own
    Ref<Node> m_ButtonGroup, m_AwardContent, m_AwardPrafab, m_win_pig;
    Ref<ZQ_ActFightDropContainer> m_ActFightDropContainer;

    std::vector<WinShow> m_shows;
    std::vector<Ref<WinWidget>> m_widgets;
    WinAwards::Rows m_AwardItems;
    std::optional<CurrencyTouchOff> m_touchOff;
    Task<> m_sequence; // the entrance, and later the exit
    bool m_loaded = false, m_BtnContinueDoing = false;
};
