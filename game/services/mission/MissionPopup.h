/*
 * Declares the mission popup, which shows what MissionData holds and passes the player's choices
 * to MissionController. It keeps no missions or current category itself, so its methods can run
 * again on each new answer.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class MissionCategoryScroller;
class MissionItemScroller;
class MissionWindow;

// The categories at the left; at the right the banner and the missions of the current one.
class MissionPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  // Valid only while the root window is a MissionWindow.
  MissionWindow& Window() const;
  void SetCategories(const CorvaneServer::MissionGetMissionCategoryListResponse& list);
  // Makes the category current, requests its missions and sets the header. With a refresh the old
  // rows are cleared before the answer comes.
  void Choose(const CorvaneServer::MissionCategoryResponse& category, bool withRefresh);
  void SetHeaderContents(const CorvaneServer::MissionCategoryResponse& category);
  // Also called with an absent list, while the missions of a newly tapped category are awaited.
  void SetMissions(const engine::Rec<CorvaneServer::MissionGetMissionListResponse>& list);
  engine::Routine ReceiveAll();

  engine::Ref<MissionCategoryScroller> _categoryScroller;
  engine::Ref<MissionItemScroller> _itemScroller;
  engine::Ref<ImageLoader> _bannerImageLoader;
  // Holds both date texts and is shown only when the category has both dates.
  engine::Ref<engine::SceneObject> _dateContainer;
  engine::Ref<engine::TextGraphic> _endDateText;
  engine::Ref<engine::TextGraphic> _receiveEndDateText;
  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<SimpleButton> _allReceiveButton;
  // Shown when there are no categories, or when the current one has no missions.
  engine::Ref<engine::SceneObject> _emptyObject;
  engine::Ref<engine::TextGraphic> _receivableText;
  std::string _receivableFormat;  // {0}: how many
  std::string _nothingReceivableText;
  // Filled in OnShow and not at initialization, because an incoming list at once leads to a
  // request for missions.
  engine::SubscriptionSlot _categories;
  FIELDS_ON(PopUp, _categoryScroller, _itemScroller, _bannerImageLoader, _dateContainer, _endDateText,
            _receiveEndDateText, _headerText, _allReceiveButton, _emptyObject, _receivableText, _receivableFormat,
            _nothingReceivableText)
};
