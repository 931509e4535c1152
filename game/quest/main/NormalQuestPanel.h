#pragma once
#include "game/quest/lists/QuestListPanel.h"
#include "game/widgets/fwd.h"

// The lists of the main story, with the chapter's difficulty and the way to its drops.
class NormalQuestPanel : public QuestListPanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void OpenDifficultyPopup();

  engine::Ref<SimpleButton> _dropDetailButton, _changeDifficultyButton;
  engine::Ref<engine::TextGraphic> _difficultyText;
  FIELDS_ON(QuestListPanel, _dropDetailButton, _changeDifficultyButton, _difficultyText)
};
