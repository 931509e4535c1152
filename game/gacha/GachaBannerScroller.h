/*
 * Declares the scroller that shows the banner list, one cell for each record, and keeps the
 * buttons in one toggle group.
 */
#pragma once
#include "game/gacha/fwd.h"
#include "game/widgets/list/RowScroller.h"

// A banner for each machine, of which the selected one is on.
class GachaBannerScroller : public RowScroller {
public:
  void OnInitialization() override;
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_banners.size()); }

  void SetBannerData(const CorvaneServer::GachaGetGachaBannerListResponse& list);

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  engine::Ref<ToggleButtonGroup> _toggleButtonGroup;
  engine::Ref<GachaData> _gachaData;
  // The cell's data index points straight into this list, from 0 to size - 1.
  std::vector<engine::Rec<CorvaneServer::GachaBannerResponse>> _banners;
  FIELDS_ON(RowScroller, _toggleButtonGroup)
};
