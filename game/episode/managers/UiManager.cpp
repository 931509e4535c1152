/*
 * Fits the background to the screen, finds the windows through their containers, and brings the
 * interface back to rest. CloseForSkip closes the windows, while OnClear empties them and resets
 * the covers. Both drop whatever still listens for a tap.
 */
#include "game/episode/managers/UiManager.h"

#include "game/core/CorvaneTransformUtility.h"
#include "game/episode/ui/UiDirectionWindow.h"
#include "game/episode/ui/UiMessageWindow.h"
#include "game/episode/ui/UiSelectionWindow.h"
#include "game/episode/ui/UiTitleWindow.h"
#include "game/episode/ui/UiTransitionImage.h"
#include "game/widgets/fit/FollowScreen.h"

namespace Corvane::EpisodeEngine {

REGISTER_AS(UiManager, "Episode.UiManager");

UiMessageWindow& UiManager::MessageWindow() const { return *_messageWindowContainer->GetContent<UiMessageWindow>(); }

UiDirectionWindow& UiManager::DirectionWindow() const {
  return *_directionWindowContainer->GetContent<UiDirectionWindow>();
}

UiTitleWindow& UiManager::TitleWindow() const { return *_titleWindowContainer->GetContent<UiTitleWindow>(); }

UiSelectionWindow& UiManager::SelectionWindow() const {
  return *_selectionWindowContainer->GetContent<UiSelectionWindow>();
}

// The background fills a window of any shape, from the lower edge of the scene.
void UiManager::OnCreate() {
  if (!_backgroundLayer) return;  // an engine for motion scripts only
  FollowScreen(*this, [this] {
    namespace Shape = CorvaneTransformUtility;
    // 1 at the design's shape, above 1 for a taller window and below 1 for a wider one.
    const float tallness = Shape::ScreenAspectRatioHeight() / Shape::AspectRatioHeight;
    // Never below 1: a tallness of 1.25 and one of 0.8 both give 1.25.
    const float scale = std::max(tallness, 1 / tallness);
    _backgroundLayer->Transform()->SetLocalScale({scale, scale, 1});
    // Scaled by 1.25 around its middle, the layer reaches an eighth of the height too far down,
    // and moving it up by that eighth restores the lower edge. A wider window needs no shift.
    _backgroundLayer->Transform()->SetLocalPosition({0, std::max(tallness - 1, 0.0f) * Shape::CorvaneHeight / 2, 0});
  });
}

void UiManager::CloseForSkip() {
  DirectionWindow().Close();
  MessageWindow().Close();
  TitleWindow().Close();
  SelectionWindow().Close();
  _touchScreen->RemoveAllEvents();
  // The listeners are gone, but the touch screen itself stays on for whoever subscribes next.
  _touchScreen->SetActive(true);
}

void UiManager::OnClear() {
  for (const auto& cover : {_backgroundCover, _mainCover, _uiCover}) cover->ResetTransition();
  if (!Engine().IsSkip) _frontCover->ResetTransition();  // a skip lifts its own
  _touchScreen->RemoveAllEvents();
  MessageWindow().Clear();
  DirectionWindow().Clear();
  TitleWindow().Clear();
}

}  // namespace Corvane::EpisodeEngine
