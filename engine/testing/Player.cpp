#include "engine/testing/Player.h"

#include <algorithm>
#include <filesystem>

#include "engine/app/App.h"
#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/testing/ScreenSearch.h"

namespace engine {

namespace {

constexpr float Frame = 1.0f / 60;
constexpr float LongestWait = 60;  // seconds of game time
constexpr Vec2 LayoutSize{1138, 640};

std::string Joined(const std::vector<std::string>& parts) {
  std::string text;
  for (const std::string& part : parts) text += (text.empty() ? "" : ", ") + part;
  return text.empty() ? "nothing" : text;
}

[[noreturn]] void Fail(const std::string& what) { throw PlayerFault(what + "\n" + Player::DescribeScreen()); }

}  // namespace

void Player::Wait(const std::string& name) {
  std::vector<Ref<SceneObject>> found;
  for (float passed = 0; passed <= LongestWait; passed += Frame) {
    found = detail::ObjectsNamed(name);
    if (std::any_of(found.begin(), found.end(), [](auto& object) { return detail::FreePlace(*object); })) return;
    App::Step(Frame);
  }
  Fail(found.empty() ? name + " has not come" : name + " is covered");
}

void Player::Tap(const std::string& name) {
  bool isThere = false;
  for (auto search : {detail::ObjectsNamed, detail::ObjectsInField, detail::ObjectsShowing}) {
    for (auto& object : search(name)) {
      isThere = true;
      if (std::optional<Vec2> place = detail::FreePlace(*object)) return TapPixels(*place);
    }
  }
  Fail(isThere ? name + " is covered" : "there is no " + name);
}

static Vec2 PixelsOf(Vec2 place) {
  Vec2 scale{Screen::Width() / LayoutSize.x, Screen::Height() / LayoutSize.y};
  return {place.x * scale.x, (LayoutSize.y - place.y) * scale.y};
}

void Player::Tap(Vec2 place) { TapPixels(PixelsOf(place)); }

void Player::Drag(Vec2 from, Vec2 to) {
  constexpr int frames = 30;
  Input::Test::Press(PixelsOf(from));
  for (int i = 1; i <= frames; i++) {
    Pass(Frame);
    Input::Test::Move(PixelsOf(from + (to - from) * (static_cast<float>(i) / frames)));
  }
  Pass(Frame);
  Input::Test::Release();
  Pass(2 * Frame);
}

void Player::TapPixels(Vec2 place) {
  Input::Test::Press(place);
  Pass(2 * Frame);
  Input::Test::Release();
  Pass(2 * Frame);
}

void Player::Type(const std::string& text) {
  Input::Test::Type(text);
  Pass(2 * Frame);
}

void Player::PressKey(const std::string& name) {
  std::optional<Key> key = name == "back" ? Key::Escape : ParseEnum<Key>(name);
  if (!key) throw PlayerFault("there is no key " + name);
  Input::Test::Key(*key);
  Pass(2 * Frame);
}

void Player::See(const std::string& text) const {
  for (auto& visible : detail::VisibleTexts()) {
    if (visible.Text.find(text) != std::string::npos) return;
  }
  Fail("no text holds " + text);
}

void Player::Pass(float seconds) {
  for (int frames = static_cast<int>(std::lround(seconds / Frame)); frames > 0; frames--) App::Step(Frame);
}

void Player::Shot(const std::string& name) const {
  std::filesystem::path file = std::filesystem::path(_pictureFolder) / name;
  if (!Screen::SavePng(file)) throw PlayerFault("the picture " + file.string() + " can't be written");
}

std::string Player::DescribeScreen() {
  std::vector<std::string> windows, texts;
  for (auto& window : detail::OpenWindows()) {
    windows.push_back(window->Name() + (detail::FreePlace(*window) ? "" : " (covered)"));
  }
  for (auto& visible : detail::VisibleTexts()) texts.push_back("\"" + visible.Text + "\"");
  return "windows: " + Joined(windows) + "\ntexts: " + Joined(texts);
}

}  // namespace engine
