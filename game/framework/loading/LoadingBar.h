#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// The progress of a download as a bar and a percentage.
class LoadingBar : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  // 0…1; more counts as 1.
  void UpdateProgressValue(float progress);
  // The hint that a tap skips, in place of the gauge.
  void SetActiveSkipText(bool value);
  void SetActiveAlertText(bool value);

private:
  engine::Ref<engine::RichText> _alertText;
  engine::Ref<engine::SceneObject> _gaugeRoot;
  // One for each character of "100.00%"; point and percent sign stand in the layout.
  std::vector<engine::Ref<engine::RichText>> _percentTxtList;
  engine::Ref<SimpleGauge> _loadingGauge;
  engine::Ref<engine::SceneObject> _skipTextObject;
  engine::Rx<float> _progressValue;
  FIELDS_ON(ComponentUiBase, _alertText, _gaugeRoot, _percentTxtList, _loadingGauge, _skipTextObject)
};
