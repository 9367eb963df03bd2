#pragma once

#include "engine/base/PlugList.h"

#include <functional>
#include <vector>

// For fixtures whose tests stand in for a feature.
class ReplacesHooks
{
protected:
    ~ReplacesHooks()
    {
        for (; !m_restore.empty(); m_restore.pop_back()) m_restore.back()();
    }

    // Until the test ends, `answer` is the hook's only member.
    template <class Member, class Answer>
    void Replace(PlugList<Member>& hook, Answer answer)
    {
        m_restore.push_back([&hook, original = hook] { hook = original; });
        hook.Clear();
        hook.Add("Test", std::move(answer));
    }

private:
    std::vector<std::function<void()>> m_restore;
};
