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

    // Until the test ends, the list has only the members that the test adds.
    template <class Member>
    void ClearForTest(PlugList<Member>& list)
    {
        m_restore.push_back([&list, original = list] { list = original; });
        list.Clear();
    }

    // Until the test ends, `answer` is the hook's only member.
    template <class Member, class Answer>
    void Replace(PlugList<Member>& hook, Answer answer)
    {
        ClearForTest(hook);
        hook.Add("Test", std::move(answer));
    }

private:
    std::vector<std::function<void()>> m_restore;
};
