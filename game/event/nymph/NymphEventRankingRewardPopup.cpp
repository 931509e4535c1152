/*
 * Fills a popup with rows for the reward bands in the server's answer. SetData passes the bands to
 * the scroller together with the cell class, and a cell writes its band's places, border points
 * and rewards. Both helper classes stay here, as the header needs only the scroller's name.
 */
#include "game/event/nymph/NymphEventRankingRewardPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Events.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/list/CorvaneCellViewBase.h"
#include "game/widgets/list/FilledScroller.h"

class NymphEventRankingRewardCellView : public CorvaneCellViewBase {
public:
  void SetData(const engine::Rec<CorvaneServer::NymphEventRankRewardResponse>& band) {
    // A band from 4 to 10 shows both numbers and the dash; a band from 1 to 1 shows just the upper
    // number. Both outcomes are set explicitly, so filling a cell again leaves nothing over from
    // the band before.
    bool isRange = band->RankRangeMin != band->RankRangeMax;
    _enDashObject->SetActive(isRange);
    _underRankingText->SceneObject()->SetActive(isRange);
    _upRankingText->SetText(std::to_string(band->RankRangeMin));
    _underRankingText->SetText(std::to_string(band->RankRangeMax));
    _borderPointText->SetText(std::to_string(band->BorderPoint));
    _moukoListPanel->Initialization();
    _moukoListPanel->SetMoukoList(ToMoukoList(band->RewardList));
    _moukoListPanel->Show();
  }

private:
  engine::Ref<engine::TextGraphic> _upRankingText, _underRankingText, _borderPointText;
  engine::Ref<engine::SceneObject> _enDashObject;
  engine::Ref<ClientMoukoListPanel> _moukoListPanel;

  FIELDS_ON(CorvaneCellViewBase, _upRankingText, _underRankingText, _borderPointText, _enDashObject, _moukoListPanel)
};

class NymphEventRankingRewardListScroller : public FilledScroller {
  FIELDS_ON(FilledScroller)
};

REGISTER(NymphEventRankingRewardCellView);
REGISTER(NymphEventRankingRewardListScroller);
REGISTER(NymphEventRankingRewardPopup);

void NymphEventRankingRewardPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_nymphEventRankingRewardListScroller});
}

NymphEventRankingRewardPopup& NymphEventRankingRewardPopup::SetData(
    const CorvaneServer::NymphEventGetRankRewardListResponse& bands) {
  _nymphEventRankingRewardListScroller->SetRows<NymphEventRankingRewardCellView>(bands.RewardList);
  return *this;
}
