/*
 * Runs the puppet with the full face: expressions, blinking, eyes that follow a target and the
 * fight look. SetHead carries blinking and fight over to a new head, and FinishBuild then sets
 * colours, eyebrows, gaze and the default expression. Most calls do nothing without a face.
 */
#include "game/puppet/model/humanoid/FacialPuppet.h"

#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/FacialExpressionsRack.h"
#include "game/puppet/assets/HairRack.h"
#include "game/puppet/assets/HeadRack.h"
#include "game/puppet/assets/LookAtRack.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/FacialSet.h"

namespace Corvane::Core3d {

REGISTER(FacialPuppet);

void FacialPuppet::InitializationForLookAt(const std::string& dataName) {
  LookAtRack& rack = Dresser().LookAt();
  // The controller is first added in FinishBuild, and only with a face; a call before that has no
  // effect.
  if (_lookAt) _lookAt->Initialization(dataName.empty() ? rack.PickUpDefault() : rack.PickUpSetting(dataName));
}

Ref<FacialExpressionsController> FacialPuppet::GetFacialExpressionsController() const {
  return Heads.Face ? Heads.Face->FacialExpressionsController() : nullptr;
}

void FacialPuppet::ChangeDefaultFacialExpressions(float duration, BlendShapeChangerBase::ChangeKind kind,
                                                  engine::Callback callback) {
  if (!Tools.Preset.Has() || !Heads.Face) return;
  const std::string& name = Tools.Preset->DefaultFacial;
  // A preset that names no expression gets the one called "default".
  auto expression = Dresser().FacialExpressions().PickUpFaceEntity(name.empty() ? "default" : name);
  GetFacialExpressionsController()->ChangeFacialExpression(expression, duration, kind, std::move(callback));
}

void FacialPuppet::Comic(int index) {
  if (Heads.Face) Heads.Face->Comic(index);
}

void FacialPuppet::Realistic() {
  if (Heads.Face) Heads.Face->Realistic();
}

engine::Rec<HeadData::Entity> FacialPuppet::PickUpHead(const std::string& name) const {
  return Dresser().Head().PickUpFacial(name);
}

std::string FacialPuppet::PickUpHair(const std::string& hairStyle, const std::string& hairName) const {
  return Dresser().Hair().PickUpMagicalGirlHair(hairStyle, hairName)->Facial;
}

void FacialPuppet::SetHead(const HumanoidPuppetToolsBase::ResourceHangar& hangar) {
  const bool wasFight = IsFight();
  // Copied out before the base call, because the old controller goes away with its face.
  const auto blinking = Heads.Face ? GetFacialExpressionsController()->Blinking() : std::nullopt;
  HumanoidPuppetBase::SetHead(hangar);
  Fight(wasFight);
  if (blinking && Heads.Face) GetFacialExpressionsController()->Blink(*blinking);
}

void FacialPuppet::FinishBuild() {
  ChangeUpdateWhenOffscreen(true);
  // Stands before the check for a face, so a puppet without one is coloured too.
  ChangeColor(Tools.Preset->Name);
  if (!Heads.Face) return;
  if (Tools.Costume->EyeBrowHide > 0) {
    Heads.Face->Eyebrow.Disabled = true;
    Heads.Face->Eyebrow.Hide();
  }
  // Added once and kept over later costumes, but initialized at each build, since the face whose
  // transform it needs may be a new copy.
  if (!_lookAt) _lookAt = SceneObject()->Add<LookAtController>();
  _lookAt->InitializationLookAtIk(Transform(), Heads.Face->Transform());
  ChangeDefaultFacialExpressions(0, BlendShapeChangerBase::ChangeKind::Linear, {});
}

}  // namespace Corvane::Core3d
