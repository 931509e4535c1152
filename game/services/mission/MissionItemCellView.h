/*
 * Declares the mission row and the two types that SetData works with: the actions for its buttons
 * and the look for its state. The row decides nothing about receiving; it reports the click and is
 * filled again when new data comes.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// One mission: how far the player is, what it pays, and whether it has paid.
class MissionItemCellView : public CorvaneCellViewBase {
public:
  // What the row's owner does on a click. The row keeps copies of both until it is filled again.
  struct Actions {
    engine::Callback Receive;
    engine::Callback ShowDetail;
  };
  // The row in one of its three states.
  struct Look {
    engine::Ref<engine::Sprite> Face;
    engine::Ref<engine::Sprite> Medal;
    // Goes on the image of the progress gauge.
    engine::Ref<engine::Sprite> Bar;
    engine::Color DescriptionColor;
    // Colours the achieved count alone; the goal count keeps its own colour.
    engine::Color CountColor;
    FIELDS(Face, Medal, Bar, DescriptionColor, CountColor)
  };

  // May be called again on the same row, with another mission or the same one.
  void SetData(const CorvaneServer::MissionResponse& mission, const Actions& actions);

private:
  void SetLook(const Look& look);
  void SetProgress(int achieved, int goal);
  void UpdateReward(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& rewardResponseList,
                    bool isGotReward);

  engine::Ref<engine::TextGraphic> _descriptionText;
  engine::Ref<ImageLoader> _missionIcon;
  engine::Ref<engine::SceneObject> _clearIcon;
  engine::Ref<SimpleGauge> _progressGauge;  // of a total of 1
  engine::Ref<engine::TextGraphic> _achievedCountText;
  engine::Ref<engine::TextGraphic> _goalCountText;
  engine::Ref<SimpleButton> _detailButton;
  // Their number is the most rewards a row can show; those without a reward are hidden.
  std::vector<engine::Ref<::ClientMoukoCell>> _rewardCells;
  std::vector<engine::Ref<engine::SceneObject>> _gotIcons;  // one for each of those
  engine::Ref<SimpleButton> _receiveButton;
  engine::Ref<engine::TextGraphic> _receiveButtonText;
  engine::Ref<engine::Image> _face;
  engine::Ref<engine::Image> _medal;
  // In the order a mission goes through them: unfinished, finished with the reward waiting, reward
  // taken.
  Look _openLook, _clearLook, _gotLook;
  // The clicks of the mission now shown, cleared at the start of the next connection.
  engine::Subscriptions _clicks;
  FIELDS_ON(CorvaneCellViewBase, _descriptionText, _missionIcon, _clearIcon, _progressGauge, _achievedCountText,
            _goalCountText, _detailButton, _rewardCells, _gotIcons, _receiveButton, _receiveButtonText, _face, _medal,
            _openLook, _clearLook, _gotLook)
};
