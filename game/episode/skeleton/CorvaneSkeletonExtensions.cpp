/*
 * Edits the skin that a skeleton wears, attachment by attachment. CloneSkin has to come first,
 * because adding and removing need a current skin and otherwise only log an error.
 */
#include "game/episode/skeleton/CorvaneSkeletonExtensions.h"

#include "engine/skeleton/SkeletonGraphic2D.h"

namespace CorvaneSkeletonExtensions {
namespace {

// None, with a line in the log, while the skeleton has no skin to change.
const engine::Skin2D* OtherSkin(engine::SkeletonGraphic2D& skeleton, const std::string& skinName) {
  // Tested before the name, so without a current skin even an unknown name does not throw.
  if (!skeleton.Skin()) {
    engine::Log::Error("Current skin is null");
    return nullptr;
  }
  const engine::Skin2D* skin = skeleton.Data()->FindSkin(skinName);
  if (!skin) throw std::invalid_argument("Skin not found: " + skinName);
  return skin;
}

}  // namespace

void CloneSkin(engine::SkeletonGraphic2D& skeleton) {
  if (!skeleton.Skin()) skeleton.SetSkin("default");
}

void AddSkin(engine::SkeletonGraphic2D& skeleton, const std::string& skinName) {
  const engine::Skin2D* skin = OtherSkin(skeleton, skinName);
  if (!skin) return;
  // An attachment under the same key is overwritten.
  for (const auto& [key, attachment] : skin->Attachments) skeleton.Skin()->Attachments[key] = attachment;
}

void RemoveSkin(engine::SkeletonGraphic2D& skeleton, const std::string& skinName) {
  const engine::Skin2D* skin = OtherSkin(skeleton, skinName);
  if (!skin) return;
  // Erases by key, whichever skin the attachment came from. The loop walks the data's skin, which
  // must not be the object being erased from.
  for (const auto& [key, attachment] : skin->Attachments) skeleton.Skin()->Attachments.erase(key);
}

}  // namespace CorvaneSkeletonExtensions
