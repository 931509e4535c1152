/*
 * Checks that Common::Cleanup closes the session's managers in exactly the expected order. It
 * makes the managers, lets each one write its class name to frameworkTrace when it closes, and
 * compares the trace after Cleanup.
 */
#include "game/framework/Common.h"

#include "game/framework/FrameworkTest.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"

namespace {

class CommonTest : public FrameworkTest {};

TEST_F(CommonTest, ManagersOfTheSessionCloseInTheirOrder) {
  // The managers are made at first use, so each has to be called once before there is anything to
  // close.
  Common::Camera(), Common::Data(), Common::Sound(), Common::VexaApi(), Common::PopUp(), Common::Spine();
  Common::Window(), Common::Puppet(), Common::Delvo(), Common::Effect(), Common::Master(), Common::SceneTransition();
  Common::Tips(), Common::EpisodeRelease(), Common::PuppetViewer(), Common::Setting(), Common::Tutorial();
  Common::Light(), Common::Login(), Common::Movie(), Common::MobilePurchase();
  // These four are made as well but are missing from the expected lines: if Cleanup closed one of
  // them, the comparison would fail.
  Common::PlayerPrefs(), Common::Ui(), Common::Swing(), Common::MobilePlatformSignIn();
  for (auto& manager : engine::FindAll<SingletonBehaviour>()) {
    std::string name = std::string(manager->Class().Name);
    // The name is captured by value, since the handler runs after this loop's variable is gone.
    manager->CloseObservable().Subscribe(*manager, [name] { frameworkTrace.push_back(name); });
  }
  Common::Cleanup();
  EXPECT_EQ(Taken(), (Lines{"CameraManager",  "DataManager",           "SoundManager",
                            "VexaApiManager", "PopUpManager",          "SpineManager",
                            "WindowManager",  "PuppetManager",         "DelvoConnectionManager",
                            "EffectManager",  "MasterManager",         "SceneTransitionManager",
                            "TipsManager",    "EpisodeReleaseManager", "PuppetViewerManager",
                            "SettingManager", "TutorialManager",       "LightManager",
                            "LoginManager",   "MovieManager",          "MobilePurchaseManager"}));
}

}  // namespace
