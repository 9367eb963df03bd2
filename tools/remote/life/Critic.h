#pragma once

#include "engine/scene/Node.h"
#include "lines/Belongings.h"

#include <nlohmann/json.hpp>

#include <set>
#include <string>
#include <vector>

struct PopupDataConfig;

// Notices what no tap fails at, but a person who reads minds: words that something covers, a lesson that leads nowhere or comes
// again. A second invitation only shows over several visits, so StoryPlayerLife.cpp looks for that.
class Critic
{
public:
    // A popup for an event that has come up by itself.
    struct Invitation
    {
        std::string event; // and when this run of it began
        std::string words;
        bool isAccepted = false; // he has tapped its green button
        bool isGift = false;     // it came because it had something for him
    };

    void LooksAlongTheIcons(); // at the map's edges
    void OpensIcon() { m_lesson = 0; }
    void LooksIntoHisPurse(); // until he is back on the map

    void FollowsLessons(const std::vector<int>& steps, Node* page); // all of this visit
    void SeesPopup(PopupDataConfig& row);                           // which comes up by itself
    void ReadsPage(Node& page, bool hasAnythingToDo);
    void Taps(bool isGreenButton);

    std::vector<Invitation> invitations;
    std::set<std::string> complaints;

private:
    std::size_t m_steps = 0; // of lessons that he has followed
    int m_lesson = 0;        // the last one, until he does something by himself
    Ref<Node> m_lessonPage;
    PopupDataConfig* m_opened = nullptr; // the last such popup's, until he has read it
    Belongings::Amounts m_ownedBefore;   // it came
    Ref<Node> m_invitation;              // the last one's page
    bool m_isInviting = false;           // he hasn't tapped there yet
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(Critic::Invitation, event, words, isAccepted, isGift)
