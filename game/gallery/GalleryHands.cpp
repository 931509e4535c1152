/*
 * Changes what the facial puppets hold, the pose of their hands and their aura. Hold clears the
 * hands before it gives anything, so things never pile up from one call to the next.
 */
#include "game/gallery/GalleryHands.h"

#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

REGISTER(GalleryHands);

void GalleryHands::Pose(const std::string& hand) {
  constexpr float poseTime = 0.2f;
  for (auto& client : Page().Clients()) client->Puppet->ChangeHand(hand, poseTime, {});
}

void GalleryHands::Hold(const std::string& thing) {
  for (auto& client : Page().Clients()) {
    client->RemoveProps();
    client->Puppet->RemoveWeapon();
    client->Puppet->ChangeHand("Default", 0);
    // Weapon and phone come from the puppet's preset and share hand and idle motion. A name that
    // is neither, nor empty, is taken as that of a prop for the left hand.
    if (thing == "weapon" || thing == "phone") {
      thing == "weapon" ? client->Puppet->EquipWeaponFromPreset() : client->Puppet->EquipPhoneFromPreset();
      client->Puppet->ChangeBattleHand();
      client->PlayWeaponIdle();
    } else if (thing.empty()) {
      client->PlayWeaponIdle();  // with her hands where they can be seen
    } else {
      client->EquipPropOnLeftHand(thing);
      client->Puppet->ChangeLeftHand("Grip", 0);
      client->PlayIdle("ch@hold_l");
    }
  }
}

void GalleryHands::Awaken(const std::string& level) {
  // Text that is no number counts as level 0.
  for (auto& client : Page().Clients()) client->PlayArousalEffect(engine::ParseInt(level).value_or(0));
}
