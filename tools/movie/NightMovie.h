#pragma once
#include <filesystem>
#include <vector>

#include "tools/content/Picture.h"

namespace content {

struct Shot {
  static constexpr int BackWidth = 1480, FrontWidth = 1138;  // the view walks over the larger one
  Picture Back, Front;                                       // there may be no front
};

// Each shot has an equal share of the time, and lights float upwards through all of them. The halves of a front come in
// from its side. A single shot ends where it began.
void MakeNightMovie(std::vector<Shot> shots, double seconds, std::vector<float> sound, int soundRate,
                    const std::filesystem::path& file);

}  // namespace content
