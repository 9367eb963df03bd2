/*
 * Shows one milestone as a gift box, with its target until that is reached, a claim button while
 * the gift can be taken and a tick afterwards. SetData has to come first, as it binds the nodes
 * and looks up the reward row. Taps are passed to the callback, and the box claims nothing itself.
 */
#include "events/races/screens/RaceGiftBox.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(RaceGiftBox);

void RaceGiftBox::Bind(Binder& b)
{
    b.Node("icon", _icon);
    b.Optional("icon_opened", _iconOpened);
    b.Node("tick", _tick);
    b.Node("txt", _txt);
    b.Node("get", _get);
    b.Node("", _animator);
    for (const char* state : {"reward_light", "reward_light_default"}) b.Animation("", state);
    for (const char* button : {"icon", "get"}) b.Button(button, [this] { _giftClickCallback(this); });
}

void RaceGiftBox::SetData(RaceManager& race, Action<RaceGiftBox*> giftClickCallback)
{
    BindNodeAndEvent(*this, GetNode());
    m_race = &race;
    _giftClickCallback = std::move(giftClickCallback);
    // Ids are compared as text, so a node named "3" finds row 3, but "03" would not.
    for (const RankingRewardConfig* row : race.PhaseRewardConfigs())
        if (std::to_string(row->id) == GetNode().Name()) _config = row;
    UpdateView();
}

void RaceGiftBox::UpdateView()
{
    if (!_config) return;
    const bool isReached = _config->IsRewardAvailable(), isObtained = _config->IsAwardObtained();
    _txt->SetText(std::to_string(_config->Target()));
    _txt->GetNode().SetActive(!isReached);
    _tick->SetActive(isObtained);
    _icon->SetActive(!isObtained);
    if (_iconOpened) _iconOpened->SetActive(isObtained);
    _get->SetActive(IsClaimable());
    _animator->Play(IsClaimable() ? "reward_light" : "reward_light_default");
    // The race remembers the sound by row id, so further updates of a gift that is still unclaimed
    // stay silent.
    if (!IsClaimable() || m_race->HasAchieveSoundPlayed(_config->id)) return;
    m_race->SetAchieveSoundPlayed(_config->id);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::GoalReached);
}
