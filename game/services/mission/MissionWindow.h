#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/net/records/fwd.h"

class MissionController;
class MissionData;
class MissionPopupScreen;

// Lives for one opening: it closes when its popup has gone.
class MissionWindow : public WindowBase {
public:
  using Category = engine::Rec<CorvaneServer::MissionCategoryResponse>;

  void OnInitialization() override;
  void OnShow() override;
  void OnNewDay() override;
  using WindowBase::Close;
  void Close() override;

  // Before Show. The window shows these categories and lowers the badges in these very records.
  void SetEventMissionData(const std::vector<Category>& missionCategoryList, bool isChallenge);
  // Before Show: it opens on that one.
  void SetCurrentMissionCategory(const Category& category);
  // The sum of the badges, once, if anything was received.
  engine::Stream<int> OnClosedAfterReceivedAsObservable() const { return _onClosedAfterReceived; }

  engine::Ref<::MissionData> MissionData();
  engine::Ref<::MissionController> MissionController();
  engine::Ref<::MissionPopupScreen> MissionPopupScreen();

private:
  engine::Subject<int> _onClosedAfterReceived;
  engine::SubscriptionSlot _closing;
  FIELDS_ON(WindowBase)
};
