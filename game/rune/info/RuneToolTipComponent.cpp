/*
 * Unpacks the tooltip data into the info panel; data of another type counts as an empty rune.
 */
#include "game/rune/info/RuneToolTipComponent.h"

#include "game/rune/info/RuneInfoPanel.h"

REGISTER(RuneToolTipComponent);

void RuneToolTipComponent::OnInitialization() { InitializationUis({_infoPanel}); }

RuneToolTipComponent& RuneToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  auto* data = dynamic_cast<const RuneToolTipData*>(toolTipData);
  RuneRecord rune = data ? data->RuneData : RuneRecord();
  // Both are needed: a main effect with text but an empty SubEffectList still hides the panel.
  bool hasEffects = !rune->MainEffect->ValueText.empty() && !rune->SubEffectList.empty();
  _infoPanel->SetVisible(hasEffects);
  _infoPanel->SetRuneData(rune);
  return *this;
}
