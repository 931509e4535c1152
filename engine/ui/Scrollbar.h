#pragma once
#include "engine/ui/HandleControl.h"

namespace engine {

// Shows and moves a place in a longer content. A scroll view that names it keeps it up to date, and
// switches it off while all its content is in view.
class Scrollbar : public HandleControl {
public:
  Scrollbar() : HandleControl(false) {}

  // 1 = top, or right.
  float Value() const { return _value; }
  // Tells OnValue of a change, also from code.
  void SetValue(float value);
  // The part of the content that is in view.
  float Size() const { return _size; }
  void SetSize(float size);
  Stream<float> OnValue() const { return _onValue; }

  FIELDS_ON(HandleControl, AS(Value, _value), AS(Size, _size))

protected:
  float Share() const override { return _value; }
  void MoveTo(float share) override { SetValue(share); }
  float ReleasedValue() const override { return _value; }
  float HandleSize() const override { return _size; }

private:
  Subject<float> _onValue;
  float _value = 1;
  float _size = 1;
};

}  // namespace engine
