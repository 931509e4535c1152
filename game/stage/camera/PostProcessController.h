#pragma once
#include "engine/render/PostProfile.h"
#include "engine/stream/Stream.h"

// Lets a story switch and tune a post volume. It works on copies: profiles as they were authored are shared.
class PostProcessController : public engine::Component {
public:
  void OnCreate() override;
  void OnRemove() override { DestroyProfile(); }

  // None when the present profile lacks it.
  template <class T>
  engine::Ref<T> GetSetting() const {
    engine::Ref<engine::PostProfile> profile = Profile();
    return profile ? profile->Get<T>() : engine::Ref<T>();
  }
  engine::Ref<engine::ColorGrading> ColorGrading() const { return GetSetting<engine::ColorGrading>(); }
  engine::Ref<engine::Grain> Grain() const { return GetSetting<engine::Grain>(); }
  engine::Ref<engine::Vignette> Vignette() const { return GetSetting<engine::Vignette>(); }

  void SetWeight(float weight);
  // Switching it off also ends the copy and the flicker.
  void SetActive(bool isActive);
  void SetProfile(const engine::Ref<engine::PostProfile>& profile);
  // Flickers for ever, up and down by chance, `time` seconds a step. `everyMin`: each way down goes to the end.
  void PlayBrightnessAnimation(float min, float max, float time, bool everyMin);

private:
  engine::Ref<engine::PostProfile> Profile() const;
  void DestroyProfile();
  void Flicker(float from, bool isUpward);

  engine::Ref<engine::Camera> _targetCamera;
  engine::Ref<engine::PostVolume> _targetVolume;  // none: that on the same object
  engine::Ref<engine::PostProfile> _copy;
  float _min = 0;
  float _max = 0;
  float _time = 0;
  bool _everyMin = false;
  engine::SubscriptionSlot _brightnessDisposable;
  FIELDS(_targetCamera, _targetVolume)
};
