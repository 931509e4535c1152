#pragma once
#include "game/card/fwd.h"

// One kind of item in a popup that spends it. A layout may leave out all but count, icon and tooltip.
struct MaterialSlot {
  int Id = 0;  // the place of its item in the popup's list
  engine::Ref<engine::SceneObject> Body;
  engine::Ref<engine::TextGraphic> CountText, NameText, NoteText;
  engine::Ref<ImageLoader> Icon;
  engine::Ref<CommonToolTip> ToolTip;
  engine::Ref<NumericStepper> Stepper;
  engine::Ref<engine::SceneObject> GrayMask;
  engine::Ref<engine::Animator> MaterialAnimation;
  ItemRecord Item;  // absent in an empty slot

  void Initialization();
  void SetItem(const ItemRecord& item);
  // As the stepper says.
  int Chosen() const;
  // What would be left of the item's amount.
  void ShowRest();
  // The item with the chosen amount.
  ItemRecord ChosenItem() const;

  FIELDS(Id, Body, CountText, NameText, NoteText, Icon, ToolTip, Stepper, GrayMask, MaterialAnimation)
};
