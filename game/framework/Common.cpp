#include "game/framework/Common.h"

#include "game/boot/ReviewManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Path.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/component/TemplateUtility.h"
#include "game/framework/window/UiManager.h"
#include "game/net/Server.h"
#include "game/puppet/assets/LocalResources.h"

namespace {

engine::Ref<::MainCanvas> mainCanvas;

// Managers are found by the name of their class, so this file needs none of their headers.
template <class T>
T& Get() {
  return CorvaneSingletonBehaviour<T>::Instance();
}

template <class... T>
void Clean() {
  (CorvaneSingletonBehaviour<T>::Clean(), ...);
}

// The one that registered itself, else the object of that name, which goes with its scene.
engine::Ref<::MainCanvas> FindMainCanvas() {
  if (mainCanvas) return mainCanvas;
  engine::Ref<engine::SceneObject> object = engine::Find(Define::Name::MainCanvas);
  return object ? GetDeclared<::MainCanvas>(object) : engine::Ref<::MainCanvas>();
}

}  // namespace

namespace Common {

DataManager& Data() { return Get<DataManager>(); }
PopUpManager& PopUp() { return Get<PopUpManager>(); }
WindowManager& Window() { return Get<WindowManager>(); }
CameraManager& Camera() { return Get<CameraManager>(); }
SceneTransitionManager& SceneTransition() { return Get<SceneTransitionManager>(); }
SoundManager& Sound() { return Get<SoundManager>(); }
MasterManager& Master() { return Get<MasterManager>(); }
TransitionManager& Transition() { return Ui().Transition(); }
VexaApiManager& VexaApi() { return Get<VexaApiManager>(); }
PlayerPrefsManager& PlayerPrefs() { return Get<PlayerPrefsManager>(); }
EffectManager& Effect() { return Get<EffectManager>(); }
PuppetManager& Puppet() { return Get<PuppetManager>(); }
SpineManager& Spine() { return Get<SpineManager>(); }
ToastManager& Toast() { return Ui().Toast(); }
::Server& Server() { return ::Server::Instance(); }
DelvoConnectionManager& Delvo() { return Get<DelvoConnectionManager>(); }
::LocalResources& LocalResources() { return ::LocalResources::Instance(); }
TipsManager& Tips() { return Get<TipsManager>(); }
PuppetViewerManager& PuppetViewer() { return Get<PuppetViewerManager>(); }
EpisodeReleaseManager& EpisodeRelease() { return Get<EpisodeReleaseManager>(); }
SwingManager& Swing() { return Get<SwingManager>(); }
SettingManager& Setting() { return Get<SettingManager>(); }
UiManager& Ui() { return Get<UiManager>(); }
LightManager& Light() { return Get<LightManager>(); }
TutorialManager& Tutorial() { return Get<TutorialManager>(); }
LoginManager& Login() { return Get<LoginManager>(); }
MovieManager& Movie() { return Get<MovieManager>(); }
MobilePurchaseManager& MobilePurchase() { return Get<MobilePurchaseManager>(); }
ReviewManager& Review() { return ReviewManager::Instance(); }
MobilePlatformSignInManager& MobilePlatformSignIn() { return Get<MobilePlatformSignInManager>(); }

::MainCanvas& MainCanvas() {
  mainCanvas = FindMainCanvas();
  if (!mainCanvas) {
    mainCanvas = GetDeclared<::MainCanvas>(
        TemplateUtility::LoadTemplate(Define::Path::Prefab::Canvas::Main, Define::Name::MainCanvas));
  }
  return *mainCanvas;
}

bool HasMainCanvas() { return FindMainCanvas() != nullptr; }

void SetMainCanvas(const engine::Ref<::MainCanvas>& canvas) { mainCanvas = canvas; }

// In this order: some say good-bye to others.
void Cleanup() {
  Clean<CameraManager, DataManager, SoundManager, VexaApiManager, PopUpManager>();
  UiManager::LightClean();
  Clean<SpineManager, WindowManager, PuppetManager, DelvoConnectionManager, EffectManager, MasterManager,
        SceneTransitionManager, TipsManager, EpisodeReleaseManager, PuppetViewerManager, SettingManager,
        TutorialManager, LightManager, LoginManager, MovieManager, MobilePurchaseManager>();
  Server().EndSession();
}

}  // namespace Common
