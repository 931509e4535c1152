#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

// The current stage, the deck, and the start: Prefab/quest/unit_select_panel. It works in any window that starts
// quests; raids and events replace its hooks.
class QuestUnitSelectPanel : public QuestPart<SimplePanel> {
public:
  engine::Ref<SimpleButton> BattleStartButton;
  engine::Ref<engine::TextGraphic> StaminaText;
  bool IsMovingToBattle = false;  // the stage's initialisation has been sent

  using SimplePanel::Show;
  void Initialization() override;
  void Show() override;

protected:
  struct Price {
    int Cost = 0, Owned = 0;
  };

  // After the deck has been saved.
  virtual void GoToBattle();
  virtual void SetStageData(const QuestStageRecord& stage);
  virtual void OnFinishedLoadDeck();
  virtual bool IsNotEnoughStamina();
  // What the start takes, and how much of that the player has: stamina.
  virtual Price CurrentPrice();

  const engine::Ref<engine::TextGraphic>& StageNameText() const { return _stageNameText; }
  CardRecords MainCards() const;
  void SaveDeckAndGo();
  bool IsEmptyDeck() const { return MainCards().empty(); }
  // The callback comes when the scene begins to change. After a refusal the start lives again.
  void ExecuteInitializeStage(bool isDemo, engine::Callback callBack);
  // Only for the first stage.
  void SelectDeckByStage(const QuestStageRecord& stage);
  void SetEnemyInfoPopup(const QuestStageRecord& stage);
  void MoveToBattleScene(CorvaneServer::QuestKind questKind);
  void PlayRandomDeckVoice();
  // Where an episode that follows the battle returns to.
  virtual void SetTransitionCodeForAfterBattle();
  void OfferStaminaRecovery();

private:
  engine::Routine OpenEnemyInfo();
  void ShowStaminaLeft();

  engine::Ref<engine::TextGraphic> _stageNameText;
  engine::Ref<engine::TextGraphic> _staminaLeftText;  // may be missing
  engine::Ref<QuestDeckViewPanel> _deckViewPanel;
  engine::Ref<SimpleButton> _enemyInfoButton;
  bool _isLoadedDefaultDeck = false;
  FIELDS_ON(SimplePanel, BattleStartButton, StaminaText, _stageNameText, _staminaLeftText, _deckViewPanel,
            _enemyInfoButton)
};
