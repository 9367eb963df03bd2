#pragma once

#include "engine/base/Log.h"
#include "engine/base/PlugNames.h"

#include <algorithm>
#include <functional>
#include <ranges>
#include <string_view>
#include <vector>

// A list that a host declares and features fill, so that the host includes none of them. The host owns the order: the
// names it lists come first, all others follow alphabetically. Each build checks that every listed name has its member.
//
//     inline PlugList<SettlementStep> settlementSteps{"Season", "Pass", "Album"};  // the host's header
//     for (const SettlementStep& step : settlementSteps.Members()) co_await step(); // the host
//
//     PLUG_IN(Album) { settlementSteps.Add("Album", &SettleAlbum); }                // the feature's folder
template <class Member>
class PlugList
{
public:
    PlugList() = default;
    PlugList(std::initializer_list<std::string_view> order, PlugNames::List place = PlugNames::List::current())
        : m_place(place), m_order(order)
    {
        for (const std::string_view name : order) PlugNames::Expect(place, name);
    }

    // The name must outlive the list. A second member of the same name is refused.
    void Add(std::string_view name, Member member)
    {
        if (Find(name)) return Log::Error("Two members of one list are named " + std::string(name));
        const auto rank = [this](const Entry& entry) { return Rank(entry.name); };
        m_entries.insert(std::ranges::upper_bound(m_entries, Rank(name), {}, rank), {name, std::move(member)});
        if (!m_order.empty()) PlugNames::Found(m_place, name);
    }
    void Clear() { m_entries.clear(); }

    auto Members() const { return std::views::transform(m_entries, &Entry::member); }
    const Member* Find(std::string_view name) const
    {
        const auto found = std::ranges::find(m_entries, name, &Entry::name);
        return found == m_entries.end() ? nullptr : &found->member;
    }

private:
    struct Entry
    {
        std::string_view name;
        Member member;
    };
    std::pair<std::ptrdiff_t, std::string_view> Rank(std::string_view name) const
    {
        return {std::ranges::find(m_order, name) - m_order.begin(), name};
    }

    PlugNames::List m_place;
    std::vector<std::string_view> m_order;
    std::vector<Entry> m_entries;
};

template <class Signature>
class Hook;

// A list of functions that the host calls like one function. Without a result it is a notification: all members run.
// With one it is a query: the first answer other than Result{} counts, so `bool` means "any", and a pointer "the first".
template <class Result, class... Args>
class Hook<Result(Args...)> : public PlugList<std::function<Result(Args...)>>
{
public:
    using PlugList<std::function<Result(Args...)>>::PlugList;

    Result operator()(Args... args) const
    {
        for (const auto& member : this->Members())
        {
            if constexpr (std::is_void_v<Result>)
                member(args...);
            else if (Result answer = member(args...); answer != Result{})
                return answer;
        }
        return Result();
    }
};

// Opens the block in which a feature adds itself to its hosts' lists. It runs once, before main(): it only adds members,
// and touches no singleton, store or scene.
#define PLUG_IN(Feature)                                                                                               \
    static void PlugIn##Feature();                                                                                     \
    [[maybe_unused]] static const bool pluggedIn##Feature = (PlugIn##Feature(), true);                                 \
    static void PlugIn##Feature()
