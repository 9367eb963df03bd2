#pragma once

namespace Audio
{
// Once a frame: looks for a device while there is none. The sound server may have restarted, or somebody plugs one in.
void KeepDevice();
} // namespace Audio
