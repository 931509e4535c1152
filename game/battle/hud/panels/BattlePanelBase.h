#pragma once
#include "game/battle/hud/bars/BattleScreenBase.h"

// The panel of a special battle. It comes and goes as a sequence of slides.
class BattlePanelBase : public BattleScreenBase {
public:
  struct EventInfo {
    std::string EventTagName;
    std::vector<std::string> InAnimTagList, OutAnimTagList;
    FIELDS(EventTagName, InAnimTagList, OutAnimTagList)
  };

  void OnInitialization() override { InitializationUiAnimation(); }
  void OnClose() override { _sequence.Clear(); }

  // Each speaks one delay after its last slide has begun, unless the next sequence comes first.
  engine::Stream<engine::Ref<BattlePanelBase>> ShowEventPanel();
  engine::Stream<engine::Ref<BattlePanelBase>> HideEventPanel();
  engine::Stream<bool> OnPanelAnimationCompleted() const { return _onPanelAnimationCompleted; }
  bool IsPanelAnimationPlaying() const { return _isPanelAnimationPlaying; }

protected:
  engine::Ref<engine::RectTransform> BaseRectTransform, BgRectTransform, TitleRectTransform;

private:
  engine::Stream<engine::Ref<BattlePanelBase>> PlaySequence(const EventInfo* event, bool isShow);

  float Delay = 0;  // real seconds between two slides
  std::vector<EventInfo> EventInfoList;
  engine::Subscriptions _sequence;
  bool _isPanelAnimationPlaying = false;
  std::string _activeEventTag;
  engine::Subject<bool> _onPanelAnimationCompleted;
  FIELDS_ON(BattleScreenBase, BaseRectTransform, BgRectTransform, TitleRectTransform, Delay, EventInfoList)
};
