#pragma once

#include "engine/audio/HeardSounds.h"
#include "engine/files/Paths.h"
#include "engine/ui/UiTest.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/core/LogUtility.h"
#include "game/framework/Common.h"

// Widgets on a canvas where a unit is a pixel, with the layouts of the game.
class WidgetTest : public engine::UiTest {
protected:
  ~WidgetTest() override { LogUtility::IsCorvaneFormat = true; }

  void SetUp() override { Start({}); }
  void TearDown() override {
    std::vector<std::string> lines = engine::Log::Lines();
    std::erase_if(lines, [](auto& line) { return line.starts_with("info"); });
    EXPECT_EQ(lines, _expectedLines);
    engine::App::Shutdown();
  }

  void Start(engine::AppOptions options) {
    options.ManualClock = true;
    options.Seed = 1;
    options.ContentPath = engine::Paths::BuiltContent();
    engine::App::Start(options);
    LogUtility::IsCorvaneFormat = false;
    engine::Log::SetFilter(engine::LogLevel::Info);
    engine::Log::ClearLines();
    KeepSoundsLoaded();
  }

  // The sounds that have begun to play since the last call.
  static std::vector<std::string> Heard() {
    std::vector<std::string> cues;
    for (auto& sound : std::exchange(engine::detail::HeardSounds(), {})) cues.push_back(sound.Cue);
    return cues;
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
  // The game loads an effect when it is asked for and drops it afterwards. These sound in the frame of the touch.
  static void KeepSoundsLoaded() {
    static const std::string effects[] = {"mouse_hover", "button_click", "button_cancel_click", "button_number_click",
                                          "common_flash"};
    Common::Sound().SetUseStreamingAssets(true);
    auto load = [] {
      for (const std::string& name : effects) Common::Sound().Loader().LoadCueSheet("Sound/Android/" + name);
    };
    engine::EveryFrame().Subscribe(engine::App::Owner(), load);
    Steps(8);
  }
};
