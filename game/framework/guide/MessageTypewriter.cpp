#include "game/framework/guide/MessageTypewriter.h"

#include <cmath>

#include "engine/math/Numbers.h"
#include "engine/text/NovelText.h"
#include "engine/text/Utf16.h"

void MessageTypewriter::SetUp(engine::Component& owner, const engine::Ref<engine::NovelText>& text) {
  _owner = owner;
  _text = text;
  engine::EveryFrame().Subscribe(owner, [this] { _tween.Ticker().Tick(); });
}

void MessageTypewriter::Begin(const std::string& message, engine::Callback completed) {
  Stop();
  _text->SetText(message);
  _text->SetVisibleLength(0);
  float length = static_cast<float>(engine::Utf16Length(message));
  auto show = [=, this](float progress) {
    constexpr float rounding = 0.001f;  // of a character: it must not bring the next one early
    _text->SetVisibleLength(engine::ToInt(std::ceil(length * progress - rounding)));
  };
  _typing = _tween.Tick(length * SecondsPerCharacter, {*_owner, show})->OnComplete(std::move(completed));
}

void MessageTypewriter::Play() {
  if (_typing) _typing->Play();
}

void MessageTypewriter::Stop() {
  if (auto typing = std::exchange(_typing, nullptr)) typing->Stop();
}

void MessageTypewriter::Complete() {
  if (auto typing = _typing) typing->GotoAndStop(typing->Duration());
}

void MessageTypewriter::ShowWhole(const std::string& message) {
  _text->SetText(message);
  _text->SetVisibleLength(std::numeric_limits<int>::max());
}
