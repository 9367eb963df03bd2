#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Text;
class ZQTweenProgressBar;

// The score within the level that the player is working towards, on the pass's page. After the last level it leads to the next
// gift box.
class GoldenTicketScoreBar final : public Component, public ZQUIObject
{
public:
    // Shows the score. It fills once for each level that was reached since the last time. The input is blocked meanwhile.
    Task<> UpdateScoreView();

    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }

private:
    Task<> PassLevel(int level);
    Task<> MoveTo(float percent);
    void ShowGoal(int reachedLevel);
    void ShowScore(int gained, int needed);
    void Pulse(Node& node);

    Ref<ZQTweenProgressBar> m_progressScore;
    Ref<Text> m_progressScoreText, m_userLevel;
    Ref<Node> m_dot, m_dotNormal, m_dotBox;
};
