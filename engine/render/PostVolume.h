#pragma once
#include "engine/object/Component.h"
#include "engine/render/Camera.h"
#include "engine/render/PostEffect.h"
#include "engine/render/PostProfile.h"

namespace engine {

// Colours all that a camera shows, except the layer "NoPostEffect".
class PostVolume : public Component, public detail::PostEffect {
public:
  // 0 = nothing to see of the profile, 1 = all of it.
  float Weight() const { return _weight; }
  void SetWeight(float weight) { _weight = weight; }
  const Ref<PostProfile>& Profile() const { return _profile; }
  void SetProfile(const Ref<PostProfile>& profile) { _profile = profile; }
  // None = the one on the same object.
  const Ref<engine::Camera>& Camera() const { return _camera; }
  void SetCamera(const Ref<engine::Camera>& camera) { _camera = camera; }

  const engine::Camera* Treated() const override;
  void Prepare(detail::Look& look) const override;
  void Apply(RenderTexture& target) override;
  void OnActivate() override { EnterEffects(false); }
  void OnDeactivate() override { LeaveEffects(); }
  FIELDS(AS(Weight, _weight), AS(Profile, _profile), AS(Camera, _camera))

private:
  float _weight = 1;
  Ref<PostProfile> _profile;
  Ref<engine::Camera> _camera;
  Ref<RenderTexture> _untreated;
};

}  // namespace engine
