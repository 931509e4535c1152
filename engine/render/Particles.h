#pragma once
#include <optional>

#include "engine/math/Gradient.h"
#include "engine/render/Renderer.h"

namespace engine {

namespace detail {
struct FrameStep;
}

enum class StopAction { None, Deactivate };

// A particle effect: its clock, its end and what follows. The particles themselves are not drawn yet.
class Particles : public Renderer {
public:
  // Seconds into the effect; a loop starts again from 0.
  float Time() const;
  float Duration() const { return _duration; }
  void SetDuration(float seconds) { _duration = seconds; }
  // How long a particle lives.
  float Lifetime() const { return _lifetime; }
  void SetLifetime(float seconds) { _lifetime = seconds; }
  float SimulationSpeed() const { return _simulationSpeed; }
  void SetSimulationSpeed(float speed) { _simulationSpeed = speed; }
  bool Loop() const { return _loop; }
  void SetLoop(bool loops) { _loop = loops; }
  // At each activation.
  bool PlayOnStart() const { return _playOnStart; }
  void SetPlayOnStart(bool plays) { _playOnStart = plays; }
  bool AutoSeed() const { return _autoSeed; }
  void SetAutoSeed(bool isAutomatic) { _autoSeed = isAutomatic; }
  int Seed() const { return _seed; }
  void SetSeed(int seed) { _seed = seed; }
  // Once the last particle has died.
  engine::StopAction StopAction() const { return _stopAction; }
  void SetStopAction(engine::StopAction action) { _stopAction = action; }
  // Until the last particle has died.
  bool IsPlaying() const { return _state == State::Playing; }
  Ref<engine::Renderer> Renderer() { return *this; }

  void SetStartColor(Gradient color) { _startColor = std::move(color); }
  void SetStartSize(float size) { _startSize = size; }
  // Particles a second.
  void SetRate(float rate) { _rate = rate; }

  // `children`: all effects below too.
  void Play(bool children = true);
  // Without `clear` the living particles finish.
  void Stop(bool children = true, bool clear = false);
  // Moves on by that time and rests there; `restart` from the beginning.
  void Simulate(float seconds, bool children = true, bool restart = true, bool fixedSteps = true);

  void Draw(const detail::View&, const detail::DrawEntry&) override {}
  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS_ON(Renderer, AS(Duration, _duration), AS(Lifetime, _lifetime), AS(SimulationSpeed, _simulationSpeed),
            AS(Loop, _loop), AS(PlayOnStart, _playOnStart), AS(AutoSeed, _autoSeed), AS(Seed, _seed),
            AS(StopAction, _stopAction), AS(StartColor, _startColor), AS(StartSize, _startSize), AS(Rate, _rate))

private:
  enum class State { Stopped, Playing, Paused, Ending };
  template <class F>
  void ForAll(bool children, F call);
  void Start();
  void Advance(float seconds);
  static void StepAll();
  static const detail::FrameStep stepping;

  float _duration = 5;
  float _lifetime = 1;
  float _simulationSpeed = 1;
  bool _loop = false;
  bool _playOnStart = true;
  bool _autoSeed = true;
  int _seed = 0;
  engine::StopAction _stopAction = engine::StopAction::None;
  Gradient _startColor;
  float _startSize = 1;
  float _rate = 10;

  State _state = State::Stopped;
  float _age = 0;  // since the start or, in a loop, since its last turn
  std::optional<float> _stoppedAt;
};
ENUM_NAMES(StopAction, None, Deactivate)

}  // namespace engine
