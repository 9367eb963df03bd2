/*
 * Draws a block of steps with a bar and an indicator, and animates it from one level to another. A
 * level becomes a position by its distance from GetStartLv, which picks the item and the bar's
 * width alike. OnUpdateUI binds the nodes if need be, ends a running animation and draws a still
 * row. The two PlayAni methods don't bind, so they come after it; what they start lives in
 * m_animation.
 */
#include "events/ladders/voyage/fight/VoyageProgress.h"

#include "engine/time/Clock.h"
#include "engine/ui/Image.h"
#include "level/popups/widgets/ZQ_Popup_ActProgressItem.h"

void VoyageProgress::Bind(Binder& b)
{
    b.Node("Pro", m_Pro);
    b.Node("Indicator", m_Indicator);
    int number = 0;
    // The nodes count from 1, so m_items[0] is PIcon_1 and m_items[4] is PIcon_5.
    for (auto& item : m_items) b.Node("PIcon_" + std::to_string(++number), item);
}

void VoyageProgress::AssignProperty()
{
    // Bind fills m_Pro, so it doubles as the mark that binding is done. Created and OnUpdateUI may
    // come in either order.
    if (m_Pro) return;
    BindNodeAndEvent(*this, GetNode());
    for (const auto& item : m_items) item->Init();
}

void VoyageProgress::OnUpdateUI(int level, ZQ_Popup_ActProgressEnum popup)
{
    AssignProperty();
    // A Move still running would overwrite the width on its next frame.
    m_animation.End();
    m_Indicator->SetActive(popup == ZQ_Popup_ActProgressEnum::Confirm);
    UpdateItemUI(level);
}

void VoyageProgress::UpdateItemUI(int level)
{
    const int startLv = GetStartLv(level);
    for (int lv = startLv; ZQ_Popup_ActProgressItem* item = GetItemBuyLv(startLv, lv); lv++)
        item->OnUpdateUI(lv, level);
    SetWidth(WidthAt(startLv, level));
}

ZQ_Popup_ActProgressItem* VoyageProgress::GetItemBuyLv(int startLv, int lv) const
{
    const int index = lv - startLv;
    return index >= 0 && index < std::ssize(m_items) ? m_items[index].Get() : nullptr;
}

float VoyageProgress::WidthAt(int startLv, int lv)
{
    constexpr int StepWidth = 100, LastStep = 400;
    // With a block that starts at 6, level 8 gives 200. Level 11 would give 500 and is held at
    // 400, the fifth step.
    return static_cast<float>(std::clamp((lv - startLv) * StepWidth, 0, LastStep));
}

void VoyageProgress::SetWidth(float width)
{
    constexpr float FirstStep = -250;
    m_Pro->SetSize({width, m_Pro->Size().y});
    m_Indicator->SetAt({FirstStep + width, m_Indicator->At().y});
}

// ---- climbing and falling

void VoyageProgress::PlayAniIncrease(int currentLv, int nextLv)
{
    if (nextLv <= currentLv) return;
    const int startLv = GetStartLv(currentLv);
    // A climb into another block has no target in this row, so only the step just won turns green.
    if (GetStartLv(nextLv) == startLv)
        m_animation = Move(currentLv, nextLv, Repeat::Once);
    else if (ZQ_Popup_ActProgressItem* last = GetItemBuyLv(startLv, currentLv))
        last->PlayAniToGreen(); // the next popup shows the new block
}

void VoyageProgress::PlayAniDecrease(int currentLv, int nextLv, Repeat repeat)
{
    if (nextLv >= 0 && nextLv < currentLv) m_animation = Move(currentLv, nextLv, repeat);
}

// Step by step, up to the end of the block at most. A warning shows its fall again and again.
Task<> VoyageProgress::Move(int from, int to, Repeat repeat)
{
    const bool isWarning = repeat == Repeat::ForEver;
    const float slowness = isWarning ? 3 : 1; // its text is read meanwhile
    const float StepPause = 0.3f * slowness, PauseBeforeFall = 0.8f * slowness, Speed = 150 / slowness;
    const bool isClimbing = to > from;
    const int startLv = GetStartLv(from);
    do {
        // Each round of a warning starts from the full row again, since the last one left steps
        // gray and the bar short.
        UpdateItemUI(from);
        float width = WidthAt(startLv, from);
        co_await Seconds(isClimbing ? StepPause : PauseBeforeFall);
        // The first pass has no distance to cover and only recolours the starting step. A target
        // outside the block ends the loop when the item is null.
        for (int lv = from; ZQ_Popup_ActProgressItem* item = GetItemBuyLv(startLv, lv); lv += isClimbing ? 1 : -1)
        {
            for (const float target = WidthAt(startLv, lv); width != target; co_await NextFrame())
            {
                const float step = Speed * Clock::Delta();
                // Clamping to the target makes the width exactly equal to it in the end, which the
                // loop's float comparison relies on.
                width = isClimbing ? std::min(width + step, target) : std::max(width - step, target);
                SetWidth(width);
            }
            if (lv == to)
            {
                item->PlayAniToYellow();
                break;
            }
            isClimbing ? item->PlayAniToGreen() : item->PlayAniToGray();
            co_await Seconds(StepPause);
        }
        if (isWarning) co_await Seconds(PauseBeforeFall);
    } while (isWarning);
}
