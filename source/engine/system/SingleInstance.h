#pragma once

#include "engine/system/OpenFile.h"

#include <string>

// The one game that runs with a data folder. A second one couldn't open the locked stores: it would start as a new player and
// save nothing.
class SingleInstance
{
public:
    explicit SingleInstance(const std::string& folder);

    // False while another game has the folder, which is asked to come forward. One that is just closing is waited for.
    bool Begin();
    bool TakeCall(); // once for each second start: this game shall come forward

private:
    OpenFile m_folder;  // locked until the game ends
    std::string m_call; // a file, removed as the answer. A process number may have become a stranger's
};
