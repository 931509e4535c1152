#pragma once
#include "game/widgets/choice/ChoiceBox.h"

struct DropdownItem {
  std::string ItemText;
  engine::Ref<engine::Sprite> ItemSprite;
  FIELDS(ItemText, ItemSprite)
};

// The list opens in place of the button. Every choice is told, the same one again too.
class CorvaneDropdown : public ChoiceBox<CorvaneDropdown, DropdownItem> {
public:
  using DropdownItem = ::DropdownItem;

  void SetOriginValue(int value) override;
  // Tells nothing.
  void UpdateOriginValue(int value);

protected:
  ChoiceButton& Button() const override;
  ChoiceList& List() const override;
  void OpenList() override;
  void CloseList() override;

private:
  engine::Ref<DropdownButton> _dropdownButton;
  engine::Ref<CorvaneDropdownList> _dropdownList;
  FIELDS_ON(ChoiceBox, _dropdownButton, _dropdownList)
};
