/*
 * Shows one gift box on the score bar, either as a waiting gift with its target score or as a
 * tick. UpdateView binds the parts on its first call, so it has to come before TakeGift or
 * SetOpacity. A click on the icon goes to the callback that was passed in last.
 */
#include "events/passes/daily_tasks/DailyTaskGiftBox.h"

#include "engine/base/Format.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/passes/daily_tasks/DailyTaskConfig.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialog.h"

REGISTER_COMPONENT(DailyTaskGiftBox);

void DailyTaskGiftBox::Bind(Binder& b)
{
    b.Node("", m_group);
    b.Node("icon", m_gift);
    b.Node("tick", m_tick);
    b.Node("num", m_target);
    b.Button("icon", this, &DailyTaskGiftBox::OnGiftClicked);
}

bool DailyTaskGiftBox::IsLast() const { return m_config && m_config->BoxNumber() == DailyTaskConfig::GiftBoxes; }

void DailyTaskGiftBox::UpdateView(const DailyTaskConfig* config, Action<DailyTaskGiftBox&> giftClickCallback)
{
    constexpr const char* BoxAddress = "Assets/Duviriz/UI_Pub/Sprites/giftbox/gift{0}.png";
    if (!m_gift) BindNodeAndEvent(*this, GetNode());
    m_giftClickCallback = std::move(giftClickCallback);
    GetNode().SetActive(config != nullptr);
    if (!config) return;
    // The exchange runs first, so IsLast already judges the new row. An unchanged row doesn't set
    // its picture again.
    if (std::exchange(m_config, config) != config && !IsLast())
        ZQUIDialog::SetSprite(m_gift->GetNode().Get<Image>(), Format(BoxAddress, config->BoxNumber()));
    const bool isObtained = config->IsAwardObtained();
    m_gift->GetNode().SetActive(!isObtained);
    m_tick->SetActive(isObtained);
    m_target->GetNode().SetActive(!isObtained);
    m_target->SetText(std::to_string(config->taget));
}

// Hides the gift until an UpdateView finds the award still unclaimed.
GiftBoxParam DailyTaskGiftBox::TakeGift()
{
    m_gift->GetNode().SetActive(false);
    return m_gift->Param();
}

void DailyTaskGiftBox::SetOpacity(float opacity) { m_group->opacity = opacity; }
