#pragma once
#include "game/widgets/ChoiceBox.h"

struct DropdownItem {
  std::string ItemText;
  engine::Ref<engine::Sprite> ItemSprite;
  FIELDS(ItemText, ItemSprite)
};

// The lighter twin of the combo box. It tells every choice, the same one again too.
class CorvaneDropdown : public ChoiceBox<CorvaneDropdown, DropdownItem> {
public:
  using DropdownItem = ::DropdownItem;

  using ChoiceBox::Show;
  void Initialization() override;
  void Show() override;

  void SetOriginValue(int value) override;
  // Tells nothing.
  void UpdateOriginValue(int value);
  void UpdateOptionList(std::vector<DropdownItem> items);

private:
  void ShowChoice();
  void CloseList();

  engine::Ref<DropdownButton> _dropdownButton;
  engine::Ref<CorvaneDropdownList> _dropdownList;
  FIELDS_ON(ChoiceBox, _dropdownButton, _dropdownList)
};
