/*
 * Looks up the templates of a running level and makes effects from them. The lookups return the
 * original node, which the caller has to copy. The three static effect methods build on each
 * other: PlayEffect copies and shows, PlayEffectOnce adds the timed end, and
 * PlayEffectOnceAndFollow adds the pursuit of a target.
 */
#include "level/view/root/ZQ_FightMonoRes.h"

#include "engine/animation/Tween.h"
#include "engine/base/Random.h"
#include "engine/base/ReadWhole.h"
#include "level/engine/customers/ZQ_FightSpecialCustomer.h"
#include "level/view/effects/ZQ_FightFollow.h"
#include "level/view/root/ZQ_FightMono.h"

void ZQ_FightMonoRes::Describe(Description<ZQ_FightMonoRes>& is)
{
    is.Field("customers", &ZQ_FightMonoRes::m_ListCustomers);
    is.Field("progressbars", &ZQ_FightMonoRes::m_ListProgressbar);
    is.Field("effects", &ZQ_FightMonoRes::m_ListEffect);
}
REGISTER_COMPONENT(ZQ_FightMonoRes);

const Node* ZQ_FightMonoRes::GetCustomerById(int id) const
{
    using Special = ZQ_FightSpecialCustomer;
    const Node* special = Special::IsSpecial(id) ? Special::GetRandomSpecialCustomerPrefab(id) : nullptr;
    // A special customer without a prefab of its own falls back to the ordinary list, where
    // templates are named by id.
    return special ? special : Find(m_ListCustomers, std::to_string(id));
}

const Node* ZQ_FightMonoRes::GetRandomCustomer(int& rid) const
{
    // Set first, so that the caller reads 0 and no stale id when there is nobody to pick.
    rid = 0;
    if (!m_ListCustomers || m_ListCustomers->Children().empty()) return nullptr;
    const Node* figure = *Random::rules.Item(m_ListCustomers->Children());
    // The id comes from the node's name: "12" gives 12. If the name is not a whole number the id
    // is 0, yet the figure is still returned.
    if (!ReadWhole(figure->Name(), rid)) rid = 0;
    return figure;
}

Node* ZQ_FightMonoRes::PlayEffect(std::string_view name, Node& parent)
{
    const ZQ_FightMono* view = ZQ_FightMono::Current();
    const ZQ_FightMonoRes* resources = view ? view->Resources() : nullptr;
    const Node* original = resources ? resources->GetEffectByName(name) : nullptr;
    if (!original) return nullptr;

    Node& effect = original->Copy(&parent);
    constexpr float InFront = -20;
    effect.SetLocalPosition({0, 0, InFront});
    effect.SetActive(true);
    return &effect;
}

Node* ZQ_FightMonoRes::PlayEffectOnce(std::string_view name, Node& parent, float destorySeconds)
{
    Node* effect = PlayEffect(name, parent);
    if (effect) Tween(*effect).Wait(destorySeconds).OnEnd([effect] { effect->Destroy(); });
    return effect;
}

void ZQ_FightMonoRes::PlayEffectOnceAndFollow(std::string_view name, Node& target, float destorySeconds)
{
    Node* parent = target.Parent();
    Node* effect = parent ? PlayEffectOnce(name, *parent, destorySeconds) : nullptr;
    if (!effect) return;
    // PlayEffect has put the copy at its parent's origin, so it is moved to the target before it
    // starts to follow.
    effect->SetPosition(target.Position().xy());
    effect->Add<ZQ_FightFollow>().m_Target = &target;
}
