#include "game/gallery/GalleryPage.h"

#include "engine/text/RichText.h"
#include "engine/ui/Button.h"
#include "game/gallery/GalleryCast.h"
#include "game/gallery/GalleryFigure.h"

REGISTER(GalleryPage);

void GalleryPage::OnCreate() {
  auto count = static_cast<int>(_places.size());
  if (_previousButton) _previousButton->OnClick().Subscribe(*this, [this, count] { Change(_choices - count); });
  if (_nextButton) _nextButton->OnClick().Subscribe(*this, [this, count] { Change(count); });
  Change(0);
}

void GalleryPage::Change(int step) {
  for (Place& place : _places) {
    if (step != 0) place.Member = (place.Member + step) % _choices;
    const GalleryCast::Member& member = _cast->Members.at(place.Member);
    if (place.Figure) engine::DestroyNow(place.Figure->SceneObject());
    place.Figure = engine::Clone(member.Figure, _stage->Find(place.Name));
    if (place.NameText) place.NameText->SetText(member.Name);
  }
}
