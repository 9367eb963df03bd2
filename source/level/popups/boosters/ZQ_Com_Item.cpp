/*
 * Runs one booster slot, from its look to its taps. Nearly every path ends in OnUpdateUI, which
 * rereads the player's stock, corrects m_Selected and then sets the visible parts from the result.
 * Update repeats that on a timer, while taps and purchases call it directly and then tell the
 * owner through m_OnUpdateItemre. LockSelected overrides the player's choice: the slot looks
 * selected but can't be changed. Init must run first, since it binds the nodes.
 */
#include "level/popups/boosters/ZQ_Com_Item.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Clock.h"
#include "level/popups/boosters/BoosterIcon.h"
#include "level/popups/boosters/ZQ_Popup_ItemBuy.h"
#include "level/popups/widgets/Popup_LevelTips.h"
#include "map/progress/MapDataManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(ZQ_Com_Item);

void ZQ_Com_Item::Bind(Binder& b)
{
    b.Node("normal/props_bg_select", m_Item_Bg_Select);
    b.Node("normal/props_icon", m_Item_props_icon);
    b.Node("normal/plus", m_Item_Btn_Plus);
    b.Node("normal/num_bg", m_Item_Bg_Number);
    b.Node("normal/num_text", m_Item_Text_Number);
    b.Node("normal/num_select", m_Item_Select_Number);
    b.Node("normal/lock", m_Item_Lock);
    b.Node("normal/eff_halostar", m_eff_halostar);
    b.Node("normal/Inf", m_Inf);
    b.Node("normal/Inf/timer", m_InfTimer);
    b.Animation("normal/props_icon", "prop_standby");
    b.Button("normal", this, &ZQ_Com_Item::OnBtn_Item_Btn, {.quick = true, .aimed = true});
    b.Button("normal/plus", this, &ZQ_Com_Item::OnBtn_Item_BtnPlus);
}

void ZQ_Com_Item::Init(ItemId item, Popup_LevelTips* tips, BoosterChoice choice, Action<> onUpdateItemre)
{
    m_Item = item;
    m_TipsAni = tips;
    m_OnUpdateItemre = std::move(onUpdateItemre);
    // Settings from the owner are cleared here, so SetCanBuyAutoSelect and LockSelected have to be
    // set after Init.
    LockSelected = m_CanBuyAutoSelect = false;
    BindNodeAndEvent(*this, GetNode());
    m_Item_props_icon->SetSprite(BoosterIcon(item));

    const ZQ_FightDataManager* run = TheLevel().FightData();
    // A paused level restores the choice from the run, and without a run nothing is selected.
    // OnUpdateUI below may still clear the result.
    m_Selected = choice == BoosterChoice::InFight
                     ? run && run->IsUsingItem(item) && run->Boosters().IsSelectUsingItem(item)
                     : TheItems().HaveItemUnlimited(item, UserItems::For::Screen);
    OnUpdateUI();
}

// The stock and the unlimited time change behind the slot's back.
void ZQ_Com_Item::Update()
{
    constexpr float SecondsBetweenUpdates = 0.1f;
    m_UpdateTick += Clock::Delta();
    // The icon is null until Init has bound the nodes, and OnUpdateUI would dereference it.
    if (m_UpdateTick <= SecondsBetweenUpdates || !m_Item_props_icon) return;
    m_UpdateTick = 0;
    OnUpdateUI();
}

void ZQ_Com_Item::OnUpdateUI()
{
    UserItems& player = TheItems();
    const int count = player.GetItemCount(m_Item);
    const bool isUnlocked = IsUnlock(), isOpen = isUnlocked && !LockSelected;
    const bool isUnlimited = isOpen && player.HaveItemUnlimited(m_Item, UserItems::For::Screen);
    const bool isCounted = isOpen && !isUnlimited;
    // Who selected it while it was free hasn't agreed to spend one.
    const bool hasBeenFree = std::exchange(m_isFree, player.HaveItemUnlimited(m_Item));
    // Three things clear the selection: the booster is locked, its free time has just ended, or
    // the stock is empty. With 2 in stock when the free time ends, the slot goes back to showing 2
    // and the player has to tap again.
    if (!isUnlocked || (hasBeenFree && !m_isFree) || (isCounted && count < 1)) m_Selected = false;

    m_Item_Lock->SetActive(!isUnlocked);
    m_Item_props_icon->GetNode().SetActive(isUnlocked);
    // A slot locked by the run keeps the selected background, but isOpen is false for it, so the
    // plus, the numbers and the timer are all hidden.
    m_Item_Bg_Select->SetActive(isUnlocked && (m_Selected || LockSelected));
    m_Item_Btn_Plus->SetActive(isCounted && count < 1);
    m_Item_Select_Number->SetActive(isCounted && m_Selected);

    // With 3 in stock the slot shows 3 until it is selected, then the selection mark instead. With
    // 0 it shows the plus.
    const bool showsCount = isCounted && count > 0 && !m_Selected;
    m_Item_Bg_Number->SetActive(showsCount);
    m_Item_Text_Number->GetNode().SetActive(showsCount);
    m_Item_Text_Number->SetText(std::to_string(count));

    m_Inf->SetActive(isUnlimited);
    if (isUnlimited) m_InfTimer->SetText(BoosterTime(player.GetItemBufSeconds(UserItems::GetItemUnlimited(m_Item))));
}

