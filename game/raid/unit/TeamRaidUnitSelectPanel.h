#pragma once
#include "game/quest/start/QuestUnitSelectPanel.h"
#include "game/raid/fwd.h"

// Shows one of three starts, by what the day has left.
class TeamRaidUnitSelectPanel : public QuestUnitSelectPanel {
public:
  enum class ButtonState { Main, Demo, CarryOver };

  using QuestUnitSelectPanel::Show;
  void Initialization() override;
  void Show() override;

protected:
  void GoToBattle() override;
  void SetStageData(const QuestStageRecord& stage) override;
  void OnFinishedLoadDeck() override;
  bool IsNotEnoughStamina() override;

private:
  void ChooseStart();
  const engine::Ref<SimpleButton>& StartButton() const;
  // Whether a main card of the deck has fought today.
  bool IsContainsLimitedCard() const;
  // Null when the battle can start.
  const char* Obstacle();

  engine::Ref<SimpleButton> _demoBattleStartButton, _carryOverBattleStartButton;
  engine::Ref<engine::TextGraphic> _carryOverCountText;
  ButtonState _buttonState = ButtonState::Main;
  FIELDS_ON(QuestUnitSelectPanel, _demoBattleStartButton, _carryOverBattleStartButton, _carryOverCountText)
};
