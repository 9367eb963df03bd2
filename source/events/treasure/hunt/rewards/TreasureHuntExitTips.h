#pragma once

#include "events/treasure/hunt/TreasureHuntManager.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Image;
class ZQUILangText;

// Asks the player whether to go on, with all that the run has won in view: after a joker, which costs diamonds and else all
// of it, or when the player wants to cash out.
class TreasureHuntExitTips final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureHunt/Prefab/exit_tips.prefab";
    using Card = TreasureHuntManager::Card;
    enum class Occasion { Joker, CashOut };
    enum class Choice {
        None, // it was closed from outside
        Leave,
        GoOn // after a joker: and it is paid
    };
    struct Data
    {
        std::string activityName;
        Card cardType{};
        Occasion occasion{};
        std::shared_ptr<Choice> choice;
    } data;
    static Data Sample();
    static Task<> SetStage();

    static Task<Choice> Show(std::string activityName, Card cardType, Occasion occasion);

    void Bind(Binder& b) override;
    void OnStart() override;
    bool OnEscapePressed() override;

private:
    void ShowTexts();
    void ShowLoot();
    void CloseWith(Choice choice);
    void OnCostBtnClicked();

    Ref<Node> _btnContinue, _btnCost, m_lootArt, m_list, _rewardItemTemplate;
    Ref<ZQUIButton> m_btnExit;
    Ref<Image> m_jokerArt;
    Ref<ZQUILangText> _titleText, _descriptionText, _exitText, _continueCostText;
};
