#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The drops of one depth, as many as its layout has cells.
class QuestStageDropInfoCell : public ComponentUiBase {
public:
  void SetData(const engine::Rec<CorvaneServer::QuestSelectorWeekdayStageRewardResponse>& depth);
  QuestStageDropInfoCell& SetAlternateBg(bool isShown);

private:
  engine::Ref<engine::TextGraphic> _stageNumberText;
  std::vector<engine::Ref<ClientMoukoCell>> _clientMoukoCells;
  engine::Ref<engine::SceneObject> _alternateBg;
  FIELDS_ON(ComponentUiBase, _stageNumberText, _clientMoukoCells, _alternateBg)
};
