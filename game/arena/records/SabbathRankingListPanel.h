/*
 * Declares the panel for one ranking. It stores no list itself, since the rows and the own record
 * go to the scroller.
 */
#pragma once
#include "game/arena/fwd.h"
#include "game/framework/component/SimplePanel.h"

class SabbathListScroller;

class SabbathRankingListPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

  // The best first.
  void SetRankingList(const SabbathUserRecords& ranking);

private:
  engine::Ref<SabbathListScroller> _sabbathRankingListScroller;

  FIELDS_ON(SimplePanel, _sabbathRankingListScroller)
};
