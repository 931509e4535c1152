#pragma once
#include <memory>

#include "engine/object/Transform.h"

class ClientFacialPuppet;
class PuppetRenderCamera;

// A place far from everything else, with one character and the camera that draws her for a viewer.
struct PuppetViewerWorld {
  int WorldId = 0;
  engine::Ref<engine::Transform> World;
  engine::Ref<engine::Transform> PuppetRotationRoot;
  engine::Ref<PuppetRenderCamera> RenderCamera;
  std::shared_ptr<ClientFacialPuppet> TargetPuppet;
  // Counts loads and closings: only the latest load may put its character here.
  int Turn = 0;

  void Show();
  void Hide();
  // Character and camera go; the place stays for the next load.
  void Close();
  void ReleasePuppet();
};
