/*
 * Shows a character in a picture that is drawn by the camera of a world, which other viewers may
 * take over. A load asks the controller to fill the world and notes the world's Turn; showing,
 * hiding, fitting, turning and closing first compare it through HoldsWorld. When the load answers,
 * TakeWorld picks up the puppet, places the camera and starts the turning of each frame.
 */
#include "game/puppet/assets/PuppetViewer.h"

#include "engine/stream/Sources.h"
#include "engine/ui/TextureImage.h"
#include "game/core/LogUtility.h"
#include "game/core/TapUtility.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetViewerController.h"
#include "game/puppet/assets/PuppetViewerManager.h"

REGISTER(PuppetViewer);

void PuppetViewer::OnInitialization() {
  PuppetViewerController& controller = Common::PuppetViewer().Controller();
  _myWorld = controller.GetWorld(controller.GenerateWorldId());
  if (!_lowGraphicMaterial) LogUtility::LogWarning("低負荷用マテリアルが指定されていません。");
  Common::Data().CurrentQuality.Subscribe(*this, [this](const auto& quality) {
    if (!quality) return;
    // A quality whose material is not assigned leaves the picture with the one it has.
    auto& material = quality->EffectQualitySetting.UseMKGlow ? _highGraphicMaterial : _lowGraphicMaterial;
    if (material) _renderImage->SetMaterial(material);
  });
  FollowPicture();
}

// The player may choose another quality or give the window another shape meanwhile.
void PuppetViewer::FollowPicture() {
  auto size = [this] { return PuppetViewerController::PixelsOf(*_renderImage); };
  engine::WhenChanged(size).Subscribe(*this, [this](engine::Vec2) { FitPicture(); });
  Common::Data().CurrentQuality.Changes().Subscribe(*this, [this](const auto&) { FitPicture(); });
}

void PuppetViewer::FitPicture() {
  // The turn is noted as soon as a load is asked for, so holding the world does not prove that it
  // has a camera.
  if (HoldsWorld() && _myWorld->RenderCamera) Common::PuppetViewer().Controller().FitPicture(*_myWorld, _renderImage);
}

void PuppetViewer::OnShow() {
  if (HoldsWorld()) _myWorld->Show();
}

void PuppetViewer::OnHide() {
  if (HoldsWorld()) _myWorld->Hide();
}

// Not before its first load, nor after another viewer has taken the world or all worlds were closed.
bool PuppetViewer::HoldsWorld() const { return _myWorld && _myWorld->Turn == _myTurn; }

// The viewer's own state is dropped in any case, but the world is closed only while it is held;
// otherwise this would close it under another viewer.
void PuppetViewer::CloseWorld() {
  _rotation.Clear();
  _staticFacialPuppet = nullptr;
  if (HoldsWorld()) _myWorld->Close();
}

// The setters only store their value and return the viewer for chaining. Weapon, white-in, PvP and
// side are read when a load is asked for, the camera position when it answers, and the two
// rotation switches also in each frame.
PuppetViewer& PuppetViewer::SetWithWeapon(bool withWeapon) {
  _withWeapon = withWeapon;
  return *this;
}
PuppetViewer& PuppetViewer::SetIsRotate(bool isRotate) {
  _isRotate = isRotate;
  return *this;
}
PuppetViewer& PuppetViewer::SetDragRotation(bool isRotate) {
  _canDragRotation = isRotate;
  return *this;
}
PuppetViewer& PuppetViewer::SetCameraPosition(const PuppetRenderCamera::CameraPosition& cameraPosition) {
  _cameraPosition = cameraPosition;
  return *this;
}
PuppetViewer& PuppetViewer::SetIsWhiteIn(bool isWhiteIn) {
  _isWhiteIn = isWhiteIn;
  return *this;
}
PuppetViewer& PuppetViewer::SetLookAtSideKind(PvPPuppetSideKind kind) {
  _puppetSideKind = kind;
  return *this;
}
PuppetViewer& PuppetViewer::SetIsPvP(bool isPvP) {
  _isPvP = isPvP;
  return *this;
}

// The callback runs even when no puppet came; only the idle is left out then.
void PuppetViewer::LoadPuppet(const Request& request, engine::Callback callBack) {
  auto play = [this, callBack](const Shown& puppet) {
    if (puppet) _withWeapon ? puppet->PlayWeaponIdle() : puppet->PlayStandingIdle();
    callBack();
  };
  LoadPuppetWithoutMotion(request, {*this, play});
}

