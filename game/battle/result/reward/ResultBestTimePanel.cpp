/*
 * Shows the time of this clear beside the best time and marks a new record. SetData turns the
 * record into two texts and colours and remembers whether it is new; PlaySequence then brings in
 * the two rows slightly apart and adds the mark for a new record.
 */
#include "engine/animation/ClipPlayer.h"
#include "game/audio/SoundManager.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"

class ResultTimeInfoComponent : public TransitionFadePanelBase {
public:
  void SetTime(engine::TimeSpan time) {
    auto twoDigits = [](int number) { return (number < 10 ? "0" : "") + std::to_string(number); };
    // One minute and five seconds read "01:05". A span of zero or less stands for no time and gets
    // the placeholder text.
    _textLapTime->SetText(time > engine::TimeSpan() ? twoDigits(time.Minutes()) + ":" + twoDigits(time.Seconds())
                                                    : Define::Battle::Const::UnknownTime);
  }
  void SetTextColor(engine::Color color) {
    _textTimeLabel->SetFaceColor(color);
    _textLapTime->SetFaceColor(color);
  }

private:
  engine::Ref<engine::RichText> _textTimeLabel, _textLapTime;
  FIELDS_ON(TransitionFadePanelBase, _textTimeLabel, _textLapTime)
};
REGISTER(ResultTimeInfoComponent);

// The time of this clear and the best one. It waits for no tap, and stays.
class ResultBestTimePanel : public BattleResultPanelBase {
  void SetData() override {
    // Without a record a default TimeInfo takes its place, so the lines below need no check of
    // their own.
    BattleStatus::TimeInfo record = Controller().Query().GetRecordTime().value_or(BattleStatus::TimeInfo());
    InitializationUis({_currentTimeComponent, _bestTimeComponent});
    // The clear time counts only if a start was recorded; otherwise a zero span is passed, which
    // SetTime shows as the placeholder.
    _currentTimeComponent->SetTime(record.StartTime > 0 ? record.ClearTime : engine::TimeSpan());
    _bestTimeComponent->SetTime(record.BestTime);
    _isNewRecord = record.IsNewRecord;
    _bestTimeComponent->SetTextColor(_isNewRecord ? _positiveColor : _negativeColor);
  }

  engine::Routine PlaySequence() override {
    co_await FirstAnimation();
    ShowUis({_currentTimeComponent, _bestTimeComponent});
    // Not awaited, so the two entrances overlap: the best time sets off 0.06 seconds after the
    // current one.
    engine::Start(*this, _currentTimeComponent->FirstAnimation());
    co_await engine::Seconds(0.06f);
    co_await _bestTimeComponent->FirstAnimation();
    if (_isNewRecord) {
      _animator->SetActive(true);
      Common::Sound().PlaySe(Define::Se::Animation::CommonFlash);
      // Lets the flash run for a quarter of a second before the mark appears in it.
      co_await engine::Seconds(0.25f);
      _imageNew->SceneObject()->SetActive(true);
      // Runs together with the fade below: the mark shrinks from _startScale to its normal size in
      // 0.18 seconds and is opaque after 0.06. Neither is awaited; the closing wait of 0.4 seconds
      // covers both.
      PlayScaleAnimation(*_imageNew, 0.18f, _startScale, 1);
      PlayTween(*_imageNew, 0.06f, EasingKind::EaseOutQuad, [this](float t) { _imageNew->SetAlpha(t); });
    }
    co_await engine::Seconds(0.4f);
  }

  engine::Ref<ResultTimeInfoComponent> _currentTimeComponent, _bestTimeComponent;
  engine::Ref<engine::CanvasGroup> _imageNew;
  engine::Ref<engine::SceneObject> _animator;  // plays when it becomes active
  float _startScale = 3;
  engine::Color _negativeColor, _positiveColor;
  bool _isNewRecord = false;
  FIELDS_ON(BattleResultPanelBase, _currentTimeComponent, _bestTimeComponent, _imageNew, _animator, _startScale,
            _negativeColor, _positiveColor)
};
REGISTER(ResultBestTimePanel);
