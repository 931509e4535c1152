#pragma once
#include <filesystem>

#include "engine/ui/UiTest.h"
#include "game/core/LogUtility.h"

// Widgets on a canvas where a unit is a pixel, with the layouts of the game.
class WidgetTest : public engine::UiTest {
protected:
  void SetUp() override { Start({}); }
  void TearDown() override {
    Heard();
    EXPECT_EQ(_otherLines, _expectedLines);
    engine::App::Shutdown();
  }

  void Start(engine::AppOptions options) {
    options.ManualClock = true;
    options.Seed = 1;
    options.ContentPath = std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "content";
    engine::App::Start(options);
    LogUtility::IsCorvaneFormat = false;
    engine::Log::SetFilter(engine::LogLevel::Info);
    engine::Log::ClearLines();
  }

  // The sound effects since the last call, as the log tells them.
  std::vector<std::string> Heard() {
    static const std::string mark = "sound effect ";
    std::vector<std::string> sounds;
    for (auto& line : engine::Log::Lines()) {
      if (size_t at = line.find(mark); at != line.npos) {
        sounds.push_back(line.substr(at + mark.size()));
      } else if (!line.starts_with("info") && line.find("stand-in") == line.npos) {
        _otherLines.push_back(line);
      }
    }
    engine::Log::ClearLines();
    return sounds;
  }

  // The part called "part", live although nobody initialised it in its first frame.
  template <class T>
  engine::Ref<T> ShowPart(const std::string& elements) {
    Show(elements);
    engine::Ref<T> part = Get<T>("part");
    part->SceneObject()->SetActive(true);
    part->Initialization();
    return part;
  }

  // Frames of 1/60 s.
  static void Pass(float seconds) { Steps(static_cast<int>(std::lround(seconds * 60))); }

private:
  std::vector<std::string> _otherLines;
};