// The callback may run inside this call, namely when the puppet is already shown.
void PuppetViewer::LoadPuppetWithoutMotion(const Request& request, engine::CallbackOf<const Shown&> callback) {
  // The world is assigned in OnInitialization, so this has to come before anything that uses it.
  Initialization();
  if (IsShowing(request)) return callback(_staticFacialPuppet);
  _loaded = request;
  // The old puppet is let go at once, so that it neither speaks nor turns while the new one loads.
  _staticFacialPuppet = nullptr;
  _rotation.Clear();
  // Copies the request, because the caller's reference may be gone when the load answers.
  auto take = [=, this] {
    TakeWorld(request.View);
    callback(_staticFacialPuppet);
  };
  ClientFacialPuppetOptions puppet{.Character = request.Character,
                                   .CostumeId = request.CostumeId,
                                   .Equip = _withWeapon,
                                   .IsWhiteIn = _isWhiteIn,
                                   .Arousal = request.Arousal,
                                   .IsFight = true,
                                   .CardId = request.CardId};
  Common::PuppetViewer().Controller().LoadPuppet({.WorldId = _myWorld->WorldId,
                                                  .RawImage = _renderImage,
                                                  .ViewKind = request.View,
                                                  .Puppet = puppet,
                                                  .IsPvP = _isPvP,
                                                  .SideKind = _puppetSideKind},
                                                 {*this, take});
  // Read after the controller's call; from here on HoldsWorld is true until the world's turn
  // changes.
  _myTurn = _myWorld->Turn;
}

// View, card and the values of the setters are not compared, so a request that differs only in
// these does not load again.
bool PuppetViewer::IsShowing(const Request& request) const {
  return _loaded && HoldsWorld() && _myWorld->World && _loaded->Character == request.Character &&
         _loaded->CostumeId == request.CostumeId && _loaded->Arousal == request.Arousal;
}

void PuppetViewer::TakeWorld(ViewKind viewKind) {
  _staticFacialPuppet = _myWorld->TargetPuppet;
  // The load may answer after the viewer was hidden; the world is then hidden instead of its
  // camera being switched on.
  IsLive() ? _myWorld->RenderCamera->Show() : _myWorld->Hide();
  if (!_staticFacialPuppet) return Clear();
  // The caller's own position counts only for the manual view.
  if (viewKind == ViewKind::Manual && _cameraPosition) _myWorld->RenderCamera->SetPositionManually(*_cameraPosition);
  // Clears what the last puppet was turned by. The starting angle goes to the puppet itself, so
  // the root's turning adds to it.
  _myWorld->PuppetRotationRoot->SetLocalRotation({});
  if (_isRotate) _staticFacialPuppet->Transform()->SetLocalEuler({0, _autoRotationStartAngle, 0});
  _rotation.Subscribe(engine::EveryFrame(), *this, [this] { Turn(); });
}

// Runs once a frame and ends its own subscription when the world is lost or has no root any more.
// A moving finger pauses the automatic rotation, even when dragging is not allowed.
void PuppetViewer::Turn() {
  constexpr float fastestDrag = 4;  // a frame
  constexpr float degreesPerDrag = 4;
  if (!HoldsWorld() || !_myWorld->PuppetRotationRoot) return _rotation.Clear();
  TapUtility::TouchInfo touch = TapUtility::GetTouch();
  float degrees = 0;
  if (touch != TapUtility::TouchInfo::Moved) {
    if (_isRotate) degrees = _autoRotationSpeedY;
  } else if (_canDragRotation && _isDragRaycast) {
    // A drag of 10 is cut to 4 and gives -16 degrees; one of -1.5 gives 6. The sign makes the
    // puppet turn against the drag's x.
    degrees = -engine::Clamp(TapUtility::GetDrag().x, -fastestDrag, fastestDrag) * degreesPerDrag;
  }
  // The permission to drag lasts for one touch and has to be given again for the next.
  if (touch == TapUtility::TouchInfo::Ended || touch == TapUtility::TouchInfo::None) _isDragRaycast = false;
  if (degrees != 0) _myWorld->PuppetRotationRoot->Rotate({0, 1, 0}, degrees, engine::Space::Local);
}

// May be null, before the initialization and also while the world is empty.
engine::Ref<engine::Transform> PuppetViewer::WorldTransform() const { return _myWorld ? _myWorld->World : nullptr; }

// Silent without a puppet, as between a request and its answer.
void PuppetViewer::SpeakPuppet(const std::string& cueSheetName, const std::string& cueName) {
  if (_staticFacialPuppet) _staticFacialPuppet->Speak(cueSheetName, cueName);
}

// Passed to the manager without asking whether this viewer holds its world.
void PuppetViewer::SetPuppetEnabled(bool isEnable) { Common::PuppetViewer().SetPuppetEnabled(isEnable); }
