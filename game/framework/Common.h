#pragma once
#include "engine/fwd.h"
#include "game/audio/fwd.h"
#include "game/data/fwd.h"
#include "game/framework/fwd.h"
#include "game/net/fwd.h"
#include "game/puppet/assets/fwd.h"

class CameraManager;
class EpisodeReleaseManager;
class LightManager;
class LoginManager;
class MobilePlatformSignInManager;
class MobilePurchaseManager;
class ReviewManager;
class SpineManager;
class SwingManager;
class TutorialManager;
class VexaApiManager;

// The one place through which code reaches the managers. Each is made at first use. Include the manager's own header to
// call it.
namespace Common {

DataManager& Data();
PopUpManager& PopUp();
WindowManager& Window();
CameraManager& Camera();
SceneTransitionManager& SceneTransition();
SoundManager& Sound();
MasterManager& Master();
// The main canvas of the present scene, else a new one. Ask HasMainCanvas where none is to be made.
::MainCanvas& MainCanvas();
bool HasMainCanvas();
void SetMainCanvas(const engine::Ref<::MainCanvas>& canvas);
TransitionManager& Transition();
VexaApiManager& VexaApi();
PlayerPrefsManager& PlayerPrefs();
EffectManager& Effect();
PuppetManager& Puppet();
SpineManager& Spine();
ToastManager& Toast();
::Server& Server();
DelvoConnectionManager& Delvo();
TipsManager& Tips();
PuppetViewerManager& PuppetViewer();
EpisodeReleaseManager& EpisodeRelease();
SwingManager& Swing();
SettingManager& Setting();
UiManager& Ui();
LightManager& Light();
TutorialManager& Tutorial();
LoginManager& Login();
MovieManager& Movie();
MobilePurchaseManager& MobilePurchase();
::LocalResources& LocalResources();
ReviewManager& Review();
MobilePlatformSignInManager& MobilePlatformSignIn();

// For the return to the title: closes the managers of the session and empties the server's queue.
void Cleanup();

}  // namespace Common
