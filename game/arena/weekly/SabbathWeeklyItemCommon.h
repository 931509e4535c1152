#pragma once
#include "engine/stream/Routine.h"
#include "engine/stream/Subject.h"
#include "game/widgets/item/ClientMoukoCell.h"

// One thing of the reward: unseen until it grows.
class SabbathWeeklyItemCommon : public ClientMoukoCell {
public:
  void OnInitialization() override;

  void ShowWithDelayFrame(int delayFrame);
  // Its flash comes when all have grown, and the stream speaks with it. The number counts from 0.
  engine::Stream<> SetEffectAnimation(int countItem, int delayNextFrame, int numSelf);
  // And goes.
  void OnShrinkImage();

private:
  engine::Routine GrowLater(int delayFrame);

  int _scaleFrame = 1, _delayEffectFrame = 1;
  engine::Ref<engine::Transform> _itemObject;
  engine::Run _growing;
  engine::Subject<> _flashed;

  FIELDS_ON(ClientMoukoCell, _scaleFrame, _delayEffectFrame, _itemObject)
};
