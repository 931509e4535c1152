#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// Two bars on each other. A loss shows at once on the front one and the one behind follows; a gain the other way round.
class BattleDeltaGauge : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  bool Valid() const { return _mainGauge && _deltaGauge; }
  // The last value of SetNext.
  int Current() const { return _current; }
  const engine::Ref<SimpleGauge>& MainGauge() const { return _mainGauge; }
  const engine::Ref<SimpleGauge>& DeltaGauge() const { return _deltaGauge; }

  // Both bars run up to it.
  BattleDeltaGauge& SetInitialValue(int total, int current);
  BattleDeltaGauge& SetTotal(int value);
  BattleDeltaGauge& SetNext(int value);

private:
  engine::Ref<SimpleGauge> _mainGauge;
  engine::Ref<SimpleGauge> _deltaGauge;
  float _delay = 0;  // seconds until the second bar follows
  engine::Subscription _disposable;
  int _current = 0;
  int _shown = 0;  // the same, or the initial value
  FIELDS_ON(ComponentUiBase, _mainGauge, _deltaGauge, _delay)
};
