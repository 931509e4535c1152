#pragma once
#include "game/arena/parts/SabbathUserCellView.h"

// A past battle: against whom, on which side, and its end.
class SabbathAttackHistoryCellView : public SabbathUserCellView {
public:
  void SetData(const SabbathUserRecord& battle);

private:
  engine::Ref<engine::SceneObject> _attackImageObject, _defenceImageObject;
  engine::Ref<engine::SceneObject> _victoryImageObject, _loseImageObject, _drawImageObject;

  FIELDS_ON(SabbathUserCellView, _attackImageObject, _defenceImageObject, _victoryImageObject, _loseImageObject,
            _drawImageObject)
};
