/*
 * Runs the weekly reward as a timeline. After the starting delay Begin schedules the steps of the
 * layout and starts the fade, and PlayStep makes or moves the pieces as their times come. The item
 * list's callback or, without items, the end of the fade leads to WaitClickForFadeOut, whose touch
 * starts FadeOut and then tells the observers. SetData has to come before the start, since Begin
 * reads its record.
 */
#include "game/arena/weekly/SabbathWeeklyCompensationEffect.h"

#include "game/arena/SabbathFirstEffect.h"
#include "game/arena/weekly/SabbathWeeklyEffectFlash.h"
#include "game/arena/weekly/SabbathWeeklyFade.h"
#include "game/arena/weekly/SabbathWeeklyImage.h"
#include "game/arena/weekly/SabbathWeeklyItemList.h"
#include "game/arena/weekly/SabbathWeeklyMotion.h"
#include "game/arena/weekly/SabbathWeeklyScreenShake.h"
#include "game/core/TapUtility.h"
#include "game/net/records/Arena.h"

REGISTER(SabbathWeeklyCompensationEffect);

void SabbathWeeklyCompensationEffect::OnInitialization() {
  _shake->Initialization();
  // From here on the field holds the made list and no longer the template, so SetData must come
  // after this.
  _itemList = AddCorvaneBehaviour(_itemList, Transform());
  _fade->Initialization();
  _fade->Hide();
}

void SabbathWeeklyCompensationEffect::SetData(const engine::Rec<CorvaneServer::SabbathWeeklyRewardResponse>& data) {
  _rewardData = data;
  _itemList->SetItemData(data->RewardList);
}

void SabbathWeeklyCompensationEffect::PlaySabbathWeeklyCompensationEffect(int delayFrame) {
  _playDisposable.Subscribe(engine::Timer(SabbathWeeklyMotion::Seconds(delayFrame)), *this, [this] { Begin(); });
}

void SabbathWeeklyCompensationEffect::Begin() {
  if (!_rewardData->UserSabbathRank.Has()) return _onFinishedSubject.Next();
  auto after = [this](int frames, auto action) {
    _timeline.Add(engine::Timer(SabbathWeeklyMotion::Seconds(frames)).Subscribe(*this, action));
  };
  for (const WeeklyEffect& step : _weeklyEffectList) {
    // The kind is copied, as the action runs long after the loop has ended.
    after(step.DelayFrameFromFadeIn, [this, kind = step.EventKind] { PlayStep(kind); });
  }
  // The list calls back only if a step shows it and it has items. If either is lacking, the wait
  // for a touch must be scheduled here, or the effect would never end.
  bool showsItems = !_rewardData->RewardList.empty() &&
                    std::ranges::count(_weeklyEffectList, EventKind::ShowItem, &WeeklyEffect::EventKind) > 0;
  if (!showsItems) after(_fadeFrame, [this] { WaitClickForFadeOut(); });
  _fade->OnFade(_fadeColor.A, _fadeFrame);
}

void SabbathWeeklyCompensationEffect::PlayStep(EventKind kind) {
  switch (kind) {
    case EventKind::FirstEffect:
      return AddCorvaneBehaviour(_firstEffect, Transform())->Show();
    case EventKind::ShowCharacter:
      return ShowImage(_shownText, _textImage);
    case EventKind::ShowRankIcon:
      ShowImage(_shownRank, _rankImage);
      return _shownRank->SetSabbathRank(_rewardData->UserSabbathRank);
    case EventKind::ShowItem:
      // The list is older than the pieces made by earlier steps; as the last sibling it is drawn
      // over them.
      _itemList->Transform()->MoveLast();
      return _itemList->ShowItems({*this, [this] { WaitClickForFadeOut(); }});
    case EventKind::StopShake:
      return _shake->OffShake();
    case EventKind::StartShake:
      return _shake->OnShake();
    case EventKind::FlahsScreen:
      return AddCorvaneBehaviour(_flash, Transform())->Show();
    case EventKind::StartGlow:
      // Either is still null if its own step has not come yet.
      for (auto& image : {_shownText, _shownRank}) {
        if (image) image->StartGlow();
      }
  }
}

void SabbathWeeklyCompensationEffect::ShowImage(engine::Ref<SabbathWeeklyImage>& image,
                                                const engine::Ref<SabbathWeeklyImage>& source) {
  if (image) image->Close();
  image = AddCorvaneBehaviour(source, Transform());
  image->Show();
}

void SabbathWeeklyCompensationEffect::WaitClickForFadeOut() {
  _goOnHint->SetActive(true);
  _goOnHint->Transform()->MoveLast();
  _clickWaitDisposable.Subscribe(engine::EveryFrame(), *this, [this] {
    TapUtility::TouchInfo touch = TapUtility::GetTouch();
    // Moved counts too, so a finger that was already down when the wait began can end it by a
    // swipe.
    if (touch != TapUtility::TouchInfo::Begin && touch != TapUtility::TouchInfo::Moved) return;
    // Cleared first, so that the same finger can't end the effect again in the next frame.
    _clickWaitDisposable.Clear();
    FadeOut();
    _onFinishedSubject.Next();
  });
}

void SabbathWeeklyCompensationEffect::FadeOut() {
  // Steps still to come are dropped, or they would add new pieces while the others shrink.
  _timeline.Clear();
  _goOnHint->SetActive(false);
  _shake->OffShake();
  for (auto& image : {_shownText, _shownRank}) {
    if (image) image->OnShrinkImage();
  }
  _itemList->OnShrinkItem();
  _fade->OffFade();
}
