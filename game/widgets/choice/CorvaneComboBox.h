#pragma once
#include "game/widgets/choice/ChoiceBox.h"

struct ComboBoxItem {
  std::string ItemText;
  engine::Ref<engine::Sprite> ItemSprite;
  bool Enable = true;
  FIELDS(ItemText, ItemSprite, Enable)
};

// The list opens below the button. A new choice is told, the same one again is not.
class CorvaneComboBox : public ChoiceBox<CorvaneComboBox, ComboBoxItem> {
public:
  using ComboBoxItem = ::ComboBoxItem;

  void SetOriginValue(int value) override;
  // Tells nothing.
  void UpdateOriginValue(int value);
  engine::Ref<engine::RectTransform> ComboBoxButtonRect() const;

protected:
  ChoiceButton& Button() const override;
  ChoiceList& List() const override;
  void OpenList() override;
  void CloseList() override;
  void Cancel() override;

private:
  engine::Ref<ComboBoxButton> _comboBoxButton;
  engine::Ref<CorvaneComboBoxList> _comboBoxList;
  FIELDS_ON(ChoiceBox, _comboBoxButton, _comboBoxList)
};
