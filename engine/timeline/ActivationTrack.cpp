/*
 * Switches the bound object on while a clip of the track plays and off otherwise. The clips have
 * no behaviour, so the mixer does all the work.
 */
#include "engine/timeline/ActivationTrack.h"

#include <algorithm>

#include "engine/timeline/ClipBehaviour.h"
#include "engine/timeline/Director.h"

namespace engine {

REGISTER(ActivationClip);
REGISTER(ActivationTrack);

namespace {

class ActivationMixer : public ClipBehaviour {
  void OnFrame(FrameInfo& info) override {
    // Without clips this is false, and the object is switched off.
    bool isActive = std::any_of(info.Inputs.begin(), info.Inputs.end(), [](auto& input) { return input.IsPlaying; });
    if (auto object = Director::Convert<SceneObject>(info.Binding)) object->SetActive(isActive);
  }
};

}  // namespace

std::shared_ptr<ClipBehaviour> ActivationTrack::CreateMixer(Director&) { return std::make_shared<ActivationMixer>(); }

}  // namespace engine
