#pragma once
#include "engine/timeline/Timeline.h"

namespace engine {

// Activates an object for its time and plays the object's particles and director, in step with the timeline.
class ControlClip : public ClipAsset {
public:
  const ExposedRef<SceneObject>& Source() const { return _source; }
  void SetSource(ExposedRef<SceneObject> source) { _source = std::move(source); }
  std::shared_ptr<ClipBehaviour> CreateBehaviour(Director& director) override;
  FIELDS(AS(Source, _source))

private:
  ExposedRef<SceneObject> _source;
};

class ControlTrack : public Track {};

}  // namespace engine
