/*
 * Starts and stops the particles bound to a track as its clips come and go. The mixer looks at
 * each clip every frame, hands it the bound particles and calls Play, Ready or Stop; the clip's
 * state makes repeated calls harmless to a running effect.
 */
#include "game/battle/direction/tracks/PlayableParticleTrack.h"

#include "engine/render/Particles.h"
#include "engine/timeline/Director.h"

REGISTER(PlayableParticleClip);
REGISTER(PlayableParticleTrack);

namespace {

class PlayableParticleMixerBehaviour : public engine::ClipBehaviour {
  void OnFrame(engine::FrameInfo& info) override {
    ForEachClip(info, [](PlayableParticle& clip, const engine::ClipInput& input) {
      constexpr float endMargin = 0.05f;
      // The clip stops counting as active shortly before the particles' own duration ends: with a
      // duration of 1, Play is called up to a local time of 0.95. A local time of exactly 0 does
      // not start it.
      if (input.IsPlaying && input.LocalTime > 0 && input.LocalTime < clip.Particle->Duration() - endMargin) {
        clip.Play();
      } else if (clip.IsReverberation) {
        // Only the state changes, so particles already out live on and the clip can be played
        // again.
        clip.Ready();
      } else if (clip.StateKind == PlayableParticle::State::Playing) {
        clip.Stop();  // once: the other clips of the track share the particles
      }
    });
  }
  void OnPause(engine::FrameInfo& info) override {
    ForEachClip(info, [](PlayableParticle& clip, const engine::ClipInput&) {
      if (clip.StateKind == PlayableParticle::State::Simulating) clip.Play();
    });
  }

  template <class F>
  static void ForEachClip(const engine::FrameInfo& info, F visit) {
    auto particles = engine::Director::Convert<engine::Particles>(info.Binding);
    for (const engine::ClipInput& input : info.Inputs) {
      auto* clip = dynamic_cast<PlayableParticle*>(input.Behaviour.get());
      if (!particles || !clip) return;
      // Play and Stop use this reference without a check, so it must be set before the visit.
      clip->Particle = particles;
      visit(*clip, input);
    }
  }
};

}  // namespace

void PlayableParticle::Show() { Particle->SceneObject()->SetActive(true); }

void PlayableParticle::Play() {
  // The mixer calls this each frame of the clip; without the check the effect would be started
  // anew each time.
  if (StateKind != State::Ready && StateKind != State::Stop) return;
  StateKind = State::Playing;
  Show();
  Particle->Play();
}

void PlayableParticle::Stop() {
  StateKind = State::Stop;
  Particle->Simulate(0);
}

void PlayableParticle::Simulate(float time) {
  constexpr float longestStep = 0.2f, shortestStep = 1 / 240.0f;
  StateKind = State::Simulating;
  Show();
  // Measured from the particles' own time. At 1.0, a request for 1.1 advances by 0.1, while 1.5 or
  // 0.9 goes through ResetSimulation. A step of 0.002 is too short and is left to add up with the
  // next.
  float step = time - Particle->Time();
  if (step < 0 || step > longestStep) return ResetSimulation(time);
  if (step > shortestStep) Particle->Simulate(step, {.Restart = false});
}

void PlayableParticle::ResetSimulation(float time) { Particle->Simulate(time); }

std::shared_ptr<engine::ClipBehaviour> PlayableParticleClip::CreateBehaviour(engine::Director&) {
  auto behaviour = std::make_shared<PlayableParticle>();
  behaviour->IsReverberation = IsReverberation;
  return behaviour;
}

std::shared_ptr<engine::ClipBehaviour> PlayableParticleTrack::CreateMixer(engine::Director&) {
  return std::make_shared<PlayableParticleMixerBehaviour>();
}
