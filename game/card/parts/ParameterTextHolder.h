#pragma once
#include <array>

#include "game/card/fwd.h"
#include "game/core/define/Card.h"

// The six parameters of a card or a unit as texts inside a panel. A layout may leave out any of them.
class ParameterTextHolder {
public:
  using Parameter = Define::Card::Parameter;

  engine::Ref<engine::TextGraphic> Hp, Atk, Def, Agi, Acc, Res;

  // Of its counters.
  ParameterTextHolder& Initialization();
  // The base values, which go without the rune.
  ParameterTextHolder& SetParameter(const CardRecord& card);
  ParameterTextHolder& SetValue(const Parameter& parameter);
  // What the rune adds, as "+12"; nothing where it adds nothing.
  ParameterTextHolder& SetAdditionalParameter(const CardRecord& card);
  ParameterTextHolder& SetAdditionalValue(const Parameter& parameter);
  // Counts the base values in that many seconds, if it has all six counters.
  ParameterTextHolder& SetValueWithCounter(const CardRecord& beforeCard, const CardRecord& afterCard, float time);
  // Six times "0".
  void SetEmpty();
  // Six times "-".
  ParameterTextHolder& SetNull();
  ParameterTextHolder& SetColor(engine::Color color);
  void SetVisible(bool isVisible);

private:
  std::array<engine::Ref<engine::TextGraphic>, 6> Texts() const { return {Hp, Atk, Def, Agi, Acc, Res}; }
  std::array<engine::Ref<PointCounter>, 6> Counters() const;
  bool HasAllCounters() const;
  void Write(const engine::Ref<engine::TextGraphic>& label, const std::string& text);

  bool _isAdditionalParam = false;  // texts take the colour below
  engine::Color _additionalParamColor;
  engine::Ref<PointCounter> _mhpCounter, _atkCounter, _defCounter, _agiCounter, _accCounter,
      _resCounter;  // else beside the text
  FIELDS(Hp, Atk, Def, Agi, Acc, Res, _isAdditionalParam, _additionalParamColor, _mhpCounter, _atkCounter, _defCounter,
         _agiCounter, _accCounter, _resCounter)
};
