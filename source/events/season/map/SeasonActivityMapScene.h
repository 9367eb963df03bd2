#pragma once

#include "events/season/decoration/DecorationConfig.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/event/EventMapScene.h"

class ConversationView;
class KitchenDecorationItem;
class PlacementContainer;
class PlacementUINode;
class SceneWheelItem;
class SeasonActivityGift;
class SpriteRenderer;
class Text;
class ZQProgressBarImage;
enum class Enum_CD2_1_Guide_gt : int;

// The map of a season: a place with decoration slots, a hen, an idle income and a wheel, and over it the path of gifts and the
// button of the next level. An arrival leads through the opening conversation, the gifts that are due, the automatic popups and
// the lessons. A decoration that the player has paid leads through the same from the gifts on.
class SeasonActivityMapScene final : public EventMapScene
{
public:
    bool NeedAutoPopLevel = true; // the next level is offered without a tap, once in a visit

    // Shows all slots as they are recorded. The loading screen covers the map until then.
    Task<> InitDecoration();

    void OnTipsClicked() override;
    void OpenLevelPopup() override;
    void OnPlayClicked() { OpenLevelPopup(); }
    void OnInfinitePlayClicked() { OnPlayClicked(); }
    void OnRankingClicked();
    void OnBtnWheelClicked();
    void OnPhotoBtnClicked();
    void GiftBoxClickCallback(SeasonActivityGift& gift);
    void OnFixEvent(KitchenDecorationItem& slot, const DecorationConfig& task);
    void OnContainerCollectTouched(bool hasPlacement);
    void OnUICollectTouched(bool hasPlacement);

    void UpdateView();

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override;
    void Destroyed() override;

protected:
    Task<> Arrive() override;

private:
    using Guide = Enum_CD2_1_Guide_gt;
    static constexpr float CollectIconSize = 80;

    // ---- the arrival (SeasonActivityMapArrival.cpp)

    static void BeginSeason();
    static void ReportArrival();
    Task<> PlayConversation(int task); // ends at once when there is none
    Task<> PlayOpeningConversation();
    Task<> UpdateViewAndCheckAward();
    Task<> CheckAward();
    Task<> CollectGift(SeasonActivityGift& gift);
    Task<> CheckAwardComplete();
    Task<bool> ShowPopups();         // false: a later call has taken its place
    Task<bool> CheckRankingStatus(); // whether it has opened
    Task<> ShowRanking();            // and back to the world map, once the season is over
    static bool IsSeasonOver();

    // What the lessons have left to do for the rest of the arrival.
    enum class Lessons { NoneShown, Shown, LevelOpened };
    Task<Lessons> ShowMapGuide();
    Task<bool> ShowPlacementGuide();
    Task<bool> ShowWheelEntryGuide();
    Task<bool> ShowStarAndPlayGuide();
    bool IsPlacementGuideComplete() const;
    Task<bool> ShowGuideAt(Guide guide, const Node& place, Vec2 size); // of the map
    Node& CreateReferenceUINode(const Node& place, Vec2 size) const;

    // ---- the views

    static void ShowSeasonCurrencyBar();
    void UpdateRankingUI();
    void ShowTimeLeft();
    void OnSeasonEnded();
    void UpdateRoleStatus();
    void UpdatePath();

    // ---- decorations and the idle income (SeasonActivityMapDecoration.cpp)

    Task<> Fix(Ref<KitchenDecorationItem> slot, const DecorationConfig* task);
    Task<> PlayFix(Ref<KitchenDecorationItem> slot, const DecorationConfig* task);
    void ShowFixParticle(Vec2 place);
    void UpdateFixNodes();
    void ShowFirstTask() const; // puts the camera there

    Task<> Harvest();
    Task<> CollectByButton();
    Task<> PlayCollectFlyAnimation(Vec2 start);
    Task<> FlyToSeasonIcon(Vec2 start, int icons, float speed);
    void UpdatePlacementNodesAfterCollect();
    void CorrectHarvest();

    Ref<Node> UINode, _contentNode, _btnPlay, _btnPlayInfinite, _btnPhoto, _photoMask, _btnWheel;
    Ref<Node> _guideNode, _starGuideNode, _panelTransform, _cursorTransform, _rankingNode;
    Ref<Node> _decorationContainer, _roleContainer, _particleContainer, _fixParticle, _placementAnimationContent;
    Ref<Text> _levelText, _cursorScoreText, _rankingText, _rankingCountDownText;
    Ref<ZQProgressBarImage> _progress;
    Ref<ConversationView> _conversationView;
    Ref<SceneWheelItem> _sceneWheelItem;
    Ref<PlacementContainer> _placementContainer;
    Ref<PlacementUINode> _placementUINode;
    Ref<SpriteRenderer> _carrotSpriteRenderer, _placementSpriteRenderer;

    std::vector<Ref<KitchenDecorationItem>> _decorationItems;
    std::vector<Ref<SeasonActivityGift>> _giftBoxs; // of the path, in its order
    Countdown m_seasonEnd;
    bool m_isCountingDown = false;
    int m_popupCalls = 0;
};
