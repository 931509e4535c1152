/*
 * Ties the widgets of one slot to an item record and the number chosen on its stepper. Item keeps
 * the full amount throughout; the rest and the chosen part are worked out from it.
 */
#include "game/card/growth/MaterialSlot.h"

#include "engine/animation/Animator.h"
#include "engine/text/TextGraphic.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Common.h"
#include "game/widgets/choice/NumericStepper.h"
#include "game/widgets/picture/ImageLoader.h"

void MaterialSlot::Initialization() {
  ComponentUiBase::InitializationUis({Icon, ToolTip, Stepper});
  Icon->SetAnimation(false);
  OptionalParts::SetActive(MaterialAnimation, false);
  SetItem({});
}

// An absent item empties the slot: icon and tooltip are switched off.
void MaterialSlot::SetItem(const ItemRecord& item) {
  Item = item;
  OptionalParts::SetText(NameText, item->Name);
  ToolTip->SetData(item->Name, item->Description);
  ToolTip->SetEnabled(item.Has());
  Icon->Load(item->IconAssetName);
  Icon->SetVisible(item.Has());
}

int MaterialSlot::Chosen() const { return Stepper->CurrentNumber.Value(); }

void MaterialSlot::ShowRest() { CountText->SetText(MetricPrefixUtility::Convert(Item->Amount - Chosen())); }

ItemRecord MaterialSlot::ChosenItem() const {
  // A new record, because writing the chosen amount into Item would falsify the rest that ShowRest
  // computes.
  ItemRecord chosen = ItemRecord::New(*Item);
  chosen.Edit().Amount = Chosen();
  return chosen;
}
