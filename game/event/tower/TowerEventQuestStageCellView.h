/*
 * Declares a section of the tower and the data that fills it. The scroller builds one
 * TowerCellData per row of floors and passes it to SetData of the cell that shows the row.
 */
#pragma once
#include "game/framework/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

class TowerEventWindow;
class TowerStageButton;

using TowerFloor = engine::Rec<CorvaneServer::TowerStageResponse>;

struct TowerCellData {
  std::vector<TowerFloor> StageList;  // the highest first
  engine::Ref<WindowBase> RootWindow;
  // In a tower of a single row both are true.
  bool IsTowerTop = false, IsTowerBottom = false;
};

// One section of the tower. On Normal the ending waits at its top and the opening at its foot.
class TowerEventQuestStageCellView : public CorvaneCellViewBase {
public:
  // The two icons are alternatives; ShowEpisode activates one of them by the episode's HasRScene.
  struct EpisodeButton {
    engine::Ref<SimpleButton> Button;
    engine::Ref<engine::SceneObject> NormalIcon, RSceneIcon;
    FIELDS(Button, NormalIcon, RSceneIcon)
  };

  std::vector<engine::Ref<TowerStageButton>> TowerButtons;  // from the top

  void SetData(const TowerCellData& data);

private:
  void InitializeButtons();
  static void ShowEpisode(const EpisodeButton& button, bool isShown,
                          const CorvaneServer::EpisodeEpisodeResponse& episode);
  // Valid once SetData has stored the window and a top has been received.
  const CorvaneServer::TowerTopResponse& Top() const;

  engine::Ref<engine::Image> _towerImage;
  std::vector<engine::Ref<engine::Image>> _towerBackLightImageList;
  engine::Color _normalBackLightColor, _hardBackLightColor;
  engine::Ref<engine::SceneObject> _topImages, _defaultImages, _bottomImages;
  EpisodeButton _opButton, _edButton;
  // Set anew by each SetData.
  engine::Ref<TowerEventWindow> _window;

  FIELDS_ON(CorvaneCellViewBase, TowerButtons, _towerImage, _towerBackLightImageList, _normalBackLightColor,
            _hardBackLightColor, _topImages, _defaultImages, _bottomImages, _opButton, _edButton)
};
