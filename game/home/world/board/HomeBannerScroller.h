/*
 * The data source behind the banner list: the list asks it for the number, width and content of
 * the cells, and DataList is what it answers from.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/home/world/board/HomeBannerCellData.h"
#include "game/widgets/fwd.h"

class HomeBannerCellView;

// The pages of the board, side by side. They cannot be dragged.
class HomeBannerScroller : public ComponentUiBase, public engine::ListSource {
public:
  engine::Ref<CorvaneEnhancedScroller> Scroller;
  engine::Ref<::HomeBannerCellView> HomeBannerCellView;  // a template
  // Change it through Refresh, which also reloads the list; otherwise the cells keep showing the
  // old pages.
  std::vector<HomeBannerCellData> DataList;

  using ComponentUiBase::Refresh;
  void OnInitialization() override;
  void OnShow() override;

  void Refresh(std::vector<HomeBannerCellData> dataList);
  engine::Stream<HomeBannerCellData> OnClickBannerAsObservable() const { return _onClickBannerSubject; }

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(DataList.size()); }
  // Every page is as wide as the template.
  float GetCellViewSize(engine::ListView&, int) override { return _cellViewWidth; }
  engine::Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int cellIndex) override;

private:
  // Stays 0 until OnInitialization has measured the template.
  float _cellViewWidth = 0;
  engine::Subject<HomeBannerCellData> _onClickBannerSubject;
  FIELDS_ON(ComponentUiBase, Scroller, HomeBannerCellView)
};
