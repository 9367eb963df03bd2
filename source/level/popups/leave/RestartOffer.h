#pragma once

#include "level/popups/leave/LevelAd.h"
#include "ui/binding/Binder.h"

class Text;

// The two buttons that start a level of the yacht, the dining car or the season again, without counting a loss: for an ad
// or, when there is none, for diamonds. A part of a popup, whose table it joins.
class RestartOffer
{
public:
    static constexpr int Diamonds = 35;
    static bool AdTypeRestart(); // the running level is of such a kind

    void Bind(Binder& b, const std::string& adButton, const std::string& replayButton);
    void Show(bool isWanted); // one of the two, or none
    bool IsOwed() const { return m_ad->IsOwed(); }

private:
    static void OnBtn_btn_replay();
    static void Restart();

    Ref<LevelAd> m_ad;
    Ref<Node> m_btn_replay;
    Ref<Text> m_price;
};