// ---- selecting

bool ZQ_Com_Item::IsUnlock() const { return UserItems::IsItemUnlock(m_Item); }

bool ZQ_Com_Item::IsOwned() const
{
    return TheItems().HaveItemUnlimited(m_Item) || TheItems().GetItemCount(m_Item) > 0;
}

// Checks ownership anew, because m_Selected is only corrected at the next refresh and the stock
// may have run out since.
bool ZQ_Com_Item::Selected() const { return m_Selected && IsUnlock() && IsOwned(); }

void ZQ_Com_Item::SetSelected(bool selected)
{
    if (std::exchange(m_Selected, selected) != selected)
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::BoosterSelect);
    // Refreshes before the callback, so the owner sees the settled state: selecting a locked or
    // sold out booster has been undone by then.
    OnUpdateUI();
    m_OnUpdateItemre();
}

// Without the setter's sound, as the button has its own.
void ZQ_Com_Item::OnBtn_Item_Btn()
{
    // What can't be toggled goes to the plus handler, which sorts the cases: a tip for a locked
    // booster, nothing for one the run uses, the purchase popup for one that is sold out.
    if (!IsUnlock() || LockSelected || !IsOwned()) return OnBtn_Item_BtnPlus();
    m_Selected = !m_Selected;
    OnUpdateUI();
    // Tested again, as the refresh may have taken the selection back.
    if (m_Selected) ShowEffect();
    m_OnUpdateItemre();
}

void ZQ_Com_Item::OnBtn_Item_BtnPlus()
{
    if (!IsUnlock()) return ShowItemUnlockTip();
    if (LockSelected) return;
    // The stock may have grown since the last refresh drew the plus, in which case only the
    // refresh below is needed.
    if (TheItems().GetItemCount(m_Item) < 1) ZQ_Popup_ItemBuy::Show(m_Item, {this, &ZQ_Com_Item::OnBuyCompleted});
    OnUpdateUI();
}

void ZQ_Com_Item::OnBuyCompleted(int /*count*/)
{
    // Goes through the setter, so the owner hears of the selection just as after a tap.
    if (m_CanBuyAutoSelect) SetSelected(true);
    OnUpdateUI();
}

// Boosters unlock in the first world, where a player who sees a locked one still is.
void ZQ_Com_Item::ShowItemUnlockTip()
{
    constexpr int UnlocksAtLevel = 9306009, FirstStar = 1;
    // Each lookup depends on the one before. If the place, the world or the level is missing,
    // `level` ends up null and no bubble appears.
    const std::optional<LevelPlace> place = UserItems::GetItemUnlockLevel(m_Item);
    const MapWorldConfig* world = place ? MapDataManager::Instance().GetMapCachedWorldInfo(place->world) : nullptr;
    const MapLevelConfig* level = world ? world->GetLevelCfg(place->kitchen, place->level) : nullptr;
    if (level && m_TipsAni) m_TipsAni->Show(GetNode(), UnlocksAtLevel, level->level, FirstStar);
}

// ---- effects

void ZQ_Com_Item::ShowTipAnimation() { PlayTipAnimation(/*speed*/ 1, /*from*/ 0); }
void ZQ_Com_Item::StopTipAnimation() { PlayTipAnimation(/*speed*/ 0, /*from*/ 0.95f); }

void ZQ_Com_Item::PlayTipAnimation(float speed, float from)
{
    Animator* animator = m_Item_props_icon->GetNode().Get<Animator>();
    // A locked slot hides its icon, so there is nothing to animate.
    if (!animator || !animator->GetNode().IsActive()) return;
    // Speed 0 holds the clip at `from`, which is how StopTipAnimation leaves the icon in a fixed
    // pose.
    animator->SetSpeed(speed);
    animator->Play("prop_standby", from);
}

void ZQ_Com_Item::ShowEffect()
{
    constexpr float Seconds = 0.5f;
    m_eff_halostar->SetActive(false); // it plays at each activation
    m_eff_halostar->SetActive(true);
    // An earlier timer would cut the new effect short: selecting at 0 and again at 0.4 seconds, it
    // would hide the effect after 0.1 seconds instead of 0.5.
    m_effect.Stop();
    m_effect = Tween(*this).Wait(Seconds).OnEnd([effect = m_eff_halostar] { effect->SetActive(false); });
}
