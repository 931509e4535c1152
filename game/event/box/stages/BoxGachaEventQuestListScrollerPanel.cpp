/*
 * Shows a list of stages with two buttons that open popups. The panel's SetData passes the stages
 * to the scroller, which keeps a copy and fills its cells from that by index, and stores the bonus
 * cards until their button is clicked.
 */
#include "game/event/box/stages/BoxGachaEventQuestListScrollerPanel.h"

#include "game/event/box/stages/BoxGachaEventQuestStageCellView.h"
#include "game/event/box/stages/BoxGachaEventSpecialEffectCardInfoPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/quest/drops/QuestDropDetailPopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/list/RowScroller.h"

// Gives each row its stage and also the event window, which the row needs to play episodes.
class BoxGachaEventQuestStageListScroller : public RowScroller {
public:
  void SetStageData(const std::vector<BoxStageRecord>& stageData) {
    constexpr float scrollTime = 0.5f;
    _data = stageData;
    Refresh();
    // Comes after Refresh, so that the scroll to the bottom runs over the new rows.
    Scroller->JumpToBottom(engine::ListTween::EaseOutQuad, scrollTime);
  }
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override {
    // The cast to a reference throws std::bad_cast if the list hands over another kind of cell.
    dynamic_cast<BoxGachaEventQuestStageCellView&>(cell).SetData(_data[dataIndex],
                                                                 engine::As<BoxGachaEventWindow>(RootWindow));
  }

  // The cell count and FillCell both rest on this copy, so an index within the count is valid
  // here.
  std::vector<BoxStageRecord> _data;

  FIELDS_ON(RowScroller)
};

REGISTER(BoxGachaEventQuestStageListScroller);
REGISTER(BoxGachaEventQuestListScrollerPanel);

void BoxGachaEventQuestListScrollerPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_stageListScroller, _specialEffectCardButton, _dropDetailButton});
  _dropDetailButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(Popups().QuestDropDetailPopup()).Show(); });
  _specialEffectCardButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    // _cardList is read at the click, so the popup gets the cards of the latest SetData although
    // the handler was subscribed earlier.
    Common::PopUp().Custom(EventPopups().BoxGachaEventSpecialEffectCardInfoPopup).SetData(_cardList).Show();
  });
}

// The card button is left out, because SetData shows or hides it depending on whether there are
// cards.
void BoxGachaEventQuestListScrollerPanel::OnShow() { ShowUis({_stageListScroller, _dropDetailButton}); }

void BoxGachaEventQuestListScrollerPanel::SetData(const std::vector<BoxStageRecord>& stageList,
                                                  const std::vector<BoxBonusCardRecord>& cardList) {
  _stageListScroller->SetStageData(stageList);
  _cardList = cardList;
  _specialEffectCardButton->SetVisible(!cardList.empty());
}
