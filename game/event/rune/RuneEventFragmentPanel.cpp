/*
 * Shows one kind of fragment with its effect and what is left of it, and places it when its button
 * is pressed. SetData must come before UpdateButtonState, which compares the stock with the slots
 * in RuneEventData.
 */
#include "game/event/rune/RuneEventFragmentPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Card.h"
#include "game/core/define/Mouko.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(RuneEventFragmentPanel);

// Other kinds than the element are looked up by their first three characters, so "abcX" would ask
// for "abc". The percent sign is left out for the element and for additional effects.
std::pair<std::string, std::string> FragmentEffectOf(const std::string& effectKind) {
  bool isElement = effectKind == Define::Card::RuneEffectString::Element;
  return {Define::Card::GetParameterString(isElement ? "element" : effectKind.substr(0, 3)),
          isElement || Define::Card::IsAdditionalRuneEffect(effectKind) ? "" : Define::Percent};
}

void RuneEventFragmentPanel::OnInitialization() {
  _moukoCell->Initialization();
  _selectButton->Initialization();
  // The field is read at the click, so a later SetData needs no new subscription.
  _selectButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { RootWindow->GetData<RuneEventData>()->SetSelectedFragment(_defaultFragmentData); });
}

void RuneEventFragmentPanel::SetData(const RuneFragmentRecord& fragment) {
  _defaultFragmentData = fragment;
  _moukoCell->SetMouko(Define::ToMouko(fragment->RuneFragment));
  _moukoCell->SetDisableAmountText(true);
  _nameText->SetText(Define::Card::GetRuneNameString(fragment->EffectKind));
  auto [parameter, unit] = FragmentEffectOf(fragment->EffectKind);
  _effectText->SetText(parameter + unit);
}

void RuneEventFragmentPanel::UpdateButtonState() {
  if (!_defaultFragmentData.Has()) return _selectButton->SetInteractable(false);
  const RuneEventData& data = *RootWindow->GetData<RuneEventData>();
  int owned = _defaultFragmentData->RuneFragment->Amount,
      placed = data.GetCurrentSelectedFragmentAmount(_defaultFragmentData);
  // Owning 50 with 20 placed shows 30 and turns the button off, because a kind may be placed only
  // once.
  _selectButton->SetInteractable(placed == 0 && owned >= data.GetSelectableAmount(_defaultFragmentData));
  _amountText->SetText(Define::Cross + std::to_string(owned - placed));
}
