/*
 * Hands the bound brain a list of camera shots and refills it each step. The list is shared with
 * the brain, so the mixer overrides once and then only changes the contents.
 */
#include "engine/timeline/CameraShotTrack.h"

#include <algorithm>

#include "engine/camera/CameraBrain.h"
#include "engine/timeline/ClipBehaviour.h"
#include "engine/timeline/Director.h"

namespace engine {

REGISTER(CameraShotClip);
REGISTER(CameraShotTrack);

namespace {

struct ShotBehaviour : ClipBehaviour {
  Ref<VirtualCamera> Camera;
};

class ShotMixer : public ClipBehaviour {
  void OnFrame(FrameInfo& info) override {
    auto brain = Director::Convert<CameraBrain>(info.Binding);
    // Letting go of the list gives the former brain back to its live camera.
    if (brain != _brain) _shots = nullptr;
    _brain = brain;
    if (!brain) return;
    if (!_shots) brain->Override(_shots = std::make_shared<std::vector<CameraShot>>());
    // The shot that began last is the one that the view goes to.
    std::vector<ClipInput> inputs = info.Inputs;
    // At 2.5, shots begun at 1 and 2 have local times of 1.5 and 0.5, so the newer comes last.
    std::stable_sort(inputs.begin(), inputs.end(), [](auto& a, auto& b) { return a.LocalTime > b.LocalTime; });
    _shots->clear();
    for (auto& input : inputs) {
      auto* shot = dynamic_cast<ShotBehaviour*>(input.Behaviour.get());
      // Tests IsPlaying and not the weight, which is 0 at the very start of a blend.
      if (shot && input.IsPlaying) _shots->push_back({shot->Camera, input.Weight});
    }
  }
  void OnPause(FrameInfo&) override { _shots = nullptr; }

  Ref<CameraBrain> _brain;
  std::shared_ptr<std::vector<CameraShot>> _shots;
};

}  // namespace

std::shared_ptr<ClipBehaviour> CameraShotClip::CreateBehaviour(Director& director) {
  auto behaviour = std::make_shared<ShotBehaviour>();
  behaviour->Camera = director.Resolve(_camera);
  return behaviour;
}

std::shared_ptr<ClipBehaviour> CameraShotTrack::CreateMixer(Director&) { return std::make_shared<ShotMixer>(); }

}  // namespace engine
