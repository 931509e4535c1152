#pragma once
#include "game/script/tween/Tween.h"

// Types messages into a text, on a clock of its own that goes with the frames.
class MessageTypewriter {
public:
  static constexpr float SecondsPerCharacter = 0.035f;

  void SetUp(engine::Component& owner, const engine::Ref<engine::NovelText>& text);
  // The factory of animations on that clock.
  ScriptEngine::Tween& Tween() { return _tween; }

  // Clears the text and ends the message before. Play begins to type.
  void Begin(const std::string& message, engine::Callback completed = {});
  void Play();
  void Stop();
  // The rest at once.
  void Complete();
  void ShowWhole(const std::string& message);
  // Also before Play. No longer once the message is complete or stopped.
  bool IsTyping() const { return _typing && !_typing->IsCompleted(); }

private:
  engine::Ref<engine::NovelText> _text;
  ScriptEngine::Tween _tween;
  ScriptEngine::TweenPtr _typing;
};
