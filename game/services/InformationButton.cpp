/*
 * Connects the button to the guide player. The guide's name is read at the click, so it may be set
 * after initialization.
 */
#include "game/services/InformationButton.h"

#include "game/framework/Common.h"
#include "game/framework/guide/GuideManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(InformationButton);

void InformationButton::OnInitialization() {
  _button->Initialization();
  _button->OnEnabledClickAsObservable().Subscribe(*this, [this] { Common::Ui().Guide().PlayGuide(_csvName); });
}

// The inner button is shown along with this component.
void InformationButton::OnShow() { _button->Show(); }
