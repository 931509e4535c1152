/*
 * Runs the game against a local server and collects the sound it renders, so that tests can
 * measure what is heard. SetUp starts the app, Pass and Listen move the game on frame by frame,
 * and Loudest and TonesAmong judge the samples of that stretch. Listening takes game time, so two
 * calls in a row hear different parts.
 */
#pragma once
#include <complex>
#include <numbers>

#include "engine/audio/CueSheetFile.h"
#include "engine/audio/Sound.h"
#include "engine/files/Config.h"
#include "engine/files/TestFolder.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "server/GameServer.h"

// Hears what the game plays. Its sounds come from the game's own files until Connect.
class ListeningTest : public FrameworkTest {
protected:
  // Undoes what SetUp changed, as the flag is static and would reach later tests.
  ~ListeningTest() override { LogUtility::IsCorvaneFormat = true; }

  static constexpr int Rate = 44100;

  void SetUp() override {
    engine::Config::Set("EndPoint", _server.Address());
    engine::AppOptions options = Options();
    options.Sound = engine::SoundMode::Loopback;
    options.DataPath = _data.Path;
    engine::App::Start(options);
    engine::Log::ClearLines();
    LogUtility::IsCorvaneFormat = false;
    Sound().SetUseStreamingAssets(true);
  }
  // From now on they are downloaded.
  static void Connect() {
    Sound().SetUseStreamingAssets(false);
    for (int i = 0; i < 100 && !Common::Delvo().IsReady(); i++) Steps(1);
    ASSERT_TRUE(Common::Delvo().IsReady());
  }

  static SoundManager& Sound() { return Common::Sound(); }
  // Rounded to whole frames of 1/60 s: 0.1 s is 6 frames.
  static void Pass(double seconds) { Steps(static_cast<int>(seconds * 60 + 0.5)); }
  // Pairs (left, right).
  static std::vector<float> Listen(double seconds) {
    // Thrown away: what was rendered before this stretch.
    engine::Sound::Rendered();
    Pass(seconds);
    return engine::Sound::Rendered();
  }
  // The loudest sample of that time.
  static float Loudest(double seconds) {
    float loudest = 0;
    for (float sample : Listen(seconds)) loudest = std::max(loudest, std::abs(sample));
    return loudest;
  }
  // Which of these tones are heard in that time.
  static std::vector<int> TonesAmong(const std::vector<int>& frequencies, double seconds) {
    std::vector<float> samples = Listen(seconds);
    std::vector<int> heard;
    for (int frequency : frequencies) {
      std::complex<double> sum;
      for (size_t i = 0; i < samples.size(); i += 2) {
        // i counts both sides, so the moment is i / 2 and 2π · f · i / 2 becomes π · f · i.
        sum += double{samples[i]} * std::polar(1.0, std::numbers::pi * frequency * static_cast<double>(i) / Rate);
      }
      // A tone of amplitude A on the left comes to about A / 4, so the bound stands for roughly
      // 0.016.
      if (std::abs(sum) / static_cast<double>(samples.size()) > 0.004) heard.push_back(frequency);
    }
    return heard;
  }

  // The samples of a sheet with one channel.
  static std::string Tone(int frequency, double seconds) {
    std::vector<int16_t> samples(static_cast<size_t>(seconds * Rate));
    for (size_t i = 0; i < samples.size(); i++) {
      samples[i] =
          static_cast<int16_t>(8000 * std::sin(2 * std::numbers::pi * frequency * static_cast<double>(i) / Rate));
    }
    // The length is given in bytes, as the samples may contain zero bytes: 1 s is 44100 samples or
    // 88200 bytes.
    return {reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof(int16_t)};
  }
  static void LoadSheet(const std::string& name, const std::string& file) {
    Sound().Loader().LoadCueSheet(name, file);
    Steps(4);
    ASSERT_TRUE(Sound().Loader().IsComplete(name));
  }

private:
  engine::TestFolder _data;
  // Declared after _data, whose path it takes; it is therefore also destroyed before the folder.
  server::GameServer _server{{.DataPath = _data.Path, .ContentPath = engine::Paths::BuiltContent()}};
};
