#pragma once
#include "engine/timeline/ClipBehaviour.h"

// Starts the sound of each clip once in a play, however often the timeline passes it.
class CriMixerBehaviour : public engine::ClipBehaviour {
public:
  void OnFrame(engine::FrameInfo& info) override;
  // Loads the sheets of all clips, once. Of a place with several sounds another one may be played, a little late.
  void PrepareSound(const engine::FrameInfo& info);

private:
  bool _loading = false;
};
