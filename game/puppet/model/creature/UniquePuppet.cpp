/*
 * Gives the fighting creatures their kind, their element's colours and their motions. Motions come
 * from the selected character or by id or key, and the ways that look up a group meet in
 * StartMotions.
 */
#include "game/puppet/model/creature/UniquePuppet.h"

#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/OneSkinRack.h"

namespace Corvane::Core3d {

REGISTER(UniquePuppet);

IPuppet::PuppetKind UniquePuppet::Kind() const {
  constexpr PuppetKind kinds[] = {PuppetKind::Siren, PuppetKind::Arachne, PuppetKind::Drake, PuppetKind::Bit};
  auto index = static_cast<size_t>(Tools.Kind);
  // Bit is 3 and finds the last entry; 4 would be Unknown, as would a negative value, which the
  // cast makes huge.
  return index < std::size(kinds) ? kinds[index] : PuppetKind::Unknown;
}

void UniquePuppet::Build(const std::string& attributeColorKey, bool whiteIn) {
  Build(whiteIn);
  // Colours come last, since Build replaces the materials they are set on.
  ChangeColor(attributeColorKey);
}

void UniquePuppet::ChangeColor(const std::string& key) {
  if (ColorSet set = Dresser().OneSkin().GetAttributeColor(key); set.Has()) ChangeColor(set);
}

void UniquePuppet::InitializationForMotion() {
  // Reads Preset, which SelectCharacter fills.
  Tools.Preset->MotionGroup.empty() ? PlayAttachmentParts() : InitializationForMotion(Tools.Preset->MotionGroup);
}

void UniquePuppet::InitializationForMotion(int id) { StartMotions(Dresser().Motion().GetOneSkinMotionGroup(id)); }

void UniquePuppet::InitializationForMotion(const std::string& key) {
  StartMotions(Dresser().Motion().GetOneSkinMotionGroup(key));
}

void UniquePuppet::StartMotions(const engine::Rec<MotionGroupHolder>& group) {
  // Without a group the attachments still play.
  if (group.Has()) Motion.Initialization(*group);
  PlayAttachmentParts();
}

}  // namespace Corvane::Core3d
