#pragma once
#include "game/arena/fwd.h"
#include "game/framework/component/CorvaneBehaviour.h"

// One week of the player's; hyphens for one without a battle.
class SabbathRecordHistoryCell : public CorvaneBehaviour {
public:
  void OnInitialization() override;

  void SetData(const engine::Rec<CorvaneServer::SabbathRecordResponse>& record);

private:
  engine::Ref<ImageLoader> _rankImageLoader;
  engine::Ref<engine::TextGraphic> _rankText, _scoreText, _attackRateText, _defenceRateText;

  FIELDS_ON(CorvaneBehaviour, _rankImageLoader, _rankText, _scoreText, _attackRateText, _defenceRateText)
};
