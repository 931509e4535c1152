#pragma once
#include <filesystem>
#include <vector>

#include "tools/content/Picture.h"

namespace content {

// A slow walk of the view over a picture, with lights that float upwards. The end leads back to the beginning.
void MakeNightMovie(const Picture& picture, double seconds, std::vector<float> sound, int soundRate,
                    const std::filesystem::path& file);

}  // namespace content
