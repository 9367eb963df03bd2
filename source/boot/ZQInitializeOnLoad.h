#pragma once

namespace ZQInitializeOnLoad
{
// Sends the launch to the start scene, unless that or the effects' preview scene is open already.
void Initialize();
} // namespace ZQInitializeOnLoad
