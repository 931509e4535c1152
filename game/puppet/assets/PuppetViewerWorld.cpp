/*
 * Shows, hides and empties one place, checking camera and character separately because either may
 * be absent.
 */
#include "game/puppet/assets/PuppetViewerWorld.h"

#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetRenderCamera.h"

void PuppetViewerWorld::Show() {
  if (RenderCamera) RenderCamera->Show();
  if (TargetPuppet) TargetPuppet->Show();
}

void PuppetViewerWorld::Hide() {
  if (RenderCamera) RenderCamera->Hide();
  if (TargetPuppet) TargetPuppet->Hide();
}

void PuppetViewerWorld::Close() {
  // Outdates a load still under way, so its character is not put here after the closing.
  Turn++;
  // At once: the next load must not be given this camera again.
  if (auto camera = std::exchange(RenderCamera, nullptr)) engine::DestroyNow(camera->SceneObject());
  ReleasePuppet();
}

void PuppetViewerWorld::ReleasePuppet() {
  // Emptied before the character is closed, so a repeated call does nothing.
  std::shared_ptr<ClientFacialPuppet> puppet = std::exchange(TargetPuppet, nullptr);
  if (!puppet) return;
  puppet->Hide();
  puppet->Close();
}
