#pragma once
#include "game/widgets/ChoiceBox.h"

struct ComboBoxItem {
  std::string ItemText;
  engine::Ref<engine::Sprite> ItemSprite;
  bool Enable = true;
  FIELDS(ItemText, ItemSprite, Enable)
};

// Shows the chosen option on a button that opens the list. It tells a new choice, not the same one again.
class CorvaneComboBox : public ChoiceBox<CorvaneComboBox, ComboBoxItem> {
public:
  using ComboBoxItem = ::ComboBoxItem;

  using ChoiceBox::Show;
  void Initialization() override;
  void Show() override;

  void SetOriginValue(int value) override;
  // Tells nothing.
  void UpdateOriginValue(int value);
  void UpdateOptionList(std::vector<ComboBoxItem> items);
  engine::Ref<engine::RectTransform> ComboBoxButtonRect() const;

private:
  void ShowChoice();
  void CloseList();

  engine::Ref<ComboBoxButton> _comboBoxButton;
  engine::Ref<CorvaneComboBoxList> _comboBoxList;
  FIELDS_ON(ChoiceBox, _comboBoxButton, _comboBoxList)
};
