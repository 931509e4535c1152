#pragma once
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "game/framework/window/WindowBase.h"

// Says what happens to it. Its readiness is as the layout says until a test changes it.
class NavigationTestWindow : public WindowBase {
public:
  void OnInitialization() override;
  void OnShow() override { Say("show"); }
  void OnClose() override { Say("close"); }
  void SetTransitionCode(const std::optional<TransitionCode>& code) override { Say(code ? code->Raw() : "no code"); }

private:
  void Say(const std::string& what);
  bool _isReadyAtOnce = true;
  FIELDS_ON(WindowBase, _isReadyAtOnce)
};

// The real shell with windows that speak: "sabbath", "runeCraft", over others "inventory", and "runeExchange", which
// never gets ready.
class NavigationTest : public FrameworkTest {
protected:
  void SetUp() override;

  // Enters the home scene.
  void EnterHome(const std::string& code = "sabbath");
  // Until the condition holds; fails after ten seconds.
  static void StepUntil(const std::function<bool()>& isMet);
  static bool IsShown(const std::string& objectName) { return engine::Find(objectName) != nullptr; }
  static bool IsLoading();
};
