/*
 * Wraps the rune in a new data object, which RuneToolTipComponent unpacks by its type.
 */
#include "game/rune/info/RuneToolTip.h"

#include "game/rune/info/RuneToolTipComponent.h"

REGISTER(RuneToolTip);

void RuneToolTip::SetData(const RuneRecord& rune) {
  auto data = std::make_shared<RuneToolTipComponent::RuneToolTipData>();
  data->RuneData = rune;
  SetToolTipData(data);
}
