#pragma once
#include <functional>
#include <map>
#include <string>
#include <utility>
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

// Judges where texts stand while things move: whether they lie over each other, or leave their box or the panel that
// they belong to. What passes within a moment counts as little as what a dark cover hides.
class ScreenWatch {
public:
  static constexpr float Moment = 0.15f, Pause = 0.05f;  // seconds; the time from one look to the next

  // What has been so for a moment by now, a line for each case. Each is told once.
  std::vector<std::string> Look();

private:
  // Since when, by the ids of the text and of what it lies over or leaves. Infinite when it was told.
  std::map<std::pair<int, int>, double> _seen;
};

// What a feature asks of its own pictures besides, a line for each case. A static one counts for all of them; its file
// is named like that of RoadWords.
struct ScreenRule {
  explicit ScreenRule(std::function<std::vector<std::string>()> faults);
};

}  // namespace engine
