/*
 * Changes costume, burst state and outline of puppets that already stand on the page. Costume and
 * burst concern the first standing puppet, the outline all of them. The change of costume ends in
 * a callback, which may come after the page has been filled anew.
 */
#include "game/gallery/GalleryLooks.h"

#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"

REGISTER(GalleryLooks);

void GalleryLooks::OnCreate() {
  Page().WhenFilled().Subscribe(*this, [this] { _isOutlined = false; });
}

void GalleryLooks::Metamorphose(const std::string& costume) {
  GalleryPage::Place& place = *Page().Places().at(0);
  // A second press during the change is ignored.
  if (place.Puppet->IsMetamorphosing()) return;
  if (!Reference::Dresser().Costume().PickUp(place.Personal(costume)).Has()) return Page().Say(_notOwnedText);
  Page().Say("");
  // The place outlives its puppet, so the puppet of the start is kept to compare with: after a
  // refill they differ and the late result is dropped.
  auto finish = [this, &place, puppet = place.Puppet](const std::string& error) {
    if (place.Puppet != puppet) return;  // the page is filled anew
    Page().Say(error.empty() ? _doneText : _failedText);
    if (!error.empty()) return;
    // The new hair and face start at rest.
    place.Puppet->InitializationForMotion();
    place.Puppet->InitializationForSwingBone();
    if (place.Client) place.Client->Show();
  };
  place.Puppet->Metamorphosis(place.Personal(costume), {*place.Puppet, finish});
}

void GalleryLooks::SwitchBurst() {
  // The puppet itself is asked for its state, as a place may start in burst; creatures that are
  // not humanoid are passed over.
  if (auto puppet = engine::As<IHumanoidPuppet>(Page().Places().at(0)->Puppet)) puppet->Burst(!puppet->IsBurst());
}

void GalleryLooks::SwitchOutline() {
  _isOutlined = !_isOutlined;
  for (GalleryPage::Place* place : Page().Places()) {
    IPuppet& puppet = *place->Puppet;
    if (!_isOutlined) {
      puppet.EndOutlineBlink();
    } else {
      puppet.StartOutlineBlink(puppet.Materials(), _outlineColor, _outlineWidths.x, _outlineWidths.y, _outlineWidths.z,
                               _outlineSpeed);
    }
  }
}
