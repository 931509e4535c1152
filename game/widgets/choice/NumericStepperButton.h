#pragma once
#include "game/widgets/button/SimpleButton.h"

// While it is held it asks for one step after another, faster the longer it goes on.
class NumericStepperButton : public SimpleButton {
public:
  void Initialization() override;
  void OnDeactivate() override;
  void OnPointerDown(const engine::PointerEvent* eventData) override;
  void OnPointerUp(const engine::PointerEvent* eventData) override;
  void OnPointerExit(const engine::PointerEvent* eventData) override;

  engine::Stream<> PressObservable() const { return PressSubject; }
  // Seconds to the next step.
  float PressInterval() const;
  void SetIsPress(bool isPress) { _isPress = isPress; }

private:
  static constexpr float PressInterval1 = 0.2f;
  static constexpr float PressInterval2 = 0.1f;
  static constexpr float PressInterval3 = 0.05f;
  static constexpr int SpeedUpCount1 = 5;
  static constexpr int SpeedUpCount2 = 15;
  void Repeat();

  bool _isPress = false;
  double _lastPressTime = 0;  // or that of the last step
  engine::Subject<> PressSubject;
  int _count = 0;  // of steps since the press
  FIELDS_ON(SimpleButton)
};
