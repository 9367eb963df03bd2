#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "player/rewards/Props.h"
#include "player/rewards/RewardObject.h"

#include <string>
#include <string_view>

class Image;
class Sprite;
class Text;
struct CommomRewardData;

enum class NumberAlignment { Right, Bottom };
constexpr std::string_view NamesOf(NumberAlignment) { return "right bottom"; }

// The cell that shows one reward wherever rewards are listed: an icon, a count, and a flag on timed props. It sits on the
// kit's `reward_item` or `reward_row`, and only shows: it grants nothing. Its count may also lie on a plate, `icon/bg`.
class ZQRewardItem : public Component
{
public:
    static void Describe(Description<ZQRewardItem>& is);
    void Created() override { AssignNodes(); }

    // ---- what it shows. Each call replaces the last

    void SetReward(const RewardObject& reward, float sizeWidth = 0, float sizeHeight = 0); // 0: the icon keeps its size
    void SetReward(const CommomRewardData& reward); // its first entry. An empty bundle leaves the cell as it was
    void UpdatePropItem(Props::Item propsID, int count);
    enum class Sign { Without, With };                                                // "×" before the count
    void UpdateCurrencyItem(CurrencyType type, int count, Sign sign = Sign::Without); // energy: unlimited minutes
    void UpdateGoldenTicketItem(int count);
    void UpdateSeasonPlacementScoreItem(int count);
    void UpdateDailyTaskScoreItem(std::string_view spriteName, int count);
    void UpdateAvatar(int avatarId);
    void UpdateSpriteItem(const Sprite* sprite, int count);

    void UpdateCoinIcon(int worldId); // if it shows coins; they are the latest world's otherwise
    void SetIconSize(float width, float height);
    void SetPropsVisiable();
    void HideCountText();

    RewardItemType ItemType() const { return m_ItemType; }
    bool IsPropsReward() const { return m_rewardType == CurrencyType::NONE; }
    CurrencyType Currency() const { return m_rewardType; } // NONE for all that the currency bar doesn't count
    bool IsTimePros() const { return m_isTimePros; }
    bool FliesIntoKnapsack() const { return m_ItemType == RewardItemType::Prop && !m_isTimePros; }

    static std::string GetTimeString(std::int64_t seconds); // in every language "1h1m1s", or from a day on "1d 1h"

    // ---- collecting. Each of these completes, even if the cell is hidden or destroyed meanwhile

    enum class Cell { Hides, Stays };
    // Flies the reward to where it is kept.
    virtual Task<> ShowCollectAnimation(float aniNodeScale = 1, Cell cell = Cell::Hides);
    Task<> ShowFloatCollectionAnimation();    // the cell rises and fades, and stays transparent
    Task<> ShowScaleOutCollectionAnimation(); // a copy of the icon shrinks and fades

    // asleep
    void UpdateAlbumPackItem(Props::Item packId, int count) { UpdatePropItem(packId, count); }
    void UpdateItemCount(int count);
    Task<> ShowSpriteCollectAnimation(Node* parent, Vec2 targetPosition, Cell cell = Cell::Hides);
    std::string ToString() const;

protected:
    virtual void AssignNodes();

    Ref<Image> m_propsIcon;
    Ref<Text> m_propsCountText;

private:
    void Show(const Sprite* icon, const std::string& count);
    const Sprite* IconSprite() const;
    Task<> Fly(float scale);
    Task<> FlyCurrency(float scale);

    Ref<Node> m_infiniteFlag, m_timelimitFlag, m_countPlate;
    bool m_isAssigned = false;
    NumberAlignment m_numberAlignment = NumberAlignment::Bottom;

    RewardItemType m_ItemType = RewardItemType::Prop;
    CurrencyType m_rewardType = CurrencyType::NONE;
    Props::Item m_propsID{};
    int m_avatarId = 0;
    bool m_isTimePros = false;
};
