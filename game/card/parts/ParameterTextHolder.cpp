/*
 * Writes six parameters into six labels, or lets counters run them up. Card records and bare
 * values are both turned into arrays of one fixed order, which the labels and counters share by
 * index. The setters for additions write only what exceeds the base, with a plus sign. A total of
 * zero, or no card for the additions, ends in SetEmpty.
 */
#include "game/card/parts/ParameterTextHolder.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "game/widgets/gauge/PointCounter.h"

namespace {

using SixValues = std::array<int, 6>;

// The order here must match that of the labels and counters, since they are paired by position
// alone.
SixValues ValuesOf(const Define::Card::Parameter& p) { return {p.Mhp, p.Atk, p.Def, p.Agi, p.Acc, p.Res}; }

Define::Card::Parameter BaseParameterOf(const CardRecord& card) {
  return {card->BaseMhp, card->BaseAtk, card->BaseDef, card->BaseAgi, card->BaseAcc, card->BaseRes};
}

}  // namespace

std::array<engine::Ref<PointCounter>, 6> ParameterTextHolder::Counters() const {
  std::array counters{_mhpCounter, _atkCounter, _defCounter, _agiCounter, _accCounter, _resCounter};
  auto texts = Texts();
  for (size_t i = 0; i < counters.size(); i++) {
    // A counter the layout does not name is looked up beside its label; it stays null if neither
    // exists.
    if (!counters[i] && texts[i]) counters[i] = texts[i]->SceneObject()->Get<PointCounter>();
  }
  return counters;
}

// Counters are used for all six values or for none, so a row never counts in part.
bool ParameterTextHolder::HasAllCounters() const {
  return std::ranges::all_of(Counters(), [](const engine::Ref<PointCounter>& counter) { return counter != nullptr; });
}

// A label may be missing. The colour is set only in the additional state, otherwise the label
// keeps the one it has.
void ParameterTextHolder::Write(const engine::Ref<engine::TextGraphic>& label, const std::string& text) {
  if (!label) return;
  label->SetText(text);
  if (_isAdditionalParam) label->SetColor(_additionalParamColor);
}

ParameterTextHolder& ParameterTextHolder::Initialization() {
  for (auto& counter : Counters()) {
    if (counter) counter->Initialization();
  }
  return *this;
}

ParameterTextHolder& ParameterTextHolder::SetParameter(const CardRecord& card) {
  return SetValue(BaseParameterOf(card));
}

ParameterTextHolder& ParameterTextHolder::SetValue(const Parameter& parameter) {
  if (parameter.Total() == 0) {
    SetEmpty();
    return *this;
  }
  SixValues values = ValuesOf(parameter);
  if (HasAllCounters()) {
    for (size_t i = 0; auto& counter : Counters()) {
      // Ends a count in progress, which would otherwise go on over the new value.
      counter->Skip();
      counter->CountingValue.Set(values[i++]);
    }
  }
  for (size_t i = 0; auto& label : Texts()) Write(label, std::to_string(values[i++]));
  return *this;
}

ParameterTextHolder& ParameterTextHolder::SetAdditionalParameter(const CardRecord& card) {
  if (!card.Has()) {
    SetEmpty();
    return *this;
  }
  // Stays set until SetEmpty, so texts written later take the additional colour too.
  _isAdditionalParam = true;
  SixValues base = ValuesOf(BaseParameterOf(card));
  SixValues current{card->Mhp, card->Atk, card->Def, card->Agi, card->Acc, card->Res};
  for (size_t i = 0; auto& label : Texts()) {
    // A base of 500 and a current 530 give "+30"; an equal or lower value gives an empty text.
    Write(label, current[i] > base[i] ? "+" + std::to_string(current[i] - base[i]) : "");
    i++;
  }
  return *this;
}

ParameterTextHolder& ParameterTextHolder::SetAdditionalValue(const Parameter& parameter) {
  if (parameter.Total() == 0) {
    SetEmpty();
    return *this;
  }
  auto texts = Texts();
  // A single zero is left blank here, while six zeros have already been written as "0" above.
  for (size_t i = 0; int value : ValuesOf(parameter)) Write(texts[i++], value != 0 ? "+" + std::to_string(value) : "");
  return *this;
}

ParameterTextHolder& ParameterTextHolder::SetValueWithCounter(const CardRecord& beforeCard, const CardRecord& afterCard,
                                                              float time) {
  // Shows the old values first, so that the counters set out from what is on screen.
  SetParameter(beforeCard);
  if (!HasAllCounters()) return *this;
  SixValues before = ValuesOf(BaseParameterOf(beforeCard)), after = ValuesOf(BaseParameterOf(afterCard));
  for (size_t i = 0; auto& counter : Counters()) {
    counter->StartCount(before[i], after[i], time);
    i++;
  }
  return *this;
}

void ParameterTextHolder::SetEmpty() {
  // Cleared before the loop, or Write would give the zeros the additional colour.
  _isAdditionalParam = false;
  for (auto& label : Texts()) Write(label, "0");
}

// Leaves the additional state as it is, unlike SetEmpty.
ParameterTextHolder& ParameterTextHolder::SetNull() {
  for (auto& label : Texts()) Write(label, "-");
  return *this;
}

ParameterTextHolder& ParameterTextHolder::SetColor(engine::Color color) {
  for (auto& label : Texts()) {
    if (label) label->SetColor(color);
  }
  return *this;
}

void ParameterTextHolder::SetVisible(bool isVisible) {
  // Switches the label objects and leaves their texts, which are there again when shown.
  for (auto& label : Texts()) OptionalParts::SetActive(label, isVisible);
}
