/*
 * Fills the drop-down with the subclass's labels, sets the stored choice and signals each later
 * change.
 */
#include "game/card/filter/SortFilterBase.h"

#include "engine/render/Texture.h"
#include "game/widgets/choice/CorvaneComboBox.h"

void SortFilterBase::OnInitialization() {
  std::vector<ComboBoxItem> options;
  for (const std::string& label : OptionLabels()) options.push_back({label, _optionSprite});
  _dropDown->SetOptionList(std::move(options)).Initialization();
  // Set before the subscription, so that restoring the choice is not taken for a change by the
  // player.
  _dropDown->SetValue(SortValue());
  _dropDown->OnValueChangedAsObservable().Subscribe(*this, [this] { _filterChanged.Next(); });
}

void SortFilterBase::OnShow() { _dropDown->Show(); }

int SortFilterBase::TakeChoice() {
  SetSortValue(_dropDown->Value());
  return _dropDown->Value();
}
