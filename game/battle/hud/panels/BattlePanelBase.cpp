/*
 * Plays the slides of an event in or out, one Delay apart, and tells when the sequence is over.
 * ShowEventPanel takes the first event and remembers its tag, by which HideEventPanel finds the
 * slides out. Both run through PlaySequence, which keeps its pending steps in _sequence.
 */
#include "game/battle/hud/panels/BattlePanelBase.h"

#include "game/battle/flow/BattleUtility.h"

engine::Stream<engine::Ref<BattlePanelBase>> BattlePanelBase::ShowEventPanel() {
  if (EventInfoList.empty()) return PlaySequence(nullptr, true);
  Show();
  _activeEventTag = EventInfoList.front().EventTagName;
  return PlaySequence(&EventInfoList.front(), true);
}

engine::Stream<engine::Ref<BattlePanelBase>> BattlePanelBase::HideEventPanel() {
  auto event = std::ranges::find(EventInfoList, _activeEventTag, &EventInfo::EventTagName);
  return PlaySequence(event == EventInfoList.end() ? nullptr : &*event, false);
}

engine::Stream<engine::Ref<BattlePanelBase>> BattlePanelBase::PlaySequence(const EventInfo* event, bool isShow) {
  // Drops the steps still pending, and with them the end of the sequence before.
  _sequence.Clear();
  engine::ResultSubject<engine::Ref<BattlePanelBase>> result;
  auto finish = [=, this](const engine::Ref<BattlePanelBase>& panel) {
    _isPanelAnimationPlaying = false;
    engine::ResultSubject<engine::Ref<BattlePanelBase>>(result).Set(panel);
    _onPanelAnimationCompleted.Next(true);
  };
  if (!event) {
    // With nothing to play, the end is told within this call.
    finish({});
    return result;
  }
  _isPanelAnimationPlaying = true;
  float start = 0;
  for (const std::string& tag : isShow ? event->InAnimTagList : event->OutAnimTagList) {
    _sequence.Add(BattleUtility::UnscaledDelayAction(
        start, [=, this] { PlayUiAnimation(tag, isShow); }, *this, false));
    // With a Delay of 0.2, two slides begin at 0 and 0.2, and the end comes at 0.4.
    start += Delay;
  }
  _sequence.Add(BattleUtility::UnscaledDelayAction(
      start, [=, this] { finish(*this); }, *this, false));
  return result;
}
