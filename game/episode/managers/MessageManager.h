#pragma once
#include "game/episode/managers/EpisodeManager.h"

namespace Corvane::EpisodeEngine {

// Types a line and waits for its end: a tap, or in auto mode the time to read and to hear it.
class MessageManager : public EpisodeManager {
public:
  // Seconds.
  static constexpr float IntervalConst = 0.035f;  // for a character
  static constexpr float AfterVoiceWaitTime = 1;
  static constexpr float AfterTypewriteWaiteTime = 0.08f;  // for a character
  static constexpr float MinWaitTime = 2.5f, MaxWaitTime = 5;

  // 0 while the player has the typewriter off.
  static float Interval();
  // Nothing of it shows before PlayMessage.
  void SetMessage(const std::string& speakerName, engine::Color color, const std::string& text);
  void PlayMessage();
  void CompleteMessage();
  void StopMessage();
  void SeekMessage(float position);
  float MessageDuration() const { return _messageTween ? _messageTween->Duration() : 0; }
  engine::Routine WaitForTypewriting() { return Engine().WaitFor(_messageTween); }

  engine::Routine WaitForMessageEnd(int textLength, std::function<bool()> voiceFinished = {});
  // In auto mode these seconds do as well.
  engine::Routine WaitForClick(float waitTime);

  bool IsAuto() const { return _isAuto; }
  // Also ends a line that waits.
  void StartAutoMode();
  void StopAutoMode() { ChangeAutoMode(false); }
  void ChangeAutoMode(bool isAuto);

  static void PlayLogVoice(const std::string& cueSheetName, const std::string& cueName);
  static void StopLogVoice();

protected:
  void OnClear() override;

private:
  // A tap, or while auto mode stays on, that it is due.
  engine::Routine WaitForTap(std::function<bool()> isDue);

  ScriptEngine::TweenPtr _messageTween;
  bool _isWaitMessageEnd = false;
  bool _isAuto = false;
  FIELDS_ON(EpisodeManager)
};

}  // namespace Corvane::EpisodeEngine
