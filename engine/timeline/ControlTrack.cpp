/*
 * Keeps an object active during its clip and drives the particles and the director on it by the
 * clip's local time. OnPlay gathers them, OnFrame passes on the time gone by since the last frame,
 * and OnPause stops the director and hides the object.
 */
#include "engine/timeline/ControlTrack.h"

#include "engine/render/Particles.h"
#include "engine/timeline/ClipBehaviour.h"
#include "engine/timeline/Director.h"

namespace engine {

REGISTER(ControlClip);
REGISTER(ControlTrack);

class ControlBehaviour : public ClipBehaviour {
public:
  ControlBehaviour(Ref<SceneObject> source, const Director& leader) : _source(std::move(source)), _leader(&leader) {}

  void OnPlay(FrameInfo&) override {
    if (!_source) return;
    _time = 0;
    _source->SetActive(true);
    _particles = _source->GetBelow<Particles>();
    for (auto& particles : _particles) particles->Simulate(0, {.Children = false});
    _director = _source->Get<Director>();
    // An object that holds the leading director must not make it lead itself.
    if (_director == _leader) _director = nullptr;
    if (!_director) return;
    // A led director is passed over by StepDirectors, or it would advance twice in a frame.
    _director->_isLed = true;
    _director->Play();
  }

  void OnFrame(FrameInfo& info) override {
    double step = info.LocalTime - std::exchange(_time, info.LocalTime);
    for (auto& particles : _particles) {
      // Particles cannot run backwards: from 2 back to 0.5 they restart and simulate 0.5.
      auto time = static_cast<float>(step < 0 ? info.LocalTime : step);
      if (particles) particles->Simulate(time, {.Children = false, .Restart = step < 0});
    }
    if (!_director || _director->State() != DirectorState::Playing) return;
    _director->SetTime(_director->Time() + step);
    if (_director->Mode() == DirectorMode::Self) {
      // The time is already set, so both calls step by 0; this one also stops the director at its
      // end.
      _director->StepToEnd(0);
    } else {
      _director->Step(0);
    }
  }

  void OnPause(FrameInfo&) override {
    if (_director) {
      _director->_isLed = false;
      _director->Stop();
    }
    if (_source) _source->SetActive(false);
  }

private:
  Ref<SceneObject> _source;
  const Director* _leader;
  double _time = 0;
  std::vector<Ref<Particles>> _particles;
  Ref<Director> _director;
};

std::shared_ptr<ClipBehaviour> ControlClip::CreateBehaviour(Director& director) {
  return std::make_shared<ControlBehaviour>(director.Resolve(_source), director);
}

}  // namespace engine
