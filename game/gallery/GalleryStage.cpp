/*
 * Shows a downloadable background beneath the gallery's puppets and turns text commands into calls
 * on its controller. OnStart subscribes to two signals and then starts the first Load. The end of
 * a load leads to TakeStage, which hands over the camera and the light, and the page's filled
 * signal leads to PlacePuppets. Load calls Await on the page and TakeStage answers with Arrive, so
 * both belong to every change of stage.
 */
#include "game/gallery/GalleryStage.h"

#include "engine/render/Camera.h"
#include "game/framework/Common.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"
#include "game/stage/events/StageEventParams.h"
#include "game/stage/scenery/BackgroundController.h"

REGISTER(GalleryStage);

void GalleryStage::OnStart() {
  Common::Camera().GetCamera(_cameraName)->SceneObject()->SetTag("MainCamera");
  _background->Initialization();
  _background->Show();
  // Subscribed before Load, so that a load that ends at once still finds its listener.
  _background->LoadEndObservable().Subscribe(*this, [this] { TakeStage(); });
  Page().WhenFilled().Subscribe(*this, [this] { PlacePuppets(); });
  Load(_preset);
}

void GalleryStage::OnRemove() {
  if (engine::App::IsQuitting()) return;
  // The camera and the light sit in shared managers under their names, so they are deleted by name
  // here, except when the whole app quits.
  Common::Camera().DeleteCamera(_cameraName);
  Common::Light().DeleteLight(_lightName);
}

void GalleryStage::Load(const std::string& preset) {
  Page().Await();
  // With the set empty, the first Switch of each name after a load means off.
  _switchedOff.clear();
  _background->Load(preset);
}

void GalleryStage::TakeStage() {
  if (_takesCamera) {
    _background->SendEvent(BackgroundCore3d::ReplaceCameraSettingsParam(Common::Camera().GetCamera(_cameraName)));
  }
  _background->ChangeCharacterLight(Common::Light().GetLight(_lightName));
  Page().Arrive();
}

// They only take the place: what stays attached to a stage goes with it.
void GalleryStage::PlacePuppets() {
  for (GalleryPage::Place* place : Page().Places()) {
    engine::Ref<engine::Transform> puppet = place->Puppet->Transform();
    puppet->SetLocalPosition(place->Position);
    puppet->SetLocalEuler(place->Rotation);
    _background->SendEvent(BackgroundCore3d::AttachTransformParam(place->Anchor, puppet));
    // Comes after the attach event, so that the puppet ends up as a child of this object and not
    // of the stage.
    puppet->SetParent(Transform(), true);
  }
}

void GalleryStage::Advent(const std::string& kind) {
  using Element = BackgroundController::ElementKind;
  _background->ChangeMode(*engine::ParseEnum<BackgroundCore3d::AdventKind>(kind), Element::Water, Element::Fire);
}

void GalleryStage::Brightness(const std::string& factor) { _background->ChangeBrightness(*engine::ParseFloat(factor)); }
void GalleryStage::StageSpeed(const std::string& factor) { _background->ChangeSpeed(*engine::ParseFloat(factor)); }
void GalleryStage::Progress(const std::string& share) {
  _background->ChangeDegreeOfProgress(*engine::ParseFloat(share));
}

void GalleryStage::Tint(const std::string& color) {
  _background->SendEvent(BackgroundCore3d::ChangeShaderValueParam<engine::Color>("_Color", *engine::ParseColor(color)));
}

void GalleryStage::Switch(const std::string& what) {
  // Erase gives 1 if the name was in the set, which means it was off. The first "stage" erases 0,
  // is inserted and hides the stage; the second erases 1 and shows it again.
  bool isOn = _switchedOff.erase(what) > 0;
  if (!isOn) _switchedOff.insert(what);
  if (what == "spotlights") _background->ChangeSpotLightActive(isOn);
  if (what == "particles") _background->ChangeAdventParticleActive(isOn);
  if (what == "stage") _background->SetVisible(isOn);
}
