/*
 * Splits the floors into rows, moves the list row by row and lets the world's camera follow.
 * SetStageData builds _data, which FillCell hands to the cells; buttons and wheel both end in
 * MoveScroller, and PlaceCamera derives the camera's height from the scroll position late in each
 * frame.
 */
#include "game/event/tower/TowerEventQuestStageListScroller.h"

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/ScrollView.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Events.h"
#include "game/net/records/Quests.h"
#include "game/stage/CameraManager.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatWindow.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(TowerEventQuestStageListScroller);

void TowerEventQuestStageListScroller::OnInitialization() {
  // The view's own wheel scrolling is off, because ReadWheel turns the wheel into moves by rows.
  Scroller->SceneObject()->Get<engine::ScrollView>()->SetWheelSensitivity(0);
  engine::EveryFrame().Subscribe(*this, [this] { ReadWheel(); });
  engine::EveryLateFrame().Subscribe(*this, [this] { PlaceCamera(); });
}

void TowerEventQuestStageListScroller::SetStageData(std::vector<TowerFloor> floors) {
  std::ranges::stable_sort(floors, std::greater(), [](const TowerFloor& floor) { return floor->Stage->StageNumber; });
  _data.clear();
  std::optional<int> readyRow;
  // With floors 1 to 25 the rows hold 10, 10 and 5; the row starting at i = 20 is the bottom,
  // since 20 + 10 >= 25. If floor 13 is the highest ready one, it sits at i = 12 and the list
  // moves to row 1; with none ready it goes to the top.
  for (size_t i = 0; i < floors.size(); i++) {
    if (i % FloorsInRow == 0)
      _data.push_back(
          {.RootWindow = RootWindow, .IsTowerTop = i == 0, .IsTowerBottom = i + FloorsInRow >= floors.size()});
    _data.back().StageList.push_back(floors[i]);
    if (floors[i]->IsReady && !readyRow) readyRow = static_cast<int>(i / FloorsInRow);
  }
  _camera = Common::Camera().GetCamera(Define::Name::Camera::TowerBgUi);
  Refresh();
  Scroller->JumpToDataIndex(readyRow.value_or(0), 0, 0, false, engine::ListTween::EaseOutQuad, 0.5f);
}

void TowerEventQuestStageListScroller::MoveScroller(ScrollJumpKind kind) {
  if (_data.empty() || Scroller->IsTweening() || Common::PopUp().IsOpen()) return;
  if (Common::MainCanvas().ChatWindow()->ChatData()->IsOpeningChatPanel.Value()) return;
  int last = static_cast<int>(_data.size()) - 1;
  // Rows above the view's edge; in a tall window the last ones never get there.
  float passed = Scroller->ScrollPosition() / GetCellViewSize(*Scroller, 0);
  // A position within 0.05 of a row counts as that row: 1.98 steps to 1 or 3, while 2.5 steps to 2
  // or 3.
  constexpr float almost = 0.05f;
  const int above = static_cast<int>(std::ceil(passed - almost)) - 1;
  const int below = static_cast<int>(std::floor(passed + almost)) + 1;
  // The order must follow ScrollJumpKind, whose value is the index.
  const int targets[]{0, above, below, last};
  Scroller->JumpToDataIndex(std::clamp(targets[static_cast<int>(kind)], 0, last), 0, 0, false,
                            engine::ListTween::EaseInOutSine, 0.4f);
}

void TowerEventQuestStageListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  dynamic_cast<TowerEventQuestStageCellView&>(cell).SetData(_data[dataIndex]);
}

void TowerEventQuestStageListScroller::ReadWheel() {
  float notches = engine::Input::Axis("Mouse ScrollWheel");
  if (std::abs(notches) > MouseWheelScrollThreshold)
    MoveScroller(notches > 0 ? ScrollJumpKind::MoveUp : ScrollJumpKind::MoveDown);
}

void TowerEventQuestStageListScroller::PlaceCamera() {
  if (!_camera) return;
  engine::Vec3 place = _camera->Transform()->Position();
  // The top of the list gives 4.5, the middle 0 and the foot -4.5.
  place.y = std::lerp(MaxCameraPosY, MinCameraPosY, std::clamp(Scroller->NormalizedScrollPosition(), 0.0f, 1.0f));
  _camera->Transform()->SetPosition(place);
}
