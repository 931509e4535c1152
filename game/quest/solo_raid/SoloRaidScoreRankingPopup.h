/*
 * A popup that is handed a whole score ranking response through SetData, and registers a list
 * scroller and a scene object as its fields on PopUp.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class SoloRaidRankingListScroller;

class SoloRaidScoreRankingPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  SoloRaidScoreRankingPopup& SetData(const engine::Rec<CorvaneServer::SoloRaidGetScoreRankingResponse>& ranking);

private:
  engine::Ref<SoloRaidRankingListScroller> _soloRaidRankingListScroller;
  engine::Ref<engine::SceneObject> _emptyObject;
  FIELDS_ON(PopUp, _soloRaidRankingListScroller, _emptyObject)
};
