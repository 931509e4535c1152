/*
 * Declares the popup of one lottery, which holds its texts, reward cells and draw button along
 * with the show it plays and the controller it asks.
 */
#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class LotteryController;
class LotteryDirectionController;
class LotteryRewardItem;

class LotteryPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  LotteryPopup& SetData(const CorvaneServer::LotteryDetailResponse& response);

private:
  // Lists the special prizes already won, and hides their container when there are none.
  void SetGotSpecialItem(const std::vector<engine::Rec<CorvaneServer::LotteryGotSpecialRewardItemResponse>>& list);
  // Runs from the click on the button to the refilled popup.
  engine::Routine Draw();

  engine::Ref<ImageLoader> _bannerImage;
  engine::Ref<engine::TextGraphic> _headerText, _startDateText, _endDateText, _ownTicketText, _cautionText;
  engine::Ref<SimpleButton> _drawButton;
  engine::Ref<engine::SceneObject> _specialItemContainer;
  std::vector<engine::Ref<engine::TextGraphic>> _specialItemTexts;
  // A fixed set of cells, filled anew by SetData.
  std::vector<engine::Ref<LotteryRewardItem>> _rewardItems;
  engine::Ref<engine::ScrollView> _scrollView;
  engine::Ref<LotteryDirectionController> _direction;  // a template until the popup has made its own from it
  // Taken from the root window on initialization.
  engine::Ref<LotteryController> _controller;
  FIELDS_ON(PopUp, _bannerImage, _headerText, _startDateText, _endDateText, _ownTicketText, _cautionText, _drawButton,
            _specialItemContainer, _specialItemTexts, _rewardItems, _scrollView, _direction)
};
