#include "game/rune/info/RuneToolTipComponent.h"

#include "game/core/define/Card.h"
#include "game/rune/info/RuneInfoPanel.h"

REGISTER(RuneToolTipComponent);

void RuneToolTipComponent::OnInitialization() { InitializationUis({_infoPanel, _briefPanel}); }

RuneToolTipComponent& RuneToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  auto* data = dynamic_cast<const RuneToolTipData*>(toolTipData);
  RuneRecord rune = data ? data->RuneData : RuneRecord();
  bool hasEffects = !rune->MainEffect->ValueText.empty() && !rune->SubEffectList.empty();
  _infoPanel->SetVisible(hasEffects);
  _briefPanel->SetVisible(!hasEffects && !Define::IsEmpty(rune));
  (hasEffects ? _infoPanel : _briefPanel)->SetRuneData(rune);
  return *this;
}
