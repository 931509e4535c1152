#pragma once
#include "engine/testing/ExpectedErrors.h"
#include "game/episode/EpisodeEngine.h"
#include "game/episode/managers/MessageManager.h"
#include "game/episode/managers/UiManager.h"
#include "game/episode/ui/UiMessageWindow.h"
#include "game/puppet/assets/PuppetTest.h"

// In the scene of episodes, with an engine of its own for scripts that a test writes.
class EpisodeTest : public PuppetTest {
protected:
  void SetUp() override;
  // Loads it with what it needs, on a new engine, and plays.
  void Play(const std::string& script);
  void Load(const std::string& script);
  void Tap();
  // The line in the message window; none when that is closed.
  std::string Line() const;
  // Taps through, and gives the lines that were shown.
  std::vector<std::string> Read();

  engine::Ref<Corvane::EpisodeEngine::EpisodeEngine> _episode;
  int _ends = 0;
};
