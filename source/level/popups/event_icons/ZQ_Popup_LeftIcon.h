#pragma once

#include "engine/time/DateTime.h"
#include "ui/binding/Binder.h"

class Image;
class Text;
class ZQUIDialog;
struct LevelSetup;
struct PopupDataConfig;

// The icon of a live event beside a start popup: a picture, a number, and the time for which points count twice. An event
// derives from it, and its template uses widgets/event_icon.prefab.
class ZQ_Popup_LeftIcon : public Component, public ZQUIObject
{
public:
    // `act` is null for the season's extra icons. Overrides call the base first.
    virtual void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level);
    virtual void SetScore(int score);
    virtual void SetSeasonScore(int score); // as a multiplier

    bool EnableDouble = false; // it shows the timer of the score-doubling prop; a row's `p1` sets it

    void Bind(Binder& b) override;
    void Update() override;

protected:
    virtual bool IsButton() const { return true; }                // or it only tells something
    virtual void OnActCallback(PopupDataConfig* /*popupData*/) {} // the tap

    std::weak_ptr<ZQUIDialog> m_Dialog; // the popup that holds it
    Ref<Image> m_Icon;
    Ref<Text> m_Text, m_MutipleTxt; // hidden in the template

private:
    PopupDataConfig* m_popupData = nullptr;
    DateTime m_doubleEnd;
    std::int64_t m_secondsShown = 0;
    Ref<Node> m_DoubleTip;
    Ref<Text> m_TimeText;
};
