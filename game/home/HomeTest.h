#pragma once
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/framework/window/UiManager.h"
#include "game/home/HomeWindow.h"
#include "game/puppet/assets/PuppetTest.h"

// The real home, without the title and the boot.
class HomeTest : public PuppetTest {
protected:
  HomeTest() { _isHomeBare = false; }

  // As the player of that situation, with her guides; nothing is entered yet.
  void Begin(const std::string& situation) {
    LogInAs(situation);
    Common::Ui().GetGuideList();
    Step();
    DataManager::SetStartingApp(true);
  }
  // Until the sequence is over; nothing must be due.
  void Visit(const std::string& situation) {
    Begin(situation);
    Common::SceneTransition().LoadScene(Define::Scene::Home, TransitionCode("home"));
    ASSERT_TRUE(StepUntil(IsIdle));
  }

  static engine::Ref<HomeWindow> Home() { return engine::As<HomeWindow>(Common::Window().CurrentWindow()); }
  static bool IsIdle() { return Home() && Home()->IsReady() && Home()->EnableBackKey; }
  static bool StepUntil(const std::function<bool()>& isMet, float seconds = 20) {
    for (int frames = static_cast<int>(seconds * 60); frames > 0 && !isMet(); frames--) Step(1);
    return isMet();
  }

  engine::Player player{engine::ShotFolder()};
};
