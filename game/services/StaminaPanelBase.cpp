/*
 * Keeps a header panel in step with one stamina and leads its plus button to the item window. The
 * subclass names the kind, which selects both the values and the window's content.
 */
#include "game/services/StaminaPanelBase.h"

#include "engine/text/TextGraphic.h"
#include "game/data/UserStaminaData.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/item/ItemWindow.h"
#include "game/widgets/button/SimpleButton.h"

void StaminaPanelBase::OnInitialization() {
  _staminaToolTip->Initialization();
  _plusButton->Initialization();
  _plusButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::MainCanvas().ItemWindow()->SetStaminaKind(Kind()); });
  // The text holds both values, such as "3 / 5", so a change of either redraws it.
  Stamina().CurrentStamina.Subscribe(*this, [this] { Draw(); });
  Stamina().MaxStamina.Subscribe(*this, [this] { Draw(); });
}

void StaminaPanelBase::Draw() {
  _text->SetText(std::to_string(Stamina().CurrentStamina.Value()) + " / " +
                 std::to_string(Stamina().MaxStamina.Value()));
}
