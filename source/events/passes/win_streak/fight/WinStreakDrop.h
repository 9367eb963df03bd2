#pragma once

#include "events/passes/win_streak/WinStreakDataManager.h"
#include "level/popups/drops/ZQ_ActFightDrop.h"
#include "ui/binding/Binder.h"

class Animator;
class Text;
class ZQUILangText;

// The tag of a win streak beside the level popups: a picture of what has been built, over a bar that leads to the next
// reward. After a win the bar grows by that win; after a loss it drains.
class WinStreakDrop : public ZQ_ActFightDrop, public ZQUIObject
{
public:
    struct Look
    {
        WinStreakDataManager::Type type;
        const char* picture;      // the address, by the rewards reached
        const char* light = "";   // likewise, drawn over it as far as the bar is full
        const char* levelUp = ""; // the animation that reveals the next picture
        const char* noRows = "";  // is logged
        int pictures = 0;         // the last one's number
        bool staysFull = false;   // when a phase is complete
        Action<> open;            // the event's page, over the level start popup
    };

    void Bind(Binder& b) override;
    Task<> OnInit() final;
    void OnShow() final;

protected:
    explicit WinStreakDrop(Look look) : m_look(std::move(look)) {}
    void OnUpdate(float tick) final;

private:
    // From one reward to the next.
    struct Stage
    {
        int wins; // at its end
        int picture;
        const WinStreakConfig* reward;
        bool isNextPhase = false;
    };
    void FindStages(int phase);
    const Stage& Current() const { return m_stages[m_stage]; }
    std::size_t LastReward() const { return m_stages.size() - 2; }
    bool PaysEachWin() const { return m_look.type == WinStreakDataManager::IceCream; }
    float Full(int wins) const;

    void ShowStage();
    void ShowPicture(const std::string& node, int number);
    void ShowBar(float full);
    void ShowCount();

    Task<> Play();
    Task<> MoveBar(float full, float perSecond = 1);
    Task<> LevelUp();
    Task<> PlayPhaseSound();

    const Look m_look;
    std::vector<Stage> m_stages;
    std::size_t m_stage = 0;
    int m_CurrentAniWinCount = 0, m_CurrentWinCount = 0; // shown, and to be reached
    float m_Progress = 0;                                // 1 is a full bar

    Ref<ZQUILangText> m_time;
    Ref<Node> m_mask, m_gift;
    Ref<Text> m_count;
    Ref<Animator> m_icon;
};

class ZQ_ActFightDrop_Cake final : public WinStreakDrop
{
public:
    ZQ_ActFightDrop_Cake();
};

class ZQ_ActFightDrop_Icecream final : public WinStreakDrop
{
public:
    ZQ_ActFightDrop_Icecream();
};

class ZQ_ActFightDrop_Music final : public WinStreakDrop
{
public:
    ZQ_ActFightDrop_Music();
};
