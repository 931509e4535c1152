/*
 * A scroller with one row for each reward level, and the view of such a row. DataList is the
 * single source for both the row count and the contents.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"
#include "game/widgets/list/RowScroller.h"

using KizunaRewardCellData = engine::Rec<CorvaneServer::CharacterKizunaRewardListResponse>;

// One level of the bond, with its first two rewards.
class KizunaRewardCellView : public CorvaneCellViewBase {
public:
  void SetData(const KizunaRewardCellData& data);

private:
  engine::Ref<engine::SceneObject> _getObject1, _getObject2;
  engine::Ref<engine::TextGraphic> _rewardName;
  engine::Ref<::ClientMoukoCell> _mouko1, _mouko2;

  FIELDS_ON(CorvaneCellViewBase, _getObject1, _getObject2, _rewardName, _mouko1, _mouko2)
};

class KizunaRewardScroller : public RowScroller {
public:
  std::vector<KizunaRewardCellData> DataList;

  using RowScroller::Refresh;
  // Without the using line above, this overload would hide the base's Refresh(), which OnShow
  // calls.
  void Refresh(std::vector<KizunaRewardCellData> list);
  void OnShow() override { Refresh(); }
  // Must match DataList, since FillCell uses the row number as an index into it unchecked.
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(DataList.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  FIELDS_ON(RowScroller)
};
