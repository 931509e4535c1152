#pragma once
#include "game/audio/SoundManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/MasterManager.h"
#include "game/data/SettingManager.h"
#include "game/net/OnlineTest.h"
#include "game/puppet/assets/PuppetManager.h"
#include "tools/road/Downloads.h"

// An OnlineTest whose puppet service is ready, without the title and the boot.
class PuppetTest : public OnlineTest {
protected:
  void SetUp() override {
    OnlineTest::SetUp();
    InstallDownloads(_folder.Path);
    LogIn();
    Common::Sound().SetUseStreamingAssets(false);
    Await(Common::Setting().IsReadyAsObservable());
    StartPuppets();
    ASSERT_TRUE(Common::Puppet().IsReady());
  }

  // Until the service is ready or has failed.
  static void StartPuppets() {
    Common::Puppet().Initialization();
    Common::Puppet().StartUp();
    Await(engine::Merge(Common::Puppet().IsReadyAsObservable(),
                        Common::Puppet().StartUpFailedAsObservable().Select([](const std::string&) { return false; })));
  }
  // Steps until the stream's first value; an empty one and a failure of the test when none comes.
  template <class T>
  static T Await(const engine::Stream<T>& stream) {
    constexpr int mostFrames = 600;
    std::optional<T> first;
    auto waiting = stream.First().Subscribe(engine::App::Owner(), [&](const T& value) { first = value; });
    for (int i = 0; i < mostFrames && !first; i++) Step(1);
    waiting.Dispose();
    EXPECT_TRUE(first.has_value()) << "nothing was delivered";
    return first.value_or(T());
  }
};
