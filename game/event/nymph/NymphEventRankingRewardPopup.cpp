#include "game/event/nymph/NymphEventRankingRewardPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Events.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/list/CorvaneCellViewBase.h"
#include "game/widgets/list/RowScroller.h"

class NymphEventRankingRewardCellView : public CorvaneCellViewBase {
public:
  void SetData(const CorvaneServer::NymphEventRankRewardResponse& band) {
    bool isRange = band.RankRangeMin != band.RankRangeMax;
    _enDashObject->SetActive(isRange);
    _underRankingText->SceneObject()->SetActive(isRange);
    _upRankingText->SetText(std::to_string(band.RankRangeMin));
    _underRankingText->SetText(std::to_string(band.RankRangeMax));
    _borderPointText->SetText(std::to_string(band.BorderPoint));
    _moukoListPanel->Initialization();
    _moukoListPanel->SetMoukoList(ToMoukoList(band.RewardList));
    _moukoListPanel->Show();
  }

private:
  engine::Ref<engine::TextGraphic> _upRankingText, _underRankingText, _borderPointText;
  engine::Ref<engine::SceneObject> _enDashObject;
  engine::Ref<ClientMoukoListPanel> _moukoListPanel;

  FIELDS_ON(CorvaneCellViewBase, _upRankingText, _underRankingText, _borderPointText, _enDashObject, _moukoListPanel)
};

class NymphEventRankingRewardListScroller : public RowScroller {
public:
  void SetData(const std::vector<engine::Rec<CorvaneServer::NymphEventRankRewardResponse>>& bands) {
    _data = bands;
    Refresh();
  }
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override {
    dynamic_cast<NymphEventRankingRewardCellView&>(cell).SetData(*_data[dataIndex]);
  }

  std::vector<engine::Rec<CorvaneServer::NymphEventRankRewardResponse>> _data;

  FIELDS_ON(RowScroller)
};

REGISTER(NymphEventRankingRewardCellView);
REGISTER(NymphEventRankingRewardListScroller);
REGISTER(NymphEventRankingRewardPopup);

void NymphEventRankingRewardPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_nymphEventRankingRewardListScroller});
}

NymphEventRankingRewardPopup& NymphEventRankingRewardPopup::SetData(
    const CorvaneServer::NymphEventGetRankRewardListResponse& bands) {
  _nymphEventRankingRewardListScroller->SetData(bands.RewardList);
  return *this;
}
