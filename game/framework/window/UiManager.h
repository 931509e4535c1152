#pragma once
#include <memory>

#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/widgets/fwd.h"

class VoiceSelectPopUp;

// What lies over all scenes: covers, toasts, the connecting indicator, the loading window, guides and their message
// screen, popups of its own.
class UiManager : public CorvaneSingletonBehaviour<UiManager> {
public:
  class GuideManager;
  struct MessageSet;

  // While one plays, the back key rests and taps go to the guide.
  engine::Rx<bool> PlayingGuide;
  engine::Rx<bool> PlayingSkit;

  UiManager();
  ~UiManager() override;
  static UiManager& Startup() { return Instance(); }
  void OnCreate() override;
  void OnInitialization() override;

  ::FirstTransition& FirstTransition() const { return *_firstTransition; }
  TransitionManager& Transition() const { return *_transitionManager; }
  ToastManager& Toast() const { return *_toastManager; }
  ConnectingUi& Connecting() const { return *_connectingUi; }
  TransitionLoadingWindow& Loading() const { return *_loading; }
  CommonMessageScreen& MessageScreen() const { return *_messageScreen; }
  SimpleButton& ClickWaitButton() const { return *_clickWaitButton; }
  ImageLoader& GuideImage() const { return *_guideImageLoader; }
  engine::Image& BgMask() const { return *_bgMask; }
  PointerPositionUiManager& PointerPositionUi() const { return *_pointerPositionUiManager; }
  engine::Ref<engine::Camera> UiCamera() const { return _uiCamera; }
  GuideManager& Guide() const { return *_guide; }
  // Taps on the click-wait button.
  engine::Stream<> ClickObservable() const { return _clickSubject; }

  // Made when there is none.
  static engine::Ref<engine::EventSystem> EventSystem();

  void ShowGuideImage();
  void HideGuideImage();

  // The layer's own message, which no scene change takes away. The caller shows it.
  InfoPopUp& FrontPopup(const std::string& info, engine::Callback callback = {}, bool isUnscaledTime = false);
  // Nothing of the scene can be seen behind it.
  InfoPopUp& FrontPopupWithBackground(const std::string& info, engine::Callback callback = {},
                                      bool isUnscaledTime = false);
  // Until the player has confirmed it.
  bool HasFrontPopup() const;
  // It will lead out of the scene then.
  bool IsFrontPopupLeaving() const { return static_cast<bool>(_leave); }
  ::VoiceSelectPopUp& VoiceSelectPopUp(engine::Callback positiveCallBack, engine::Callback negativeCallBack,
                                       const std::string& voiceSizeText, const std::string& nonVoiceSizeText,
                                       bool isUnscaledTime = false);

  // Whether a night sky hides the scene and its windows. It stays before the next one, too, while a message leads out.
  void CoverScene(bool isCovered);

  // The manager is ready when the list has arrived.
  void GetGuideList();
  void ShowSingleGuideImage(const std::string& imageAssetName);
  // For scene changes: ends guides and transitions.
  static void LightClean();

private:
  void MuteVoices(bool isPlayingGuide);
  void Leave();

  engine::Ref<::FirstTransition> _firstTransition;
  engine::Ref<TransitionManager> _transitionManager;
  engine::Ref<ToastManager> _toastManager;
  engine::Ref<ConnectingUi> _connectingUi;
  engine::Ref<TransitionLoadingWindow> _loading;
  engine::Ref<CommonMessageScreen> _messageScreen;
  engine::Ref<SimpleButton> _clickWaitButton;
  engine::Ref<ImageLoader> _guideImageLoader;
  engine::Ref<engine::Image> _bgMask;
  engine::Ref<InfoPopUp> _frontPopup;
  engine::Ref<engine::Image> _frontPopupBackground;
  engine::Callback _leave;  // of a message that leads out of the scene, until somebody has confirmed it
  engine::Ref<PointerPositionUiManager> _pointerPositionUiManager;
  engine::Ref<::VoiceSelectPopUp> _voiceSelectPopup;
  engine::Ref<engine::Camera> _uiCamera;
  engine::Subject<> _clickSubject;
  std::unique_ptr<GuideManager> _guide;
  bool _isVoiceMute = false;  // before a guide muted the voices
  FIELDS_ON(SingletonBehaviour, _firstTransition, _transitionManager, _toastManager, _connectingUi, _loading,
            _messageScreen, _clickWaitButton, _guideImageLoader, _bgMask, _frontPopup, _frontPopupBackground,
            _pointerPositionUiManager, _voiceSelectPopup, _uiCamera)
};
