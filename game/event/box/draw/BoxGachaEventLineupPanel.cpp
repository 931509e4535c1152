/*
 * Builds the list of what one box holds. The panel's SetData drops the cells of the last call,
 * makes one cell for each entry under one of two roots, and adds up the totals for the headline on
 * the way. The panel's _isShowRemainCount decides whether cells tell what is left, whereas the
 * isShowProgress argument concerns the headline alone.
 */
#include "game/event/box/draw/BoxGachaEventLineupPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/ScrollView.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Common.h"
#include "game/widgets/item/ClientMoukoCell.h"

class BoxGachaEventItemCell : public CorvaneBehaviour {
public:
  void OnInitialization() override { _moukoCell->Initialization(); }
  void OnShow() override { _moukoCell->Show(); }

  void SetData(const CorvaneServer::BoxGachaEventItemResponse& item, bool isShowRemainCount) {
    _moukoCell->SetMouko(Define::ToMouko(item.BoxItem));
    _itemNameText->SetText(item.BoxItem->Name);
    // With 3 left of 10 this reads "3/10", or just "10" when the remainder is not shown.
    _resetCountText->SetText((isShowRemainCount ? std::to_string(item.RemainCount) + "/" : "") +
                             std::to_string(item.TotalCount));
    _resetItemObject->SetActive(item.CanResetItem);
    // Where the remainder is not shown, an item that has run out is not marked either.
    for (auto& object : _drawnObjects) object->SetActive(isShowRemainCount && item.RemainCount == 0);
  }

private:
  engine::Ref<ClientMoukoCell> _moukoCell;
  engine::Ref<engine::TextGraphic> _itemNameText, _resetCountText;
  engine::Ref<engine::SceneObject> _resetItemObject;
  std::vector<engine::Ref<engine::SceneObject>> _drawnObjects;  // none of it is left

  FIELDS_ON(CorvaneBehaviour, _moukoCell, _itemNameText, _resetCountText, _resetItemObject, _drawnObjects)
};

REGISTER(BoxGachaEventItemCell);
REGISTER(BoxGachaEventLineupPanel);

void BoxGachaEventLineupPanel::SetData(const BoxLineupRecord& lineup, bool isShowProgress) {
  // The exchange empties _itemList before the loop, so the new cells go into a list with no closed
  // ones in it.
  for (auto& cell : std::exchange(_itemList, {})) {
    cell->Hide();  // it stays until the end of the frame, and must take no room
    cell->Close();
  }
  int totalCount = 0;
  bool hasResetItem = false;
  for (const auto& item : lineup->BoxItemList) {
    auto cell = AddCorvaneBehaviour(_boxGachaItemTemplate, item->CanResetItem ? _resetItemRoot : _normalItemRoot);
    cell->SetData(*item, _isShowRemainCount);
    cell->Show();
    _itemList.push_back(cell);
    totalCount += item->TotalCount;
    hasResetItem |= item->CanResetItem;
  }
  // A single item that allows the reset is enough to show the heading and the root of that group.
  _resetItemInfoText->SetActive(hasResetItem);
  _resetItemRoot->SceneObject()->SetActive(hasResetItem);
  // Entries with totals of 5 and 3 put 8 after the slash; the number before it comes from
  // RemainCountOf.
  std::string progress = "<size=16>  " + std::to_string(BoxGachaEventData::RemainCountOf(lineup)) + "/" +
                         std::to_string(totalCount) + "</size>";
  _currentCountText->SetText(lineup->BoxName + "の交換ラインナップ" + (isShowProgress ? progress : ""));
  _scrollView->SetVerticalPosition(1);
}
