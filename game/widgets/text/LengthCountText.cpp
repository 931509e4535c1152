/*
 * SetData only stores the limits; SetCount then writes the count in its colour, with the limit
 * behind it or in a label of its own.
 */
#include "game/widgets/text/LengthCountText.h"

#include "engine/text/TextGraphic.h"

void LengthCountText::SetData(int maxCount, bool isEmptyValidation) {
  _maxCount = maxCount;
  _toRedAtZero = isEmptyValidation;
}

void LengthCountText::SetCount(int count, bool isError) {
  std::string color = engine::ColorHex(isError ? _errorColor : _defaultColor);
  // The tag closes before the limit, which so keeps the label's own colour.
  std::string text = "<color=#" + color + ">" + std::to_string(count) + "</color>";
  std::string limit = std::to_string(_maxCount);
  _countText->SetText(_countMaxText ? text : text + "/" + limit);
  if (_countMaxText) _countMaxText->SetText(limit);
}

REGISTER(LengthCountText);
