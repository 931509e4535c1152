#pragma once
#include "game/arena/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

class SabbathFirstEffect;
class SabbathWeeklyEffectFlash;
class SabbathWeeklyFade;
class SabbathWeeklyImage;
class SabbathWeeklyItemList;
class SabbathWeeklyScreenShake;

// The week's reward over the home screen. It plays once, by the timeline of its layout, and ends with a touch.
class SabbathWeeklyCompensationEffect : public ComponentUiBase {
public:
  enum class EventKind {
    FirstEffect,
    ShowCharacter,
    ShowRankIcon,
    ShowItem,
    StopShake,
    StartShake,
    FlahsScreen,
    StartGlow
  };
  struct WeeklyEffect {
    int DelayFrameFromFadeIn = 0;
    SabbathWeeklyCompensationEffect::EventKind EventKind{};
    FIELDS(DelayFrameFromFadeIn, EventKind)
  };

  void OnInitialization() override;

  void SetData(const engine::Rec<CorvaneServer::SabbathWeeklyRewardResponse>& data);
  // Replaces a start that is still pending.
  void PlaySabbathWeeklyCompensationEffect(int delayFrame);
  // At the touch, while all is still shrinking; at the start already when there is no rank to show.
  engine::Stream<> OnFinishedAsObservable() const { return _onFinishedSubject; }

private:
  void Begin();
  void PlayStep(EventKind kind);
  // In place of the one that a step has made before.
  void ShowImage(engine::Ref<SabbathWeeklyImage>& image, const engine::Ref<SabbathWeeklyImage>& source);
  void WaitClickForFadeOut();
  void FadeOut();

  engine::Ref<SabbathWeeklyFade> _fade;
  int _fadeFrame = 1;
  engine::Color _fadeColor;
  engine::Ref<SabbathWeeklyScreenShake> _shake;
  engine::Ref<engine::SceneObject> _goOnHint;
  std::vector<WeeklyEffect> _weeklyEffectList;
  // Templates.
  engine::Ref<SabbathFirstEffect> _firstEffect;
  engine::Ref<SabbathWeeklyImage> _textImage, _rankImage;
  engine::Ref<SabbathWeeklyEffectFlash> _flash;
  engine::Ref<SabbathWeeklyItemList> _itemList;  // made by the initialisation

  engine::Ref<SabbathWeeklyImage> _shownText, _shownRank;
  engine::Rec<CorvaneServer::SabbathWeeklyRewardResponse> _rewardData;
  engine::Subject<> _onFinishedSubject;
  engine::SubscriptionSlot _playDisposable, _clickWaitDisposable;
  engine::Subscriptions _timeline;

  FIELDS_ON(ComponentUiBase, _fade, _fadeFrame, _fadeColor, _shake, _goOnHint, _weeklyEffectList, _firstEffect,
            _textImage, _rankImage, _flash, _itemList)
};
ENUM_NAMES(SabbathWeeklyCompensationEffect::EventKind, FirstEffect, ShowCharacter, ShowRankIcon, ShowItem, StopShake,
           StartShake, FlahsScreen, StartGlow)
