#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/team/TeamWindow.h"

class BackgroundImageLoader;

// One of the seven screens, before the background of the teams.
class TeamScreenBase : public ScreenBase {
public:
  void OnShow() override;

protected:
  engine::Ref<TeamWindow> Window() const { return TeamWindow::Of(*this); }
  // Loads the background. The screen is ready when that is shown and each of the streams has spoken.
  void BecomeReadyAfter(std::vector<engine::Stream<bool>> reports = {});
  // For a list that the screen waits for: after a refusal it is uncovered as it is, with the message.
  AnyApiCall::RefusalCallback OnOpeningError();
  virtual std::string Title() const { return _title; }

private:
  engine::Ref<BackgroundImageLoader> _background;
  std::string _title;
  FIELDS_ON(ScreenBase, _background, _title)
};
