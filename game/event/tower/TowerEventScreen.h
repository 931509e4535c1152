#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class TowerEventQuestListScrollerPanel;
class TowerEventWindow;

// The tower before its world, whose camera draws the whole canvas while this screen lives. Ready when the banner, the
// tower's two pictures and the world have come or failed.
class TowerEventScreen : public QuestPart<ScreenBase, TowerEventWindow> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;
  // Leaves for the opening or the ending when one is due.
  void SetData(const engine::Rec<CorvaneServer::TowerTopResponse>& top);

private:
  static constexpr int LoadAssetCompleteCount = 4;

  void LoadImages(const CorvaneServer::TowerTopResponse& top);
  void CreateBackground();
  void CountLoadedAsset();
  void ShowDifficulty(const CorvaneServer::TowerTopResponse& top);
  void ShowTexts(const CorvaneServer::TowerTopResponse& top);

  engine::Ref<ImageLoader> _bannerImage, _specialScheduleImage;
  engine::Ref<ImageLoader> _towerTopImage, _towerBodyImage;  // unseen: the rows show their pictures
  engine::Ref<TowerEventQuestListScrollerPanel> _questScrollerPanel;
  engine::Ref<engine::SceneObject> _towerBgAsset;
  engine::Ref<CorvaneComboBox> _difficultyDropDown;
  engine::Ref<engine::Sprite> _dropDownArrow;
  engine::Ref<engine::TextGraphic> _resetTimeText, _resetTimeUnitText, _currentFloorText;
  engine::Ref<engine::SceneObject> _floorTextInfo;
  engine::Ref<SimpleButton> _firstRewardButton, _captureInfoButton;
  int _loadedAssetCount = 0;
  bool _isBgLoaded = false;  // or on its way
  engine::SubscriptionSlot _filling;

  FIELDS_ON(ScreenBase, _bannerImage, _specialScheduleImage, _towerTopImage, _towerBodyImage, _questScrollerPanel,
            _difficultyDropDown, _dropDownArrow, _resetTimeText, _resetTimeUnitText, _currentFloorText, _floorTextInfo,
            _firstRewardButton, _captureInfoButton)
};
