#pragma once
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

// A tip that pops in, with a button for the next one, and the progress of a download.
class TransitionLoadingScreen : public ScreenBase {
public:
  using Tips = TransitionLoadingWindow::Tips;

  void Initialization() override;
  void OnShow() override;
  void OnHide() override;

  // In random order, from the first one on.
  void SetTips(const Tips& tipsList);
  // An empty text leaves the old one and hides the box.
  void SetTitle(const std::string& title);
  void SetContents(const std::string& contents);
  void SetActiveProgressBar(bool value);
  void UpdateProgressValue(float value);
  void SetActiveAlertText(bool value);
  void SetActiveSkipText(bool value);
  void SetActiveIsanaWindow(bool value);
  void SetActiveBg(bool value);

private:
  static constexpr float DefaultBgScale = 0.5f;

  void SetText(engine::RichText& label, const std::string& text);
  void ShowTip();
  void ShowFigure();
  void ShowNextTip();
  void HideTipBox() { SetTipBox(DefaultBgScale, 0); }
  void SetTipBox(float scale, float alpha);
  void PlayShowAnimation();

  engine::Ref<engine::SceneObject> _bgObject;
  engine::Ref<engine::SceneObject> _tipObject;
  engine::Ref<engine::RichText> _titleText;
  engine::Ref<engine::RichText> _contentsText;
  engine::Ref<engine::Transform> _contentsBgTransform;
  engine::Ref<engine::CanvasGroup> _contentsBgCanvasGroup;
  engine::Ref<LoadingBar> _loadingBar;
  engine::Ref<engine::SceneObject> _isanaWindowObject;
  engine::Ref<engine::Image> _figure;
  // A tip with one of these titles is told beside the sprite at the same place, any other beside the first.
  std::vector<std::string> _figureTitles;
  std::vector<std::string> _figureSprites;
  engine::Ref<SimpleButton> _tipsChangeButton;
  int _currentTipsIndex = 0;
  Tips _tipsList;
  engine::SubscriptionSlot _showAnimationDisposable;
  engine::SubscriptionSlot _popUpWatch;
  FIELDS_ON(ScreenBase, _bgObject, _tipObject, _titleText, _contentsText, _contentsBgTransform, _contentsBgCanvasGroup,
            _loadingBar, _isanaWindowObject, _figure, _figureTitles, _figureSprites, _tipsChangeButton)
};
