/*
 * Splits a stage name before its last UTF-16 unit; for a name of fewer than two units both labels
 * stay unchanged.
 */
#include "game/battle/hud/panels/BattleTowerInfoPanel.h"

#include "engine/text/RichText.h"
#include "engine/text/Utf16.h"

REGISTER(BattleTowerInfoPanel);

void BattleTowerInfoPanel::SetStageName(const std::string& stageName) {
  int length = engine::Utf16Length(stageName);
  if (length < 2) return;
  _textFloor->SetText(engine::Utf16Cut(stageName, length - 1));
  _textFloorLabel->SetText(engine::Utf16Sub(stageName, length - 1, 1));
}
