/*
 * Runs the game headless on a test folder and drives it with text steps through a player. A test
 * calls Enter first, because window and query are empty until it has reached the skill choice and
 * filled them. IsIn relies on that window too.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/net/InstallationSettings.h"
#include "tools/road/RoadWorld.h"

// The whole game with its server, in a battle that waits for the player's choice.
class BattleHudTest : public testing::Test {
protected:
  using StateName = BattleStateController::StateName;

  void SetUp() override {
    InstallationSettings::Prepare(_folder.Path);
    _world.emplace(StartOptions{.IsHeadless = true, .Data = _folder.Path});
    Play("situation regular");
  }
  // Runs before the members are destroyed, so the app shuts down while the world and the folder
  // still exist.
  void TearDown() override { engine::App::Shutdown(); }

  void Play(const std::string& step) { engine::PlayStep(player, step); }
  // A sample battle, as the road word takes it.
  void Enter(const std::string& battle, const std::string& word = "battle") {
    Play("frames 15");
    Play(word + " " + battle);
    Play("until SkillSelect");
    Play("frames 60");
    // Looked up on each call, as a test may enter a second battle after the first.
    window = engine::FindFirst<BattleWindow>();
    query = window->Query();
    player.Wait("skill_button");
    player.Pass(0.5f);
  }
  bool IsIn(StateName state) const { return window->BattleStateController()->IsIn(state); }

  engine::Player player{engine::ShotFolder()};
  engine::Ref<BattleWindow> window;
  engine::Ref<BattleQuery> query;

private:
  // Declared before _world and so destroyed after it: the world never outlives the folder that it
  // takes its data from.
  engine::TestFolder _folder;
  std::optional<RoadWorld> _world;
};
