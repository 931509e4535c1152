/*
 * Supplies the list widget with banner cells and passes their taps on as one stream of page data.
 * Refresh replaces the pages and has the list ask for them again.
 */
#include "game/home/world/board/HomeBannerScroller.h"

#include "engine/ui/ScrollView.h"
#include "game/home/world/board/HomeBannerCellView.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(HomeBannerScroller);

void HomeBannerScroller::OnInitialization() {
  // Measured before the list gets its delegate, since GetCellViewSize answers with it.
  _cellViewWidth = HomeBannerCellView->RectTransform()->Rect().Width;
  Scroller->SetDelegate(*this);
  Scroller->ScrollView()->SetHorizontal(false);
}

void HomeBannerScroller::OnShow() { Scroller->ReloadData(); }

void HomeBannerScroller::Refresh(std::vector<HomeBannerCellData> dataList) {
  DataList = std::move(dataList);
  Scroller->ReloadData();
}

engine::Ref<engine::ListCell> HomeBannerScroller::GetCellView(engine::ListView& list, int dataIndex, int) {
  auto cell = engine::As<::HomeBannerCellView>(list.TakeCell(HomeBannerCellView));
  const HomeBannerCellData& page = DataList[dataIndex];
  cell->SetData(page);
  // The page is captured as a copy, because Refresh may replace DataList while the cell lives. The
  // slot keeps a reused cell from reporting its former page too.
  cell->BannerButtonDisposable.Subscribe(cell->BannerButton->OnClickAsObservable(), *this,
                                         [this, page] { _onClickBannerSubject.Next(page); });
  return cell;
}
