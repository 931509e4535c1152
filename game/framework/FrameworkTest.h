#pragma once
#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/files/Resources.h"
#include "engine/layout/LayoutFile.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/core/LogUtility.h"

// What the parts of a test did, one word each.
inline std::vector<std::string> frameworkTrace;

// The built content on a manual clock.
class FrameworkTest : public testing::Test {
protected:
  using Lines = std::vector<std::string>;

  void SetUp() override {
    engine::App::Start(Options());
    engine::Log::ClearLines();
    LogUtility::IsCorvaneFormat = false;
    frameworkTrace.clear();
  }
  void TearDown() override {
    Lines errors = engine::Log::Lines();
    std::erase_if(errors, [](const std::string& line) { return !line.starts_with("error"); });
    if (!_expectedErrors.empty()) EXPECT_EQ(errors, _expectedErrors);
    for (const std::string& line : _expectedErrors) engine::ExpectError(line);
    LogUtility::IsCorvaneFormat = true;
    engine::App::Shutdown();
  }

  static engine::AppOptions Options() {
    return {.ManualClock = true, .Seed = 1, .ContentPath = engine::Paths::BuiltContent()};
  }
  static void Steps(int count) {
    for (int i = 0; i < count; i++) engine::App::Step();
  }
  static Lines Taken() { return std::exchange(frameworkTrace, {}); }
  // A copy of a layout written here.
  template <class T>
  static engine::Ref<T> Make(const std::string& layout, const engine::Ref<engine::Transform>& parent = {}) {
    std::string path = testing::UnitTest::GetInstance()->current_test_info()->name();
    engine::detail::ParseLayout(path, layout);
    engine::Ref<T> source = engine::Resources::Load<T>(path), copy = engine::Clone(source, parent);
    copy->SceneObject()->SetName(source->SceneObject()->Name());
    return copy;
  }
  // Whether the log holds a line with that text.
  static bool IsLogged(const std::string& text) {
    Lines lines = engine::Log::Lines();
    return std::any_of(lines.begin(), lines.end(), [&](auto& line) { return line.find(text) != line.npos; });
  }

  Lines _expectedErrors;  // where engine::ExpectError is not enough: exactly these, in this order
};
