/*
 * Shows a unit's parameter totals and how far each has moved from a stored baseline.
 * SetDefaultParameter stores that baseline, and UpdateParameter then recomputes the totals for
 * each unit it is given, either by a direct call or through the deck's edit stream. Both use
 * CardParameterUtility, so the two sides of a difference are counted in the same way.
 */
#include "game/card/deck/unit/UnitEditParameterPanel.h"

#include "engine/text/Label.h"
#include "game/card/CardParameterUtility.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/framework/window/WindowBase.h"

REGISTER(UnitEditParameterPanel);

void UnitEditParameterPanel::OnInitialization() {
  if (!_isEnableEditUpdate) return;
  engine::As<IDeckWindow>(RootWindow)
      ->DeckData()
      ->EditData.OpenUnitAsObservable()
      .Subscribe(*this, [this](const UnitRecord& unit) { UpdateParameter(unit); });
}

// The baseline has to be stored before the update, which compares against it. For the same unit
// both sides are then equal, so the differences start out blank.
void UnitEditParameterPanel::SetDefaultParameter(const UnitRecord& unit) {
  _defaultParameter = CardParameterUtility::GetUnitParameter(unit);
  UpdateParameter(unit);
}

void UnitEditParameterPanel::UpdateParameter(const UnitRecord& unit) {
  Define::Card::Parameter totals = CardParameterUtility::GetUnitParameter(unit);
  // Without a main card the current totals are nulled, yet the differences below are still counted
  // from the computed totals.
  DeckQuery::IsCard(DeckQuery::MainCard(unit)) ? _currentParameter.SetValue(totals) : _currentParameter.SetNull();
  _subCardParameter.SetValue(CardParameterUtility::GetUnitSubCardParameter(unit));
  UpdateDiffParameter(totals);
}

void UnitEditParameterPanel::UpdateDiffParameter(const Define::Card::Parameter& after) {
  SetDiffText(_diffParameter.Hp, _defaultParameter.Mhp, after.Mhp);
  SetDiffText(_diffParameter.Atk, _defaultParameter.Atk, after.Atk);
  SetDiffText(_diffParameter.Def, _defaultParameter.Def, after.Def);
  SetDiffText(_diffParameter.Agi, _defaultParameter.Agi, after.Agi);
  SetDiffText(_diffParameter.Acc, _defaultParameter.Acc, after.Acc);
  SetDiffText(_diffParameter.Res, _defaultParameter.Res, after.Res);
}

// From 1200 to 1350 gives "+150", and from 1200 to 1100 gives "-100", where to_string brings the
// minus itself. Equal values give an empty text, so the negative colour they receive is not seen.
void UnitEditParameterPanel::SetDiffText(const engine::Ref<engine::TextGraphic>& text, int before, int after) {
  if (!text) return;
  int difference = after - before;
  text->SetText(difference == 0 ? "" : (difference > 0 ? "+" : "") + std::to_string(difference));
  text->SetColor(difference > 0 ? _positiveColor : _negativeColor);
}
