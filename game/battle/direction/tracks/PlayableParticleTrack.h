#pragma once
#include "engine/timeline/ClipBehaviour.h"
#include "engine/timeline/Timeline.h"

// Runs the particles of its track for one clip.
struct PlayableParticle : engine::ClipBehaviour {
  enum class State { Playing, Ready, Simulating, Stop };

  engine::Ref<engine::Particles> Particle;
  bool IsReverberation = false;
  State StateKind = State::Ready;

  void Show();
  // Nothing while it plays or is simulated.
  void Play();
  // Clears them.
  void Stop();
  void Ready() { StateKind = State::Ready; }
  // For previews: shows them as they are at that time.
  void Simulate(float time);
  void ResetSimulation(float time);
};

class PlayableParticleClip : public engine::ClipAsset {
public:
  bool IsReverberation = false;  // they run out after the clip

  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;
  FIELDS(IsReverberation)
};

// Bound to particles.
class PlayableParticleTrack : public engine::Track {
public:
  std::shared_ptr<engine::ClipBehaviour> CreateMixer(engine::Director& director) override;
};
