#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/CorvaneBehaviour.h"

// One line of the daily bonus: a thing, or the factor of the score.
class SabbathDailyBonusCell : public CorvaneBehaviour {
public:
  void OnInitialization() override;

  void SetData(const ItemRecord& item);
  void SetScoreCoefficient(const std::string& rewardName, const std::string& scoreCofficient);

private:
  engine::Ref<engine::TextGraphic> _nameText;
  // A layout may lack either.
  engine::Ref<ClientMoukoCell> _rewardCell;
  engine::Ref<engine::TextGraphic> _rewardText;

  FIELDS_ON(CorvaneBehaviour, _nameText, _rewardCell, _rewardText)
};
