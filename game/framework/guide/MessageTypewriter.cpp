/*
 * Types a message with a tween that is ticked once a frame. SetUp comes first, as it provides both
 * text and clock; Begin prepares the tween and Play sets it going.
 */
#include "game/framework/guide/MessageTypewriter.h"

#include <cmath>

#include "engine/text/NovelText.h"
#include "game/script/ui/MessageAnimations.h"

void MessageTypewriter::SetUp(engine::Component& owner, const engine::Ref<engine::NovelText>& text) {
  _text = text;
  engine::EveryFrame().Subscribe(owner, [this] { _tween.Ticker().Tick(); });
}

void MessageTypewriter::Begin(const std::string& message, engine::Callback completed) {
  Stop();
  _text->SetText(message);
  _typing = ScriptEngine::TypeOut(_tween, *_text, SecondsPerCharacter)->OnComplete(std::move(completed));
}

void MessageTypewriter::Play() {
  if (_typing) _typing->Play();
}

void MessageTypewriter::Stop() {
  // The member is emptied before the tween stops, so anything that sets off already finds no
  // typing.
  if (auto typing = std::exchange(_typing, nullptr)) typing->Stop();
}

void MessageTypewriter::Complete() {
  // The local copy keeps the tween alive even if its completion callback begins another message.
  if (auto typing = _typing) typing->GotoAndStop(typing->Duration());
}

void MessageTypewriter::ShowWhole(const std::string& message) {
  _text->SetText(message);
  _text->SetVisibleLength(std::numeric_limits<int>::max());
}
