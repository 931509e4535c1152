/*
 * Runs the layer that lies over the scenes: it initialises its parts, passes on taps, mutes voices
 * during guides and shows messages. OnCreate starts the initialisation, which also subscribes to
 * PlayingGuide and PlayingSkit; from then on, changing these two values drives the click-wait
 * button and the voices. The front popup and the cover share _leave, the pending way out of the
 * scene: a message with background sets it, Leave uses it up, and CoverScene keeps the cover while
 * it is set.
 */
#include "game/framework/window/UiManager.h"

#include "engine/render/Camera.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Image.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/guide/CommonMessageScreen.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/tooltip/PointerPositionUiManager.h"
#include "game/framework/transition/FirstTransition.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/story/VoiceSelectPopUp.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(UiManager);

UiManager::UiManager() : _guide(std::make_unique<GuideManager>(*this)) {}
// The header only declares GuideManager, and unique_ptr needs the complete type to delete it, so
// the destructor is defined here.
UiManager::~UiManager() = default;

void UiManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void UiManager::OnInitialization() {
  EventSystem();
  const std::initializer_list<engine::Ref<CorvaneBehaviour>> parts = {
      _connectingUi, _transitionManager, _toastManager,
      _loading,      _messageScreen,     _clickWaitButton,
      _frontPopup,   _voiceSelectPopup,  _pointerPositionUiManager};
  for (auto& part : parts) {
    if (part) part->Initialization();
  }
  ComponentUiBase::HideUis({_messageScreen, _clickWaitButton});
  _clickWaitButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { _clickSubject.Next(); });
  _guideImageLoader->Initialization();
  _guideImageLoader->SetAnimation(false);
  HideGuideImage();
  PlayingGuide.Changes().Subscribe(*this, [this](bool isPlaying) { MuteVoices(isPlaying); });
  // Both values are read again whichever has changed, so the end of a skit does not take the
  // button from a guide that still plays.
  engine::Merge(PlayingGuide.Changes(), PlayingSkit.Changes()).Subscribe(*this, [this] {
    _clickWaitButton->SceneObject()->SetActive(PlayingGuide.Value() || PlayingSkit.Value());
  });
}

// Saves the state before muting and brings it back at the end: voices that were mute before a
// guide stay mute after it. Two starts in a row would save the guide's own muting, so starts and
// ends must alternate.
void UiManager::MuteVoices(bool isPlayingGuide) {
  SoundGroup& voices = Common::Sound().Voice();
  if (isPlayingGuide) _isVoiceMute = voices.IsMute();
  voices.SetIsMute(isPlayingGuide || _isVoiceMute);
}

engine::Ref<engine::EventSystem> UiManager::EventSystem() {
  auto current = engine::EventSystem::Current();
  return current ? current : CanvasBase::ProvideEventSystem();
}

void UiManager::ShowGuideImage() {
  _guideImageLoader->SceneObject()->SetActive(true);
  _guideImageLoader->Image()->UseNativeSize();
  _bgMask->SetColor({0, 0, 0, 0.5f});
}

void UiManager::HideGuideImage() {
  _guideImageLoader->SceneObject()->SetActive(false);
  _bgMask->SetAlpha(0);
}

// While a way out is pending, confirming this message runs its own callback first and then the
// pending one. Otherwise only its own callback runs.
InfoPopUp& UiManager::FrontPopup(const std::string& info, engine::Callback callback, bool isUnscaledTime) {
  if (!_leave) return _frontPopup->PopUp(info, std::move(callback), isUnscaledTime);
  // It takes the place of a message that leads out of the scene. Its confirm does so too, or the sky would stay.
  auto goOn = [this, callback] {
    callback();
    Leave();
  };
  return _frontPopup->PopUp(info, {*this, goOn}, isUnscaledTime);
}

InfoPopUp& UiManager::FrontPopupWithBackground(const std::string& info, engine::Callback callback,
                                               bool isUnscaledTime) {
  CoverScene(true);
  // Kept in the field rather than handed to the popup, so that a later message can replace this
  // one without losing the way out.
  _leave = std::move(callback);
  return _frontPopup->PopUp(info, {*this, [this] { Leave(); }}, isUnscaledTime);
}

bool UiManager::HasFrontPopup() const { return _frontPopup->SceneObject()->IsActive(); }

void UiManager::Leave() {
  // The field is emptied before the call. The callback therefore runs once at most, and may
  // uncover the scene or set a new way out itself.
  if (engine::Callback leave = std::exchange(_leave, {})) leave();
}

void UiManager::CoverScene(bool isCovered) {
  // A request to uncover is dropped, not put off, while a way out is pending; somebody has to ask
  // again afterwards.
  if (!isCovered && _leave) return;
  if (_uiCamera) _uiCamera->SetClear(isCovered ? engine::CameraClear::Color : engine::CameraClear::Depth);
  if (_frontPopupBackground) _frontPopupBackground->SceneObject()->SetActive(isCovered);
}

::VoiceSelectPopUp& UiManager::VoiceSelectPopUp(engine::Callback positiveCallBack, engine::Callback negativeCallBack,
                                                const std::string& voiceSizeText, const std::string& nonVoiceSizeText,
                                                bool isUnscaledTime) {
  return _voiceSelectPopup->PopUp(std::move(positiveCallBack), std::move(negativeCallBack), voiceSizeText,
                                  nonVoiceSizeText, isUnscaledTime);
}

void UiManager::GetGuideList() {
  _guide->GetGuideListResponse().Subscribe(*this, [this] { SetIsReady(true); });
}

void UiManager::ShowSingleGuideImage(const std::string& imageAssetName) {
  _guide->PlaySingleGuideImage(imageAssetName);
}

// Hides the button without touching PlayingSkit. If that is still true, the button stays away
// until one of the two values changes.
void UiManager::LightClean() {
  UiManager& ui = Common::Ui();
  ui.Guide().Stop();
  ui.ClickWaitButton().Hide();
  ui.Transition().Clear();
}
