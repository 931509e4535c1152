/*
 * Sets up the toggle button inside a tab and labels the tab with the name of its odds table.
 */
#include "game/gacha/popup/GachaOddsToggleButton.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Gacha.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(GachaOddsToggleButton);

void GachaOddsToggleButton::OnInitialization() {
  _button->Initialization();
  // The inner button is shown right at initialization, without waiting for a call from outside.
  _button->Show();
}

void GachaOddsToggleButton::SetData(const CorvaneServer::GachaOddsResponse& data) { _text->SetText(data.TabName); }
