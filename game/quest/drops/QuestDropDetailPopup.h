#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/quest/QuestPart.h"

// What the current chapter drops; in an event's window, the chapter that the window names.
class QuestDropDetailPopup : public QuestPart<PopUp> {
public:
  using PopUp::Show;
  void OnInitialization() override;
  // Asks for the list, and appears when it has come.
  void Show() override;

private:
  engine::Ref<QuestRewardItemPanel> _rewardItemPanel;
  engine::Ref<engine::TextGraphic> _chapterInfoText;
  FIELDS_ON(PopUp, _rewardItemPanel, _chapterInfoText)
};
