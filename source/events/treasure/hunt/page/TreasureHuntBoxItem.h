#pragma once

#include "engine/time/Task.h"
#include "events/treasure/hunt/TreasureHuntManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class Sprite;
class TreasureHuntRewardItem;
class ZQUIButton;

// A part of a box that looks different in special rounds.
class TreasureHuntBoxResource final : public Component
{
public:
    static void Describe(Description<TreasureHuntBoxResource>& is);
    void UpdateView(bool isSpecial);

private:
    const Sprite *_normalSprite = nullptr, *_specialSprite = nullptr;
};

// A box of the hunt's page. It comes in, waits, and opens on a reward or on the joker. The editions' boxes differ in a few
// parts and sounds.
class TreasureHuntBoxItem : public Component, public ZQUIObject
{
public:
    using Card = TreasureHuntManager::Card;

    template <class Box>
    static void Describe(Description<Box>& is)
    {
        is.Field("index", &TreasureHuntBoxItem::index);
    }

    int index = 0; // from the template, counted from 1

    void InitBox(std::string activityName, Card cardType, Action<TreasureHuntBoxItem&> callback);
    TreasureHuntRewardItem& RewardItem() const { return *_rewardItem; }

    void UpdateView(int currentUserRound); // for a new round, or after a joker
    // Without a row it shows the joker. `userAction`: it is the box that the player has chosen.
    Task<> ShowRewardAnimation(bool userAction, const TreasureHuntRewardConfig* row);
    void ShowStandbyAnimation();
    Task<> ShowBoxOutAnimation();

    void Bind(Binder& b) override;
    void Created() override;

    // asleep
    void SimTouched() { OnItemClick(); }
    Node* GetGuideNode() const { return _guideNode; } // for a lesson

protected:
    struct Skin
    {
        const char *rewardItem, *button;
        Enum_CD11_Sounds_gt rewardSound, jokerSound;
        bool isLidded = true; // else its states draw the joker, also in a box that the player hasn't chosen
        float secondsToLook = 1, secondsToSeeJoker = 1; // into a box that the player hasn't chosen
    };
    explicit TreasureHuntBoxItem(const Skin& skin) : m_skin(skin) {}

private:
    void OnItemClick();
    Task<> ComeIn();
    Task<> PlaySoundAfter(float seconds, Enum_CD11_Sounds_gt sound);
    float Turn() const; // seconds, so that the boxes move one after another

    const Skin m_skin;
    std::string _activityName;
    Card _cardType{};
    Action<TreasureHuntBoxItem&> _onClickCallback;
    Task<> m_entrance, m_sound;

    Ref<Animator> _animator;
    Ref<ZQUIButton> _itemBtn;
    Ref<Node> _box, _jokerNode, _guideNode, _particleNode;
    Ref<TreasureHuntRewardItem> _rewardItem;
};

class TreasureHuntSongkranBoxItem final : public TreasureHuntBoxItem
{
public:
    TreasureHuntSongkranBoxItem();
};

class TreasureHuntSpringFestivalBoxItem final : public TreasureHuntBoxItem
{
public:
    TreasureHuntSpringFestivalBoxItem();
};

class TreasureHuntMagicianBoxItem final : public TreasureHuntBoxItem
{
public:
    TreasureHuntMagicianBoxItem();
};
