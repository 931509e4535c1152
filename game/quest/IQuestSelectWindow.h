#pragma once
#include <optional>

#include "game/card/deck/IDeckWindow.h"
#include "game/quest/fwd.h"

// The role of a window that starts quests. By default all three parts are found among the window's own templates.
class IQuestSelectWindow : public IDeckWindow {
public:
  struct EventChapter {
    CorvaneServer::QuestKind Kind;
    std::string ChapterId;
  };

  virtual engine::Ref<::QuestSelectData> QuestSelectData();
  virtual engine::Ref<::QuestSelectController> QuestSelectController();
  virtual engine::Ref<::QuestSelectPopupScreen> QuestSelectPopupScreen();
  std::vector<SpecialEffectRecord> SpecialEffectCardList() override;
  // The player has picked it from a list: on to its unit screen.
  virtual void ChooseStage(CorvaneServer::QuestKind kind, const QuestStageRecord& stage) = 0;
  // An event's window says whose drops the drop list shows. None: those of the current chapter.
  virtual std::optional<EventChapter> DropListChapter() { return {}; }
};
