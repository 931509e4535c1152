#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/framework/component/Hold.h"

class TimeMachineTrack;

// The show of a draw. The player may speed the whole game up for it; however the show ends, that ends with it.
class LotteryDirectionController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnRemove() override { _speedUp.Release(); }
  // The picture of the prize.
  LotteryDirectionController& SetData(const std::string& result);
  void Play();
  // Also when the show is taken off the screen before its end.
  engine::Stream<> OnFinishedAObservable() const { return _onFinished; }

private:
  static constexpr const char* TimeScaleResetTrack = "Time Scale Reset Track";
  static constexpr const char* TimeScaleResetClip = "time_scale_reset_clip";
  static constexpr const char* FlashTrack = "Flash Track";
  static constexpr const char* FlashClip = "flash_clip";
  static constexpr const char* OpenLotteryTimeMachineTrack = "Open Lottery Time Machine Track";
  static constexpr const char* CloseLotteryTimeMachineTrack = "Close Lottery Time Machine Track";
  static constexpr const char* JumpClip = "next";
  static constexpr float SpeedUpTimeScale = 4;

  void SubscribeUi();
  void BindEvent(const char* trackName, const char* clipName, engine::Callback action);
  void JumpOn(const char* trackName);
  void SpeedUp();
  void OnStopped();

  engine::Ref<engine::SceneObject> _root;  // all that the show shows
  engine::Ref<engine::Director> _director;
  engine::Ref<SimpleButton> _speedUpButton, _openButton, _closeButton;
  engine::Ref<ImageLoader> _resultImage;
  engine::Subject<> _onFinished;
  Hold _speedUp;
  FIELDS_ON(ControllerBase, _root, _director, _speedUpButton, _openButton, _closeButton, _resultImage)
};
