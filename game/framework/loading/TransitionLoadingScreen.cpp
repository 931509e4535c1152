/*
 * Presents shuffled tips in a box that pops in, and passes download progress on to the loading
 * bar. SetTips fills the labels but leaves the box invisible; OnShow or a tap on the button then
 * plays the animation that reveals it. While the screen is shown, a watch on the popups takes the
 * tip away whenever one of them is open. The current index and the shuffled list are the state
 * that the tip methods share.
 */
#include "game/framework/loading/TransitionLoadingScreen.h"

#include "engine/files/Resources.h"
#include "engine/math/Numbers.h"
#include "engine/stream/Sources.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/core/CollectionExtensions.h"
#include "game/core/EasingUtility.h"
#include "game/core/GenericUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/loading/LoadingBar.h"
#include "game/framework/popup/PopUp.h"
#include "game/framework/window/UiManager.h"
#include "game/net/records/Tutorial.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TransitionLoadingScreen);

void TransitionLoadingScreen::Initialization() {
  // A second pass would subscribe to the button again, and one tap would then move on by two tips.
  if (Initialized) return;
  ScreenBase::Initialization();
  _loadingBar->Initialization();
  _titleText->SetText("");
  _contentsText->SetText("");
  HideTipBox();
  _tipsChangeButton->Initialization();
  _tipsChangeButton->ButtonType = ButtonType::None;
  _tipsChangeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ShowNextTip(); });
}

void TransitionLoadingScreen::SetTips(const Tips& tipsList) {
  HideTipBox();
  _currentTipsIndex = 0;
  _tipsList = CollectionExtensions::Shuffle(tipsList);
  ShowTip();
}

void TransitionLoadingScreen::ShowTip() {
  // The index just grows; the lookup wraps it around, so with three tips index 3 shows the first
  // again.
  auto tip = GenericUtility::LoopElementAtOrDefault(_tipsList, _currentTipsIndex);
  SetTitle(tip->Title);
  SetContents(tip->Text);
  ShowFigure();
}

void TransitionLoadingScreen::ShowFigure() {
  // Nothing is loaded while the figure's window is off. SetActiveIsanaWindow calls this again
  // after switching it on, so the figure catches up with the title.
  if (!_isanaWindowObject->IsActiveSelf()) return;
  const std::string& title = _titleText->Text();
  size_t place = std::ranges::find(_figureTitles, title) - _figureTitles.begin();
  // An unlisted title is hashed to one of the places, so it keeps the same figure whenever it
  // comes round again. The sprite list needs an entry for each title.
  if (place == _figureTitles.size()) place = std::hash<std::string>()(title) % place;  // any of them may explain it
  _figure->SetSprite(engine::Resources::Load<engine::Sprite>(_figureSprites[place]));
}

void TransitionLoadingScreen::ShowNextTip() {
  if (_tipsList.size() <= 1) return;
  _currentTipsIndex++;
  ShowTip();
  PlayShowAnimation();
}

void TransitionLoadingScreen::SetTitle(const std::string& title) { SetText(*_titleText, title); }
void TransitionLoadingScreen::SetContents(const std::string& contents) { SetText(*_contentsText, contents); }

// A text that is set does not reveal the box: its alpha rises in PlayShowAnimation alone. An empty
// title or content hides it at once.
void TransitionLoadingScreen::SetText(engine::RichText& label, const std::string& text) {
  if (text.empty()) {
    HideTipBox();
  } else {
    label.SetText(text);
  }
}

void TransitionLoadingScreen::SetActiveProgressBar(bool value) { _loadingBar->SetVisible(value); }
void TransitionLoadingScreen::UpdateProgressValue(float value) { _loadingBar->UpdateProgressValue(value); }
void TransitionLoadingScreen::SetActiveAlertText(bool value) { _loadingBar->SetActiveAlertText(value); }
void TransitionLoadingScreen::SetActiveSkipText(bool value) { _loadingBar->SetActiveSkipText(value); }

void TransitionLoadingScreen::SetActiveIsanaWindow(bool value) {
  _tipsChangeButton->SetVisible(value);
  _isanaWindowObject->SetActive(value);
  ShowFigure();
}

void TransitionLoadingScreen::SetActiveBg(bool value) { _bgObject->SetActive(value); }

void TransitionLoadingScreen::OnShow() {
  // Those of the layer that the loading window belongs to lie over it. A tip that looks out behind one reads like a
  // second popup.
  auto isAsked = [popUps = Common::Ui().SceneObject()->GetBelow<PopUp>(/*inactiveToo=*/true)] {
    return std::ranges::any_of(popUps, [](auto& popUp) { return popUp && popUp->SceneObject()->IsActive(); });
  };
  _popUpWatch.Subscribe(engine::WhenChanged(isAsked), *this, [this](bool asked) { _tipObject->SetActive(!asked); });
  // With no tip text the screen serves the progress bar alone, and neither background nor figure
  // is switched on here. The popup watch above runs in both cases.
  if (_contentsText->Text().empty()) return;
  SetActiveBg(true);
  SetActiveIsanaWindow(true);
  PlayShowAnimation();
}

void TransitionLoadingScreen::OnHide() {
  _popUpWatch.Clear();
  HideTipBox();
  _loadingBar->Hide();
}

// The box grows from half its size while it fades in.
void TransitionLoadingScreen::PlayShowAnimation() {
  constexpr float time = Define::Transition::TipsAnimationTime;
  HideTipBox();
  auto step = [this](float elapsed) {
    float value = EasingUtility::EaseOutQuad(0, 1, elapsed / time);
    // The scale is full once the eased value reaches 0.5, while the fade goes on to 1: a value of
    // 0.25 gives scale 0.75 and alpha 0.25.
    SetTipBox(engine::Clamp(value + DefaultBgScale, 0.0f, 1.0f), value);
  };
  // The end sets scale and alpha to exactly 1, wherever the last step stopped.
  _showAnimationDisposable.Subscribe(ObservableUtility::FixedTimeStopWatch(time), *this, step, {},
                                     [this] { SetTipBox(1, 1); });
}

void TransitionLoadingScreen::SetTipBox(float scale, float alpha) {
  _contentsBgTransform->SetLocalScale({scale, scale, 1});
  _contentsBgCanvasGroup->SetAlpha(alpha);
}
