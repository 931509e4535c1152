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
    if (thing == "weapon") {
      client->Puppet->EquipWeaponFromPreset();
    } else if (thing == "phone") {
      client->Puppet->EquipPhoneFromPreset();
    } else if (!thing.empty()) {
      client->EquipPropOnRightHand(thing);
    }
    client->Puppet->ChangeRightHand(thing.empty() ? "Default" : "Grip", 0, {});
    thing == "weapon" ? client->PlayWeaponIdle() : client->PlayIdle("ch@hold_l");
  }
}

void GalleryHands::Awaken(const std::string& level) {
  for (auto& client : Page().Clients()) client->PlayArousalEffect(engine::ParseInt(level).value_or(0));
}
