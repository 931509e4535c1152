#pragma once
#include "engine/testing/Player.h"
#include "game/puppet/assets/PuppetTest.h"

// One window of the main scene, opened by its codes and played against the server.
template <class TWindow>
class OnlineWindowTest : public PuppetTest {
protected:
  void Open(const std::string& situation, const std::string& code) {
    LogInAs(situation);
    EnterHome(code);
  }
  static void Follow(const std::string& code) {
    Common::Window().Transit(TransitionCode(code));
    Settle();
  }
  static TWindow& Window() { return *engine::As<TWindow>(Common::Window().CurrentWindow()); }
  // As if the server had sent the stored answer again with that change.
  template <class T, class F>
  static void Change(engine::Rx<engine::Rec<T>>& answer, F change) {
    engine::Rec<T> copy = engine::DeepCopy(answer.Value());
    change(copy.Edit());
    answer.Set(copy);
    Step(30);
  }

  engine::Player player;
};
