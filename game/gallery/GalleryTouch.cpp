/*
 * Lets the gallery's puppets answer taps. Once the page is filled, Listen subscribes to the clicks
 * of each client, and React looks up the part that was hit in the configured answers.
 */
#include "game/gallery/GalleryTouch.h"

#include "engine/render/Camera.h"
#include "game/puppet/assets/ClientFacialPuppet.h"

REGISTER(GalleryTouch);

void GalleryTouch::OnCreate() {
  Page().WhenFilled().Subscribe(*this, [this] { Listen(); });
}

void GalleryTouch::Listen() {
  Page().Say(_hintText);
  for (auto& client : Page().Clients()) {
    client->SetRayCastCamera(engine::Camera::Main());
    auto react = [this, tapped = client.get()](const engine::Hit& hit) { React(*tapped, hit); };
    // Bound to the puppet's own transform, so the subscription ends with the puppet whose raw
    // pointer it holds.
    client->OnClickPuppetAsObservable().Subscribe(*client->SceneObject()->Transform(), react);
  }
}

void GalleryTouch::React(ClientFacialPuppet& client, const engine::Hit& hit) {
  auto answer = std::ranges::find(_answers, client.Collision()->OrderWith(hit.Collider)->Kind, &Answer::Part);
  // A tap on a part without an entry changes nothing.
  if (answer == _answers.end()) return;
  Page().Say(answer->Text);
  client.ChangeFacialExpression(answer->Expression);
  client.PlayOneShotMotion(answer->Motion, {}, true);
}
