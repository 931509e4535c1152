#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// How long a text is and how long it may be. The count turns red when it is out of bounds.
class LengthCountText : public ComponentUiBase {
public:
  // The next count draws it.
  void SetData(int maxCount, bool isEmptyValidation);
  bool IsError(int count) const { return count > _maxCount || (count == 0 && _toRedAtZero); }
  void SetCount(int count) { SetCount(count, IsError(count)); }
  void SetCount(int count, bool isError);

private:
  engine::Ref<engine::TextGraphic> _countText;
  engine::Ref<engine::TextGraphic> _countMaxText;  // without it the count's text holds both
  int _maxCount = 0;
  bool _toRedAtZero = false;
  engine::Color _errorColor;
  engine::Color _defaultColor;
  FIELDS_ON(ComponentUiBase, _countText, _countMaxText, _maxCount, _toRedAtZero, _errorColor, _defaultColor)
};
