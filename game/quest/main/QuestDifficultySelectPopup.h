/*
 * A popup that its caller fills through chained setters before showing it. The difficulty in force
 * and the one picked are held apart, and the pick reaches the controller when the player confirms
 * it.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/quest/QuestPart.h"

// Changes the difficulty of the current chapter.
class QuestDifficultySelectPopup : public QuestPart<PopUp> {
public:
  using Difficulty = CorvaneServer::QuestDifficultyKind;

  // Ties a toggle to its difficulty. A toggle is judged by Kind, not by its position in the list.
  struct DifficultyToggle {
    engine::Ref<ToggleButton> Body;
    Difficulty Kind{};
    FIELDS(Body, Kind)
  };

  void OnInitialization() override;
  void OnShow() override;
  QuestDifficultySelectPopup& SetCurrentDifficulty(Difficulty difficulty);
  QuestDifficultySelectPopup& SetSelectableDifficulty(const std::vector<Difficulty>& difficulties);

private:
  void Select(Difficulty difficulty);
  void RefreshToggle(const DifficultyToggle& toggle);
  void Execute();

  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<engine::TextGraphic> _infoText;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  std::vector<DifficultyToggle> _difficultyToggles;
  // A kind that is missing here gets a disabled toggle, unless it is the current one.
  std::vector<Difficulty> _selectableDifficultyList;
  Difficulty _currentDifficulty{}, _selectedDifficulty{};
  FIELDS_ON(PopUp, _executeButton, _infoText, _toggleGroup, _difficultyToggles)
};
