#pragma once

#include "Cook.h"
#include "Learner.h"
#include "Waiting.h"
#include "life/Critic.h"
#include "monkey/Monkey.h"

#include <nlohmann/json.hpp>

#include <functional>
#include <map>
#include <set>

class FloatItem;
class MapArrival;

// A player made of text, who comes back day after day. He does what lessons show, cooks, looks into the map's icons, and
// otherwise taps what invites him. He knows the game's colours and signs, but hardly a screen by name.
class Regular
{
public:
    struct Habits
    {
        int levels = 5;    // that he plays on this visit
        bool buys = false; // one thing, today
        bool isBadDay = false;
    };
    // After a win.
    struct NextLevel
    {
        double waited = 0;                                // seconds, for shows
        std::vector<std::pair<double, std::string>> taps; // how long he waited before each, and what it was on
    };
    // At a map.
    struct Arrival
    {
        std::vector<std::string> popups; // that came up by themselves
        int levelsAway = 0;              // that he has played on an event's map, before he came back to the world's
    };
    // What he has seen, for the report on his life.
    struct Diary
    {
        std::vector<Arrival> arrivals;
        std::set<std::string> met; // rows of the schedule
        std::set<int> lessons;     // by their steps
        std::vector<Critic::Invitation> invitations;
        std::vector<std::string> complaints;
        std::vector<std::string> wins; // levels by their names, one for each win
        int levels = 0;                // that he has played
        std::vector<NextLevel> waysOn; // to the next level, where he wanted nothing else
        double longestWait = 0;        // in which no tap was accepted
        int itemsUsed = 0;             // boosters and props
        bool isOutOfEnergy = false;    // which ended the visit
    };

    Regular(Habits habits, unsigned seed);

    // Until he has played enough, or for so many seconds, whatever he is doing then. Fails the line if a screen holds him.
    void Play(double seconds);
    void NoticesWin();
    void NoticesPopup(const std::string& row); // which comes up by itself
    Diary diary;

private:
    void LooksAround();
    void NoticesArrival();
    void Waits();
    void NoticesEndOfLevel();
    void GoesOn();
    bool Reads();
    void Cooks(double end);
    bool IsCareless() const;
    bool IsOnHisWayHome() const;
    bool GoesForAnUpgrade();
    bool LooksDownTheUpgrades();
    bool GoesForAStar();
    bool LooksAlongTheMap(float part, const std::function<bool(const Node&)>& wants);
    bool LooksIntoAnIcon();
    bool TapsWhatInvites();
    bool TriesSomething();
    void Taps(Node& target);
    bool WantsBooster() const;
    int PullOf(Node& target) const;

    Habits m_habits;
    Dice m_dice;
    bool m_isDreaming = false; // today he makes mistakes, as some lessons come only after them
    bool m_isSaving = false;   // today he buys no upgrades, though he loses
    bool m_skipsRules = false; // today he doesn't read that a level forbids burnt food
    bool m_cooksFirst = false; // today he looks into the map's icons only after some levels
    bool m_hasSeenUpgrades = false;
    bool m_likesStars = false; // since he has come to the map
    bool m_hasLost = false;    // the last level
    Learner m_learner;
    Critic m_critic;
    bool m_isInHaste = false;          // once he has won: he wants nothing but the next level
    Waiting m_waiting;                 // since the last level
    const MapArrival* m_map = nullptr; // that he was on at the last look
    bool m_isInLevel = false;          // at the last look
    std::set<std::string> m_icons;     // that he has looked into
    std::map<std::string, int> m_taps; // by the target's path and place, since the last level
    std::vector<Node*> m_targets;      // at this look
    std::string m_view;                // what could be tapped at the last look
    double m_viewSince = 0;
    Ref<Node> m_page; // the dialog on top
    double m_pageSince = 0;
    bool m_hasRead = false;
    int m_levelsAway = 0;      // since he left the world map, on an event's
    int m_levelsOfTheTrip = 0; // that he wants to play there
    int m_vainTaps = 0;        // since something has invited him
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Regular::NextLevel, waited, taps)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Regular::Arrival, popups, levelsAway)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Regular::Diary, arrivals, met, lessons, invitations, complaints, wins,
                                                levels, waysOn, longestWait, itemsUsed, isOutOfEnergy)
