/*
 * Loads a preset by name, has the stage build it, and passes the screen's events on to that stage.
 * Load starts the loader's routine, its answer goes into Stage::Create, and the end of the build
 * comes back through EndLoad. _isLoading spans both steps, so Unload can tell a cancelled load
 * from a finished stage. Initialization has to come before Load.
 */
#include "game/stage/scenery/BackgroundBaseController.h"

#include "game/stage/events/StageEventParams.h"
#include "game/stage/scenery/PresetStageData.h"
#include "game/stage/scenery/StageLoaders.h"

REGISTER(BackgroundBaseController);

BackgroundBaseController::BackgroundBaseController()
    : _loader(std::make_unique<BackgroundCore3d::StageLoaderFromDlv>()) {}
BackgroundBaseController::~BackgroundBaseController() = default;

void BackgroundBaseController::Initialization() {
  if (!_stage) _stage = engine::SceneObject::New("Stage")->Add<BackgroundCore3d::Stage>();
  ControllerBase::Initialization();
}

void BackgroundBaseController::Show() {
  ControllerBase::Show();
  SendEvent(BackgroundCore3d::ChangeActiveParam(true));
}

void BackgroundBaseController::Hide() {
  ControllerBase::Hide();
  SendEvent(BackgroundCore3d::ChangeActiveParam(false));
}

void BackgroundBaseController::Close() {
  ControllerBase::Close();
  Unload();
}

// The stage stands at the root of the scene and would stay behind.
void BackgroundBaseController::OnRemove() {
  if (_stage) engine::Destroy(_stage->SceneObject());
}

BackgroundBaseController& BackgroundBaseController::Load(const std::string& fileName) {
  if (_isLoading) return *this;
  Unload();
  LoadStart();
  _isLoading = true;
  auto build = [this](const engine::Ref<BackgroundCore3d::PresetStageData>& preset) {
    // The fetch is at its end here. A missing preset ends the build inside Create, and EndLoad's
    // Unload must not stop the very routine that is calling.
    _load = {};
    _stage->Create(preset, {*this, [this] { EndLoad(); }});
  };
  _load = engine::Start(*this, _loader->LoadAsync<BackgroundCore3d::PresetStageData>(*this, fileName, {*this, build}));
  return *this;
}

void BackgroundBaseController::EndLoad() {
  // Cleared first, so that the Unload of a failed build does not report a cancel and LoadEnd may
  // start the next load.
  _isLoading = false;
  if (!IsValid()) Unload();
  LoadEnd();
}

void BackgroundBaseController::Unload() {
  // Ends a build without its callback, so EndLoad cannot follow LoadCancel.
  if (_stage) _stage->Destroy();
  _loader->Unload(true);
  std::exchange(_load, {}).Stop();
  if (std::exchange(_isLoading, false)) LoadCancel();
}

void BackgroundBaseController::ChangeSpeed(float speed) { SendEvent(BackgroundCore3d::ChangeSpeedParam(speed)); }
