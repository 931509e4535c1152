/*
 * Shows the category buttons and lets the server's list decide their state and target. The list is
 * requested during set-up and reaches SetButtonListData through the window's data, and a tap hands
 * the category's code back to the same window. The screen becomes ready with its background alone,
 * so it can be seen before the list has arrived.
 */
#include "game/story/select/EpisodeSelectFirstScreen.h"

#include "engine/ui/Image.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Common.h"
#include "game/stage/picture/BackgroundImageLoader.h"
#include "game/widgets/button/FirstScreenButton.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(EpisodeSelectFirstScreen);

void EpisodeSelectFirstScreen::OnInitialization() {
  for (auto& entry : {_mainButton, _kizunaButton, _dressButton, _extraButton}) entry->Button->Initialization();
  // The extras cannot be tapped until SetButtonListData has passed on their state.
  _extraButton->Button->SetInteractable(false);
  _extraLock->SetEnabled(false);  // until the server has told whether they are locked
  _extraButton->SceneObject()->SetActive(!Common::Data().IsReview);
  Controller().EpisodeGetCategoryKindListResponse();
  // Hears only later changes, so it must be subscribed before the answer can arrive.
  EpisodeSelectData::Answers(Data().CategoryKindList).Subscribe(*this, [this](const auto& list) {
    SetButtonListData(*list);
  });
  _background->LoadAsObservable(Define::Window::WindowKind::EpisodeSelect).Subscribe(*this, [this] {
    SetIsReady(true);
  });
}

void EpisodeSelectFirstScreen::OnShow() {
  IsReadyAsObservable().Subscribe(*this, [] { EpisodeSelectWindow::ShowCategoryEdge(); });
}

// Listeners of Answers() do not get this empty value, so the buttons are not drawn from it.
void EpisodeSelectFirstScreen::OnClose() { Data().CategoryKindList.Set({}); }

void EpisodeSelectFirstScreen::SetButtonListData(const CorvaneServer::EpisodeGetCategoryKindListResponse& kindList) {
  // Without this, a second list would leave the old subscriptions in place and one tap would
  // follow two codes.
  _taps.Clear();
  _extraLock->SetEnabled(true);
  for (const auto& category : kindList.CategoryKindList) {
    engine::Ref<FirstScreenButton> entry = ButtonOf(category->CategoryKind);
    // A category of an unknown kind is passed over, and those after it still get their buttons.
    if (!entry) continue;
    entry->SetData(category->Button);
    _taps.Add(entry->Button->OnEnabledClickAsObservable().Subscribe(
        *this, [this, category] { Window().SetTransitionCode(TransitionCode(category->Button->TransitionCode)); }));
  }
}

engine::Ref<FirstScreenButton> EpisodeSelectFirstScreen::ButtonOf(CorvaneServer::EpisodeCategoryKind kind) const {
  switch (kind) {
    case CorvaneServer::EpisodeCategoryKind::Story:
      return _mainButton;
    case CorvaneServer::EpisodeCategoryKind::Kizuna:
      return _kizunaButton;
    case CorvaneServer::EpisodeCategoryKind::Card:
      return _dressButton;
    case CorvaneServer::EpisodeCategoryKind::Extra:
      return _extraButton;
  }
  // Reached by numbers from the server that have no enumerator. With no default above, a compiler
  // can warn when a new enumerator is not handled.
  return {};
}
