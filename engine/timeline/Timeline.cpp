/*
 * Takes the latest clip end over all tracks, muted ones too; 0 without clips.
 */
#include "engine/timeline/Timeline.h"

#include <algorithm>

namespace engine {

double Timeline::Duration() const {
  double duration = 0;
  for (auto& output : _outputs) {
    for (auto& clip : output.Track()->Clips()) duration = std::max(duration, clip.End());
  }
  return duration;
}

}  // namespace engine
