#pragma once
#include "game/framework/window/ScreenChanger.h"
#include "game/framework/window/WindowBase.h"
#include "game/story/select/fwd.h"

// The categories of stories, or the lists of one of them. Each visit of a screen begins with nothing.
class EpisodeSelectWindow : public WindowBase {
public:
  static constexpr const char* FirstScreenName = "episode_select_first_screen";
  static constexpr const char* SecondScreenName = "episode_select_screen";

  void OnInitialization() override;
  void OnShow() override;
  // See EpisodeSelectCode.
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void Return() override;

  void LoadFirstScreen() { _screens.ChangeScreensWithTransition({FirstScreenName}); }
  void LoadSecondScreen() { _screens.ChangeScreensWithTransition({SecondScreenName}); }
  const std::string& CurrentScreenName() const { return _screens.CurrentScreenName(); }
  // The frame of the category screen.
  static void ShowCategoryEdge();

  engine::Ref<::EpisodeSelectData> EpisodeSelectData();
  engine::Ref<::EpisodeSelectController> EpisodeSelectController();
  // Makes it when it is not there.
  engine::Ref<::EpisodeSelectScreen> EpisodeSelectScreen();

private:
  ScreenChanger _screens{*this};
  FIELDS_ON(WindowBase)
};
