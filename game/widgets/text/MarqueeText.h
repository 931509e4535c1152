#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// A message that passes from right to left without end.
class MarqueeText : public ComponentUiBase {
public:
  void Initialization() override;

private:
  void Fill();
  float FitSize();
  void Move();

  std::string _message;
  std::string _delimiter;  // behind each repetition
  engine::Ref<engine::TextGraphic> _targetText;
  engine::Ref<engine::ScrollView> _scrollRect;
  float _scrollSpeed = 60;  // units a second
  float _strideLength = 0;  // of one repetition
  FIELDS_ON(ComponentUiBase, _message, _delimiter, _targetText, _scrollRect, _scrollSpeed)
};
