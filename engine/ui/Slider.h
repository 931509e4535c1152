#pragma once
#include "engine/ui/HandleControl.h"

namespace engine {

class Slider : public HandleControl {
public:
  Slider() : HandleControl(true) {}

  float Value() const { return _value; }
  // Inside the range; tells OnValue of a change, also from code.
  void SetValue(float value);
  Stream<float> OnValue() const { return _onValue; }

  FIELDS_ON(HandleControl, AS(Min, _min), AS(Max, _max), AS(IsWhole, _isWhole), AS(Value, _value), AS(Fill, _fill))

protected:
  float Share() const override;
  void MoveTo(float share) override { SetValue(_min + share * (_max - _min)); }
  float ReleasedValue() const override { return _value; }
  void PlaceHandle() override;

private:
  Subject<float> _onValue;
  Ref<engine::RectTransform> _fill;  // reaches from the start of its parent to the handle
  float _min = 0;
  float _max = 1;
  float _value = 0;
  bool _isWhole = false;  // whole numbers only
};

}  // namespace engine
