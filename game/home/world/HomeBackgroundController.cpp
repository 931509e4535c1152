/*
 * Talks to the stage of home by events: a method wraps its arguments in a parameter and sends it,
 * and the stage does the rest. When loading ends, LoadEnd hands over the main camera, binds the
 * corners of the notice board and follows the quality setting for the spotlight. The banner on the
 * board is the exception, since its size and place are worked out here from those corners.
 */
#include "game/home/world/HomeBackgroundController.h"

#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/net/Server.h"
#include "game/stage/CameraManager.h"
#include "game/stage/EffectQuality.h"
#include "game/stage/events/StageEventParams.h"

REGISTER(HomeBackgroundController);

namespace {

// The order must match _informationTransform: name i is bound to transform i, and FitOntoBoard
// takes 0 as left top, 1 as left bottom and 2 as right bottom.
constexpr const char* BoardCorners[] = {"information_left_top", "information_left_bottom", "information_right_bottom"};
constexpr const char* NoStageText = "ホームの読み込みに失敗しました。\nタイトルに戻ります。";

}  // namespace

void HomeBackgroundController::LoadEnd() {
  // A stage that did not load ends in the error page, and the controller is not set ready here.
  if (!IsValid()) return Common::Server().ShowErrorPage(NoStageText);
  SetIsReady(true);
  ReplaceCameraSettings(Common::Camera().GetCamera(Define::Name::Camera::Main));
  // The corners are bound all together or not at all.
  if (_informationTransform.size() >= std::size(BoardCorners)) {
    for (size_t i = 0; i < std::size(BoardCorners); i++) AttachCharacter(BoardCorners[i], _informationTransform[i]);
  }
  EffectQuality().Subscribe(*this, [this](const auto& quality) { ChangeSpotLightActive(quality.UseSpotLight); });
}

void HomeBackgroundController::AttachCharacter(const std::string& attachTag,
                                               const engine::Ref<engine::Transform>& attachTransform) {
  // One event serves characters, banners and board corners alike, as the tag alone tells the stage
  // which place is meant.
  SendEvent(BackgroundCore3d::AttachTransformParam(attachTag, attachTransform));
}

void HomeBackgroundController::AttachInformationBanner(const engine::Ref<engine::RectTransform>& rectTransform) {
  engine::NextFrame().Subscribe(*this, [this, rectTransform] {
    // The banner may be gone by the next frame, so the Ref is tested before use.
    if (rectTransform) FitOntoBoard(*rectTransform);
  });
}

void HomeBackgroundController::FitOntoBoard(engine::RectTransform& rect) const {
  const auto &leftTop = _informationTransform.at(0), &leftBottom = _informationTransform.at(1);
  // With anchors and pivot at zero the banner's origin is its lower left corner, which is laid on
  // the board's left bottom and from which the scaling spreads.
  rect.SetAnchorMin({0, 0});
  rect.SetAnchorMax({0, 0});
  rect.SetPivot({0, 0});
  rect.SetParent(leftBottom, false);
  engine::Vec3 edge = leftTop->Position() - leftBottom->Position();
  float width = engine::Distance(leftBottom->Position(), _informationTransform.at(2)->Position());
  float height = engine::Length(edge);
  // The scale is changed, not the size: a board 4 wide and 2 high with a banner of 400 by 200
  // gives 0.01 both ways.
  rect.SetLocalScale({width / rect.Rect().Width, height / rect.Rect().Height, 1});
  // The corners face the viewer, who looks at the back of what stands as they do.
  leftBottom->SetLocalEuler({0, 180, 0});
  engine::Vec3 up{0, height, 0};
  rect.Rotate(up - edge, -engine::Angle(edge, up), engine::Space::Local);
}

void HomeBackgroundController::ReplaceCameraSettings(const engine::Ref<engine::Camera>& camera) {
  SendEvent(BackgroundCore3d::ReplaceCameraSettingsParam(camera));
}

void HomeBackgroundController::ReplaceInformCameraSettings(const engine::Ref<engine::Camera>& camera) {
  SendEvent(BackgroundCore3d::ReplaceInformationCameraSettingsParam(camera));
}

void HomeBackgroundController::GetTalkingTransforms(std::vector<engine::Ref<engine::Transform>>& transforms) {
  // The list goes out by pointer, so that the receiver can write into the caller's own vector.
  SendEvent(BackgroundCore3d::HomeLookAtTransformParam(&transforms));
}

void HomeBackgroundController::ChangeSpotLightActive(bool active) {
  SendEvent(BackgroundCore3d::ChangeSpotlightActiveParam(active));
}

void HomeBackgroundController::ChangeCharacterLight(const engine::Ref<engine::Light>& light) {
  SendEvent(BackgroundCore3d::ReplaceCharacterLightParam(light));
}
