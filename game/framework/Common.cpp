/*
 * Forwards each accessor to the singleton behind it, so that callers need no Instance() of their
 * own. The main canvas is the exception: it is kept in a variable here, looked up by name when
 * that is empty, and built from a template as the last resort. Cleanup closes the session's
 * managers in a fixed order, so a reference got from an accessor should not be kept across it.
 */
#include "game/framework/Common.h"

#include "game/audio/EffectManager.h"
#include "game/audio/MovieManager.h"
#include "game/audio/SoundManager.h"
#include "game/boot/LoginManager.h"
#include "game/boot/MobilePlatformSignInManager.h"
#include "game/boot/ReviewManager.h"
#include "game/boot/TutorialManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Path.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/MasterManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/data/SettingManager.h"
#include "game/episode/skeleton/SpineManager.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/component/TemplateUtility.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/tooltip/TipsManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/Server.h"
#include "game/puppet/assets/LocalResources.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/assets/PuppetViewerManager.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/shop/VexaApiManager.h"
#include "game/shop/payment/MobilePurchaseManager.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"
#include "game/story/release/EpisodeReleaseManager.h"

namespace {

// Shared by the functions below. SetMainCanvas and MainCanvas write it, while HasMainCanvas only
// reads it.
engine::Ref<::MainCanvas> mainCanvas;

// The fold over the comma operator runs strictly from left to right, so the order of the template
// arguments is the order of closing.
template <class... T>
void Clean() {
  (CorvaneSingletonBehaviour<T>::Clean(), ...);
}

// The one that registered itself, else the object of that name, which goes with its scene.
engine::Ref<::MainCanvas> FindMainCanvas() {
  if (mainCanvas) return mainCanvas;
  // What is found here is not stored; MainCanvas does that.
  engine::Ref<engine::SceneObject> object = engine::Find(Define::Name::MainCanvas);
  return object ? object->Get<::MainCanvas>() : engine::Ref<::MainCanvas>();
}

}  // namespace

namespace Common {

DataManager& Data() { return DataManager::Instance(); }
PopUpManager& PopUp() { return PopUpManager::Instance(); }
WindowManager& Window() { return WindowManager::Instance(); }
CameraManager& Camera() { return CameraManager::Instance(); }
SceneTransitionManager& SceneTransition() { return SceneTransitionManager::Instance(); }
SoundManager& Sound() { return SoundManager::Instance(); }
MasterManager& Master() { return MasterManager::Instance(); }
// Reached through Ui(), so the first call makes the UiManager too if there is none yet. The same
// holds for Toast.
TransitionManager& Transition() { return Ui().Transition(); }
VexaApiManager& VexaApi() { return VexaApiManager::Instance(); }
PlayerPrefsManager& PlayerPrefs() { return PlayerPrefsManager::Instance(); }
EffectManager& Effect() { return EffectManager::Instance(); }
PuppetManager& Puppet() { return PuppetManager::Instance(); }
SpineManager& Spine() { return SpineManager::Instance(); }
ToastManager& Toast() { return Ui().Toast(); }
::Server& Server() { return ::Server::Instance(); }
DelvoConnectionManager& Delvo() { return DelvoConnectionManager::Instance(); }
::LocalResources& LocalResources() { return ::LocalResources::Instance(); }
TipsManager& Tips() { return TipsManager::Instance(); }
PuppetViewerManager& PuppetViewer() { return PuppetViewerManager::Instance(); }
EpisodeReleaseManager& EpisodeRelease() { return EpisodeReleaseManager::Instance(); }
SwingManager& Swing() { return SwingManager::Instance(); }
SettingManager& Setting() { return SettingManager::Instance(); }
UiManager& Ui() { return UiManager::Instance(); }
LightManager& Light() { return LightManager::Instance(); }
TutorialManager& Tutorial() { return TutorialManager::Instance(); }
LoginManager& Login() { return LoginManager::Instance(); }
MovieManager& Movie() { return MovieManager::Instance(); }
MobilePurchaseManager& MobilePurchase() { return MobilePurchaseManager::Instance(); }
ReviewManager& Review() { return ReviewManager::Instance(); }
MobilePlatformSignInManager& MobilePlatformSignIn() { return MobilePlatformSignInManager::Instance(); }

::MainCanvas& MainCanvas() {
  // Storing the result spares later calls the search by name.
  mainCanvas = FindMainCanvas();
  if (!mainCanvas) {
    // The new object gets the very name that FindMainCanvas searches for, so it can be found again
    // even when the variable is empty.
    mainCanvas = TemplateUtility::LoadTemplate(Define::Path::Prefab::Canvas::Main, Define::Name::MainCanvas)
                     ->Get<::MainCanvas>();
  }
  return *mainCanvas;
}

// Never builds a canvas, unlike MainCanvas, so it suits code that runs while a scene is going
// away.
bool HasMainCanvas() { return FindMainCanvas() != nullptr; }

// An empty reference is allowed and brings back the search by name.
void SetMainCanvas(const engine::Ref<::MainCanvas>& canvas) { mainCanvas = canvas; }

// In this order: some say good-bye to others.
void Cleanup() {
  // The list is split in two because LightClean has to run between PopUpManager and SpineManager.
  // CommonTest checks the order of the managers, so a change here needs one there.
  Clean<CameraManager, DataManager, SoundManager, VexaApiManager, PopUpManager>();
  UiManager::LightClean();
  // PlayerPrefsManager, SwingManager, ReviewManager, MobilePlatformSignInManager and
  // LocalResources are in neither list, so Cleanup does not close them.
  Clean<SpineManager, WindowManager, PuppetManager, DelvoConnectionManager, EffectManager, MasterManager,
        SceneTransitionManager, TipsManager, EpisodeReleaseManager, PuppetViewerManager, SettingManager,
        TutorialManager, LightManager, LoginManager, MovieManager, MobilePurchaseManager>();
  // Comes last, after every manager above has been cleaned, and ends the session without a Clean
  // of the server itself.
  Server().EndSession();
}

}  // namespace Common
