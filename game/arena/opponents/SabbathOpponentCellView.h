#pragma once
#include "game/arena/parts/SabbathUserCellView.h"

// An opponent with her defence, and the button or the mark of a victory.
class SabbathOpponentCellView : public SabbathUserCellView {
public:
  // For who listens to the button; the next row replaces them.
  engine::SubscriptionSlot OnEnabledClickDisposable, OnDisabledClickDisposable;

  void SetData(const SabbathUserRecord& opponent);
  const engine::Ref<SimpleButton>& BattleButton() const { return _battleButton; }

private:
  std::vector<engine::Ref<SabbathThumbnailCell>> _dressCellList;
  engine::Ref<SimpleButton> _battleButton;
  engine::Ref<engine::SceneObject> _victoryObject, _beatenFace, _blockedIcon;

  FIELDS_ON(SabbathUserCellView, _dressCellList, _battleButton, _victoryObject, _beatenFace, _blockedIcon)
};
