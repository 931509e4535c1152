/*
 * Repeats the message with its delimiter until the text is at least as wide as the screen, then
 * shifts it left on each update. Fill has to run first, because Move wraps by the stride that it
 * measures.
 */
#include "game/widgets/text/MarqueeText.h"

#include "engine/app/Time.h"
#include "engine/text/TextGraphic.h"
#include "game/core/ScreenUtility.h"

void MarqueeText::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  Fill();
  if (_strideLength > 0) engine::UpdateOf(*this).Subscribe(*this, [this] { Move(); });
}

void MarqueeText::Fill() {
  std::string unit = _message + _delimiter;
  _targetText->SetText(unit);
  _strideLength = FitSize();
  // With a width of 0 the loop below would append an empty unit without end.
  if (_strideLength <= 0) return;  // nothing to say
  for (float width = _strideLength; width < ScreenUtility::Width(); width = FitSize()) {
    _targetText->SetText(_targetText->Text() + unit);
  }
}

float MarqueeText::FitSize() {
  float width = _targetText->PreferredWidth();
  _targetText->RectTransform()->SetSize({width, _targetText->PreferredHeight()});
  return width;
}

void MarqueeText::Move() {
  engine::RectTransform& place = *_targetText->RectTransform();
  float x = place.AnchoredPosition().x - _scrollSpeed * engine::Time::Delta();
  // The jump is one whole repetition, so the same letters stand in the same places: with a stride
  // of 80, -81 becomes -1.
  if (x < -_strideLength) x += _strideLength;
  place.SetAnchoredPosition({x, place.AnchoredPosition().y});
}

REGISTER(MarqueeText);
