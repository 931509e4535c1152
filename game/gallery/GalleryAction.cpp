/*
 * Passes a click on its button to the figures of the surrounding page.
 */
#include "game/gallery/GalleryAction.h"

#include "engine/ui/Button.h"
#include "game/gallery/GalleryFigure.h"
#include "game/gallery/GalleryPage.h"

REGISTER(GalleryAction);

void GalleryAction::OnStart() {
  // Needs a Button on the same object; Act needs a GalleryPage above it.
  SceneObject()->Get<engine::Button>()->OnClick().Subscribe(*this, [this] { Act(); });
}

void GalleryAction::Act() const {
  for (const GalleryPage::Place& place : SceneObject()->GetAbove<GalleryPage>()->Places()) {
    place.Figure->Express(_expression);
    place.Figure->Play(_motion, _then);
  }
}
