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

// In a wide window the background reaches from side to side.
void UiManager::OnCreate() {
  if (!_backgroundLayer) return;  // an engine for motion scripts only
  FollowScreen(*this, [this] {
    namespace Shape = CorvaneTransformUtility;
    float scale = std::max(Shape::AspectRatioHeight / Shape::ScreenAspectRatioHeight(), 1.0f);
    _backgroundLayer->Transform()->SetLocalScale({scale, scale, 1});
  });
}

void UiManager::CloseForSkip() {
  DirectionWindow().Close();
  MessageWindow().Close();
  TitleWindow().Close();
  SelectionWindow().Close();
  _touchScreen->RemoveAllEvents();
  _touchScreen->SetActive(true);
}

void UiManager::OnClear() {
  for (const auto& cover : {_backgroundCover, _mainCover, _frontCover, _uiCover}) cover->ResetTransition();
  _touchScreen->RemoveAllEvents();
  MessageWindow().Clear();
  DirectionWindow().Clear();
  TitleWindow().Clear();
}

}  // namespace Corvane::EpisodeEngine
