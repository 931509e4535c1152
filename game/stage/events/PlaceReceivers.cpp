/*
 * Answers requests from the game with things that the stage holds: points to attach to or look at,
 * camera settings and a light. The handlers write their answer straight into the objects that the
 * event's parameter names, and where something needed is missing they leave those as they are.
 */
#include "game/stage/events/PlaceReceivers.h"

#include "engine/object/Transform.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"

namespace Corvane::BackgroundCore3d {

REGISTER(AttachTransformReceiver);
REGISTER(HomeLookAtTransformReceiver);
REGISTER(ReplaceCameraSettingsReceiver);
REGISTER(ReplaceInformationCameraSettingsReceiver);
REGISTER(ReplaceCharacterLightReceiver);

void Util::ReplaceCameraSettings(const engine::Ref<engine::Camera>& target, const engine::Ref<engine::Camera>& source) {
  if (target && source) target->CopyFrom(source);
}

void AttachTransformReceiver::OnCreate() {
  BindReceive<AttachTransformParam>([this](AttachTransformParam& param) {
    if (!param.Transform) return;
    for (const auto& point : _targetTransforms) {
      if (!point || point->SceneObject()->Name() != param.TargetName) continue;
      // The first point with the name wins and ends the search. If none has it, the object stays
      // under its old parent.
      return param.Transform->SetParent(point, param.WorldPositionStays);
    }
  });
}

void HomeLookAtTransformReceiver::OnCreate() {
  // Removed once here, so that the handler can copy the whole list without tests.
  std::erase(_targetTransforms, nullptr);
  BindReceive<HomeLookAtTransformParam>([this](HomeLookAtTransformParam& param) {
    // Appends, so entries already in the list stay.
    if (param.TransformList) std::ranges::copy(_targetTransforms, std::back_inserter(*param.TransformList));
  });
}

void ReplaceCameraSettingsReceiver::OnCreate() {
  BindReceive<ReplaceCameraSettingsParam>(
      [this](auto& param) { Util::ReplaceCameraSettings(param.TargetCamera, _camera); });
}

void ReplaceInformationCameraSettingsReceiver::OnCreate() {
  BindReceive<ReplaceInformationCameraSettingsParam>(
      [this](auto& param) { Util::ReplaceCameraSettings(param.TargetCamera, _camera); });
}

void ReplaceCharacterLightReceiver::OnCreate() {
  BindReceive<ReplaceCharacterLightParam>([this](ReplaceCharacterLightParam& param) {
    if (!param.TargetLight || !_characterLight) return;
    // Only colour and rotation pass over; the target keeps its position and its other settings.
    param.TargetLight->SetColor(_characterLight->Color());
    param.TargetLight->Transform()->SetRotation(_characterLight->Transform()->Rotation());
  });
}

}  // namespace Corvane::BackgroundCore3d
