#pragma once
#include <functional>
#include <string>
#include <vector>

namespace engine {

// While things slide and fly, only what they show can be judged, not where they are.
enum class ScreenMotion { Rests, Moves };

// What no screen should show, a line for each case:
// - a text beyond its box or the edge of the screen, over another one, or blurred
// - a letter that no font has, a raw "{0}" or tag, a white area in place of a picture
// - an enabled button outside of the screen
// A layout says with Intended (ui/Intended.h) where that is meant.
std::vector<std::string> ScreenFaults(ScreenMotion motion = ScreenMotion::Rests);

// What a feature asks of its own pictures besides, a line for each case. A static one counts for all of them; its file
// is named like that of RoadWords.
struct ScreenRule {
  explicit ScreenRule(std::function<std::vector<std::string>()> faults);
};

}  // namespace engine
