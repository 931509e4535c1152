#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/puppet/assets/fwd.h"

class PuppetViewerController;

// The service behind every PuppetViewer.
class PuppetViewerManager : public CorvaneSingletonBehaviour<PuppetViewerManager> {
public:
  void OnCreate() override;
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  PuppetViewerController& Controller() const { return *_controller; }
  // Lights or darkens the characters of all viewers.
  void SetPuppetEnabled(bool isEnable);
  // Empties every viewer.
  void UnloadPuppetViewerWorld();

private:
  engine::Ref<PuppetViewerController> _controller;
  FIELDS_ON(SingletonBehaviour, _controller)
};
