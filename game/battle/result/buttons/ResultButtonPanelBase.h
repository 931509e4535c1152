#pragma once
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/widgets/button/SimpleButton.h"

// The ways out of a result. It stays until one of them is taken.
class ResultButtonPanelBase : public BattleResultPanelBase {
public:
  // The start screen of a stage of the same chapter or event; for an empty id the list of its stages.
  static std::string GetTransitionCode(const StageData& stage, const std::string& stageId = "");

  engine::Routine PlaySequence() override;

protected:
  // On auto quest.
  virtual void AgainBattle() {}

  void Offer(SimpleButton& button, engine::Action action, bool isOffered = true);
  void OfferCode(SimpleButton& button, const std::string& code, bool isOffered = true);
  // Only one at a time is asked for.
  void InitializeStage(int deckNumber, const std::string& stageId, engine::Action enter);
  // The same stage with the same deck.
  void ExecuteInitializeStage();
  bool HasStamina() const;
  // In its row, which hides while the price is not known.
  void ShowCost(engine::TextGraphic& text, int cost) const;
  // Ends auto quest.
  void OfferStaminaRecovery();

private:
  // Not without the list of stages: it names the deck and the price.
  bool IsStageKnown() const;

  bool _isStarting = false;
  FIELDS_ON(BattleResultPanelBase)
};
