#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/net/records/fwd.h"

// Covers the screen while something loads, with tips or a progress bar.
class TransitionLoadingWindow : public WindowBase {
public:
  using Tips = std::vector<engine::Rec<CorvaneServer::LoadingTipsResponse>>;

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  // True: touches reach what lies below.
  bool Interaction() const { return _interaction; }
  TransitionLoadingWindow& SetInteraction(bool interaction);
  TransitionLoadingWindow& SetTips(const Tips& tipsList);
  // An empty text leaves the old one and hides the box.
  TransitionLoadingWindow& SetTitle(const std::string& title);
  TransitionLoadingWindow& SetContents(const std::string& contents);
  TransitionLoadingWindow& SetActiveProgressBar(bool value);
  // 0…1
  TransitionLoadingWindow& UpdateProgressValue(float newValue);
  TransitionLoadingWindow& SetActiveAlertText(bool value);
  TransitionLoadingWindow& SetActiveSkipText(bool value);
  // The character beside the tip, and the button for the next tip.
  TransitionLoadingWindow& SetActiveIsanaWindow(bool value);
  TransitionLoadingWindow& SetActiveBg(bool value);

private:
  TransitionLoadingScreen& Screen();

  engine::Ref<engine::Raycaster> _graphicRaycaster;
  bool _interaction = false;
  FIELDS_ON(WindowBase)
};
