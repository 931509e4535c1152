#pragma once
#include "engine/timeline/Timeline.h"

// The sounds of a timeline. It needs no binding: they go through the sound service.
// <CriTrack stream="Cri Track">
//   <CriClip start="0.5" end="0.8" FileName="hit" ResourceKind="CueSe"/>
class CriTrack : public engine::Track {
public:
  // For all its clips, such as the voice of whoever acts. Before the timeline plays.
  void SetSoundResource(const std::string& resource);
  std::shared_ptr<engine::ClipBehaviour> CreateMixer(engine::Director& director) override;
};
