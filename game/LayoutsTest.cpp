/*
 * Checks the game's layout content as a whole: no faults, no scale curves that dip below 0, and a
 * loadable layout for each kind of window and header panel. The lists come from the content folder
 * and the enums, so new entries are covered without a change here. Each test sets up its own stage
 * before it loads anything.
 */
#include <gtest/gtest.h>

#include "engine/animation/Clip.h"
#include "engine/files/Paths.h"
#include "engine/layout/LayoutFile.h"
#include "engine/testing/Stage.h"
#include "game/core/define/Window.h"
#include "game/framework/component/SimplePanel.h"
#include "game/framework/component/TemplateUtility.h"
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/window/WindowBase.h"

TEST(LayoutsTest, NoLayoutHasFaults) {
  engine::Stage stage;
  EXPECT_EQ(engine::CheckLayouts(), std::vector<std::string>());
}

// Between keys without slopes a curve may swing below 0, and what it scales stands on its head.
TEST(LayoutsTest, NoClipTurnsAnythingOver) {
  engine::Stage stage;
  int scales = 0;
  for (const std::string& path : engine::detail::ContentPaths("Resources", ".xml")) {
    if (engine::detail::RootTag(engine::Paths::BuiltContent() + "/Resources/" + path + ".xml") != "Clip") continue;
    for (const engine::ClipTrack& track : engine::Resources::Load<engine::Clip>(path)->Tracks()) {
      if (!track.Field.starts_with("LocalScale")) continue;
      const auto& keys = track.Values.Keys();
      // A key below 0 turns the thing over on purpose, so only curves with no such key are held to
      // the rule.
      if (std::ranges::any_of(keys, [](const engine::Curve::Key& key) { return key.Value < 0; })) continue;
      scales++;
      // Samples between the keys, where the swing happens; the keys themselves are already known
      // to be fine.
      for (float time = 0; time < keys.back().Time; time += 0.01f) {
        ASSERT_GE(track.Values.At(time), -0.001f) << path << ": " << track.Path << " at " << time;
      }
    }
  }
  // Fails when no curve was checked at all, which would otherwise pass unnoticed.
  EXPECT_GT(scales, 0);
}

TEST(LayoutsTest, EveryKindOfWindowAndOfPanelInTheHeaderHasItsLayout) {
  using Define::Window::WindowKind;
  engine::Stage stage;
  // Turns the name of an enum value into the file name that the prefab paths below are built from.
  auto fileOf = [](auto kind) { return TemplateUtility::FileNameOf(engine::NameOf(kind)); };
  for (WindowKind kind : engine::EnumValues<WindowKind>()) {
    // The first has a path of its own; the second is only a number, which no window ever had.
    if (kind == WindowKind::PopUp || kind == WindowKind::ExchangeShop) continue;
    EXPECT_TRUE(engine::Resources::Load<WindowBase>("Prefab/" + fileOf(kind) + "_window")) << fileOf(kind);
  }
  for (auto kind : engine::EnumValues<CommonHeaderScreen::ComponentKind>()) {
    EXPECT_TRUE(engine::Resources::Load<SimplePanel>("Prefab/edge/" + fileOf(kind) + "_panel")) << fileOf(kind);
  }
}
