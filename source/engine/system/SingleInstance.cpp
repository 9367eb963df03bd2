/*
 * Lets one game use a data folder by locking the folder itself, and carries a second one's call
 * through a file inside it.
 */
#include "engine/system/SingleInstance.h"

#include "engine/system/Files.h"

#include <fcntl.h>

#include <chrono>
#include <thread>

SingleInstance::SingleInstance(const std::string& folder)
    : m_folder(folder, O_RDONLY | O_DIRECTORY), m_call(folder + "/come-forward")
{
}

bool SingleInstance::Begin()
{
    constexpr int MostTries = 100; // five seconds: a game that hangs never answers
    bool isFree = !m_folder.IsOpen() || m_folder.Lock();
    if (!isFree) Files::Write(m_call, "", Files::Outlives::Game);
    for (int tries = 0; !isFree && tries < MostTries && Files::Exists(m_call); tries++)
    {
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        isFree = m_folder.Lock();
    }
    // Removes the call this game made itself, or one left over, which would otherwise look like a
    // second start.
    if (isFree) TakeCall();
    return isFree;
}

bool SingleInstance::TakeCall() { return Files::Exists(m_call) && Files::Remove(m_call); }
