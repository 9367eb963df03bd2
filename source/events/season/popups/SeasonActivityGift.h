#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Text;
struct SeasonActivityRewardConfig;

// A gift box on the path over a season's map, with the score that opens it.
class SeasonActivityGift final : public Component, public ZQUIObject
{
public:
    void UpdateItem(const SeasonActivityRewardConfig& gift, Action<SeasonActivityGift&> touched);
    void UpdateView();
    const Node& Picture() const { return *_boxIcon; }
    const SeasonActivityRewardConfig* Cfg() const { return m_gift; }
    Task<> ShowCollectionAnimation(); // when score has come in; otherwise it ends at once

    void Bind(Binder& b) override;

private:
    void OnGiftTouched() { m_touched(*this); }

    const SeasonActivityRewardConfig* m_gift = nullptr;
    Action<SeasonActivityGift&> m_touched;
    Ref<Node> _boxIcon, _tickIcon;
    Ref<Text> _scoreText;
    Ref<Animator> _animator;
};
