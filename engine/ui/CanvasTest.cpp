#include <gtest/gtest.h>

#include <filesystem>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/render/Camera.h"
#include "engine/render/Png.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"

namespace engine {

namespace {

TEST(Demo, Look) {
  App::Start({.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .ContentPath = "build/content"});
  auto root = SceneObject::NewRect("canvas");
  root->Add<Canvas>();
  root->Add<CanvasScaler>();
  auto add = [&](const Ref<Transform>& parent, const char* sprite, float x, float y, float w, float h) -> Image& {
    auto object = SceneObject::NewRect(sprite, parent);
    object->RectTransform()->SetAnchoredPosition({x, y});
    object->RectTransform()->SetSize({w, h});
    auto& image = object->Add<Image>();
    image.SetSprite(Resources::Load<Sprite>(sprite));
    return image;
  };
  add(root->Transform(), "background/night", 0, 0, 1138, 640);
  auto& frame = add(root->Transform(), "ui/frame", 0, 0, 440, 300);
  add(frame.Transform(), "ui/button_main", -90, -100, 170, 48);
  add(frame.Transform(), "ui/button_white", 90, -100, 170, 48);
  add(frame.Transform(), "ui/gauge_back", 0, 0, 256, 16);
  add(frame.Transform(), "ui/gauge_fill", 0, 0, 256, 16).SetFill(0.66f);
  auto& radial = add(frame.Transform(), "icon/jewel", 0, 60, 64, 64);
  radial.SetFillKind(FillKind::Radial);
  radial.SetFill(0.7f);
  App::Step();
  std::filesystem::create_directories("build/dev/shots");
  EXPECT_TRUE(Screen::SavePng("build/dev/shots/demo.png"));
  App::Shutdown();
}

}  // namespace
}  // namespace engine
