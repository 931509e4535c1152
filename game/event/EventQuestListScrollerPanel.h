/*
 * Declares the panel that joins a stage scroller with a drop button; its owner supplies the
 * stages.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/quest/QuestPart.h"
#include "game/quest/fwd.h"
#include "game/widgets/fwd.h"

class QuestStageListScroller;

// An event's stages, and the button that shows what they drop.
class EventQuestListScrollerPanel : public QuestPart<SimplePanel> {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Takes the stages alone; their quest kind comes from the shared quest data and must be set
  // there beforehand.
  void SetStageList(const std::vector<QuestStageRecord>& stages);

private:
  engine::Ref<QuestStageListScroller> _stageListScroller;
  engine::Ref<SimpleButton> _dropDetailButton;

  FIELDS_ON(SimplePanel, _stageListScroller, _dropDetailButton)
};
