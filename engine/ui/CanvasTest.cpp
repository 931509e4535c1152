#include <gtest/gtest.h>

#include <filesystem>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/render/Camera.h"
#include "engine/render/Png.h"
#include "engine/render/Screen.h"
#include "engine/text/RichText.h"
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
  auto label = [&](const char* text, float x, float y, int size, Color color) {
    auto object = SceneObject::NewRect(text, frame.Transform());
    object->RectTransform()->SetAnchoredPosition({x, y});
    object->RectTransform()->SetSize({400, 60});
    auto& l = object->Add<RichText>();
    l.SetText(text);
    l.SetFontSize(size);
    l.SetColor(color);
    l.SetAlign(TextAlign::MiddleCenter);
    return Ref<RichText>(l);
  };
  label("確認", 0, 128, 22, {1, 1, 1, 1});
  label("はい", -90, -100, 19, {1, 1, 1, 1})->SetOutlineWidth(1.5f);
  label("いいえ", 90, -100, 19, {0.2f, 0.15f, 0.4f, 1});
  label("スタミナを 10 使って出発します。\nよろしいですか？", 0, -40, 18, {0.17f, 0.15f, 0.3f, 1});
  App::Step();
  std::filesystem::create_directories("build/dev/shots");
  EXPECT_TRUE(Screen::SavePng("build/dev/shots/demo.png"));
  App::Shutdown();
}

}  // namespace
}  // namespace engine
