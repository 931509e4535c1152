#pragma once
#include "game/stage/scenery/BackgroundBaseController.h"

// The stage of home. Ready once it stands; until then all that is said to it is lost.
class HomeBackgroundController : public BackgroundBaseController {
public:
  void AttachCharacter(const std::string& attachTag, const engine::Ref<engine::Transform>& attachTransform);
  void AttachBanner(const engine::Ref<engine::Transform>& transform) { AttachCharacter("to_banner", transform); }
  // In the next frame it covers the face of the notice board, and from then on ends with the stage.
  void AttachInformationBanner(const engine::Ref<engine::RectTransform>& rectTransform);
  // The camera takes the place and the values of the stage's own, or of the one before the board.
  void ReplaceCameraSettings(const engine::Ref<engine::Camera>& camera);
  void ReplaceInformCameraSettings(const engine::Ref<engine::Camera>& camera);
  // Appends the points that characters look at; the first is the player.
  void GetTalkingTransforms(std::vector<engine::Ref<engine::Transform>>& transforms);
  void ChangeSpotLightActive(bool active);
  void ChangeCharacterLight(const engine::Ref<engine::Light>& light);

protected:
  void LoadEnd() override;

private:
  void FitOntoBoard(engine::RectTransform& rect) const;

  std::vector<engine::Ref<engine::Transform>> _informationTransform;  // left top, left bottom, right bottom
  FIELDS_ON(BackgroundBaseController, _informationTransform)
};
