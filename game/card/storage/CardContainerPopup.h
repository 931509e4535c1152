#pragma once
#include "game/framework/popup/PopUp.h"

class CardContainerGroupData;
class CardContainerThumbnailPanel;

// The player's cards beside the stored ones. Ticking stops where the other side would be full.
class CardContainerPopup : public PopUp {
public:
  // What the ticks of one side allow.
  struct Move {
    bool IsPossible = false;
    bool IsTargetFull = false;  // else it only lacks ticks
    bool IsLimit = false;       // no more may be ticked
  };
  static Move JudgeMove(int tickedCount, int targetCount, int targetLimit);

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

private:
  void UpdateMoves();
  // These two serve both buttons; `isPull` says which.
  void TapMove(bool isPull);
  engine::Routine MoveCards(bool isPull);

  engine::Ref<CardContainerThumbnailPanel> _outContainerCardThumbnailPanel, _inContainerCardThumbnailPanel;
  engine::Ref<SimpleButton> _pushContainerButton, _pullContainerButton;
  engine::Ref<engine::TextGraphic> _pushContainerButtonText, _pullContainerButtonText;
  engine::Ref<CardContainerGroupData> _data;
  Move _push, _pull;
  FIELDS_ON(PopUp, _outContainerCardThumbnailPanel, _inContainerCardThumbnailPanel, _pushContainerButton,
            _pullContainerButton, _pushContainerButtonText, _pullContainerButtonText)
};
