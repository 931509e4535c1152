#include <gtest/gtest.h>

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

TEST(LayoutsTest, EveryKindOfWindowAndOfPanelInTheHeaderHasItsLayout) {
  using Define::Window::WindowKind;
  engine::Stage stage;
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
