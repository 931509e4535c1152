#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class EventQuestListScrollerPanel;
class NymphEventEpisodeTitleScroller;
class NymphEventWindow;

// The tabs of stages and episodes. After the period only the episodes are left.
class NymphEventListPanel : public QuestPart<SimplePanel, NymphEventWindow> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetData(const CorvaneServer::NymphEventTopResponse& top, bool activateStory);

private:
  engine::Ref<TabGroup> _tab;
  engine::Ref<EventQuestListScrollerPanel> _questScrollerPanel;
  engine::Ref<NymphEventEpisodeTitleScroller> _episodeListScroller;
  engine::Ref<engine::SceneObject> _restObject;  // says until when the stages are closed

  FIELDS_ON(SimplePanel, _tab, _questScrollerPanel, _episodeListScroller, _restObject)
};
