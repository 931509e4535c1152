/*
 * Shows rankings in tabs, each a toggle button paired with its own list. SetData hands out the
 * rankings by position, OnShow opens the first tab, and ShowTab leaves one list visible and moves
 * it to the player's own row. The lists find that row by comparing user ids with the one in
 * PlayerPrefs.
 */
#include "game/event/nymph/NymphEventRankingPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Events.h"
#include "game/net/records/Profiles.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/list/CorvaneCellViewBase.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/list/RowScroller.h"
#include "game/widgets/picture/ImageLoader.h"

class NymphEventRankingCellView : public CorvaneCellViewBase {
public:
  void SetData(const CorvaneServer::NymphEventUserRankResponse& entry, bool isMyData) {
    _userIcon->SetAnimation(false).Load(entry.UserInfo->UserIconAssetName);
    _lvText->SetText(std::to_string(entry.UserInfo->UserLv));
    _nameText->SetText(entry.UserInfo->UserName);
    _akaText->SetText(Define::DisplayAka(entry.UserInfo));
    _rankText->SetText(std::to_string(entry.Point));
    _rankingText->SetText(std::to_string(entry.Rank));
    // White is set explicitly, so a cell that once showed the player's entry does not keep that
    // colour when it is filled with another.
    _rankingText->SetColor(isMyData ? _myRankingColor : engine::Color::White());
    _myRowObject->SetActive(isMyData);
  }

private:
  engine::Ref<ImageLoader> _userIcon;
  engine::Ref<engine::TextGraphic> _rankingText, _lvText, _nameText, _akaText;
  engine::Ref<engine::TextGraphic> _rankText;  // the points
  engine::Color _myRankingColor;
  engine::Ref<engine::SceneObject> _myRowObject;

  FIELDS_ON(CorvaneCellViewBase, _userIcon, _rankingText, _lvText, _nameText, _akaText, _rankText, _myRankingColor,
            _myRowObject)
};

class NymphEventRankingListScroller : public RowScroller {
public:
  void SetRankingData(const std::vector<engine::Rec<CorvaneServer::NymphEventUserRankResponse>>& ranking) {
    _data = ranking;
    Refresh();
  }
  void JumpToMyData() {
    // A player who is not in the ranking leaves the list where it is. The jump goes by position,
    // not rank: a match in the fifth entry gives index 4.
    auto mine = std::ranges::find_if(_data, IsMyData);
    if (mine != _data.end()) Scroller->JumpToDataIndex(static_cast<int>(mine - _data.begin()));
  }
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  // Used by both the jump and the row's mark, so the two agree on which entry is the player's.
  static bool IsMyData(const engine::Rec<CorvaneServer::NymphEventUserRankResponse>& entry) {
    return entry->UserInfo->UserId == Common::PlayerPrefs().MyUserId();
  }
  void FillCell(engine::ListCell& cell, int dataIndex) override {
    dynamic_cast<NymphEventRankingCellView&>(cell).SetData(*_data[dataIndex], IsMyData(_data[dataIndex]));
  }

  std::vector<engine::Rec<CorvaneServer::NymphEventUserRankResponse>> _data;

  FIELDS_ON(RowScroller)
};

REGISTER(NymphEventRankingCellView);
REGISTER(NymphEventRankingListScroller);
REGISTER(NymphEventRankingPopup);

void NymphEventRankingPopup::OnInitialization() {
  for (const ButtonPanelHolder& holder : _buttonPanelList) {
    SetParentAndRootAndInitializationUis(*this, {holder.Button, holder.Panel});
    holder.Button->FreezeInteraction = true;
    // The holder is captured by value, so the handler has its own copy of the pair once the loop
    // is over.
    holder.Button->OnEnabledClickAsObservable().Subscribe(*this, [this, holder] { ShowTab(holder); });
  }
}

// front() needs the layout to have at least one tab.
void NymphEventRankingPopup::OnShow() { ShowTab(_buttonPanelList.front()); }

void NymphEventRankingPopup::ShowTab(const ButtonPanelHolder& shown) {
  for (const ButtonPanelHolder& holder : _buttonPanelList) {
    // Tabs are told apart by their panels, so each needs its own; two sharing one would both
    // appear selected.
    bool isShown = holder.Panel == shown.Panel;
    holder.Button->SetState(isShown ? ToggleButtonState::Selected : ToggleButtonState::Default);
    holder.Panel->SetVisible(isShown);
  }
  // Comes once the panel is visible, and again at each choice of a tab, so an earlier scroll
  // position gives way to the player's row if there is one.
  shown.Panel->JumpToMyData();
}

NymphEventRankingPopup& NymphEventRankingPopup::SetData(
    const CorvaneServer::NymphEventGetRankingListResponse& rankings) {
  // Stops at the shorter list: of 3 rankings for 2 tabs the third is not shown, and a single
  // ranking leaves the second tab as it was.
  for (size_t i = 0; i < std::min(rankings.RankingList.size(), _buttonPanelList.size()); i++) {
    _buttonPanelList[i].Panel->SetRankingData(rankings.RankingList[i]->UserRankList);
  }
  return *this;
}
