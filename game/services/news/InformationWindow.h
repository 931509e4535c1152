/*
 * The news window is ready at once, as its popup does the loading; a transition code may name the
 * article to open on.
 */
#pragma once
#include "game/framework/window/WindowBase.h"

class InformationData;

class InformationWindow : public WindowBase {
public:
  void OnInitialization() override { SetIsReady(true); }
  void OnShow() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  engine::Stream<> OnClosedAsObservable() const { return CloseObservable(); }

  engine::Ref<::InformationData> InformationData();
  FIELDS_ON(WindowBase)
};
