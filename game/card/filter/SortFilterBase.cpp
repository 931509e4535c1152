#include "game/card/filter/SortFilterBase.h"

#include "engine/render/Texture.h"
#include "game/widgets/choice/CorvaneComboBox.h"

void SortFilterBase::OnInitialization() {
  std::vector<ComboBoxItem> options;
  for (const std::string& label : OptionLabels()) options.push_back({label, _optionSprite});
  _dropDown->SetOptionList(std::move(options)).Initialization();
  _dropDown->SetValue(SortValue());
  if (SortValue() != Choice()) SetSortValue(Choice());  // there is no such order
  _dropDown->OnValueChangedAsObservable().Subscribe(*this, [this] {
    SetSortValue(_dropDown->Value());
    _filterChanged.Next();
  });
}

void SortFilterBase::OnShow() { _dropDown->Show(); }

int SortFilterBase::Choice() const { return _dropDown->Value(); }
