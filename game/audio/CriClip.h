#pragma once
#include "engine/timeline/Timeline.h"
#include "game/audio/CriBehaviour.h"

// A sound that starts when the timeline enters the clip, and then takes its own time.
class CriClip : public engine::ClipAsset {
public:
  CriBehaviour Template;
  // A change counts from the next play; "" is silent.
  std::string FileName;
  CriBehaviour::SoundResourceKind ResourceKind = CriBehaviour::SoundResourceKind::JukeSe;

  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;
  FIELDS(FileName, ResourceKind)
};
