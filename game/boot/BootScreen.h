/*
 * Declares the boot's screen, whose loading text and gauge are driven by BootWindow, while its
 * tips appear by themselves once their sources are ready.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

class FirstQualityPopup;

// What the boot shows beside the loading window.
class BootScreen : public ScreenBase {
public:
  engine::Ref<::FirstQualityPopup> FirstQualityPopup;

  using ScreenBase::Show;
  void OnInitialization() override;
  void OnShow() override;
  void OnRemove() override;

  void SetLoadingTextVisible(bool visible);
  // Follows UpdateLoadingData.
  void InitializeLoadingGauge();
  void SetPreDownloadProgress() { InitializeLoadingGauge(); }

private:
  // Runs from the subscription made in OnShow, so each showing asks for tips anew.
  void ShowTips();

  engine::Ref<SimpleGauge> _loadingGauge;
  engine::Ref<engine::Label> _progressText;
  engine::Ref<engine::Label> _alertText;
  engine::Ref<engine::SceneObject> _loadingText;
  FIELDS_ON(ScreenBase, FirstQualityPopup, _loadingGauge, _progressText, _alertText, _loadingText)
};
