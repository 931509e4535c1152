/*
 * Passes one card record on to the name and status panels. These are initialized together with the
 * button, before SetData writes to them.
 */
#include "game/card/growth/arousal/ArousalMaterialCardPanel.h"

#include "game/card/detail/CardDetailNamePanel.h"
#include "game/card/detail/CardSubStatusPanel.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(ArousalMaterialCardPanel);

void ArousalMaterialCardPanel::OnInitialization() { InitializationUis({_namePanel, _statusPanel, UnEquipButton}); }

void ArousalMaterialCardPanel::SetData(const CardRecord& card) {
  _namePanel->SetData(card);
  _statusPanel->SetData(card);
}
