/*
 * Declares the cell for one rank's victory reward, which SabbathVictoryPointPopup creates from a
 * prefab and fills straight away through SetData.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/CorvaneBehaviour.h"

// What a win brings in one rank.
class SabbathVictoryPointCell : public CorvaneBehaviour {
public:
  void OnInitialization() override;

  void SetData(const engine::Rec<CorvaneServer::SabbathVictoryRewardResponse>& data);

private:
  engine::Ref<ImageLoader> _rankImageLoader;
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<ClientMoukoCell> _rewardCell;

  FIELDS_ON(CorvaneBehaviour, _rankImageLoader, _nameText, _rewardCell)
};
