/*
 * Answers for the linked joint; a link without a bone gives an empty name, no transform and the
 * origin.
 */
#include "game/puppet/model/swing/SwingChain.h"

#include "game/puppet/model/swing/SwingDynamicBone.h"

std::string SwingChain::Name() const { return Bone ? Bone->SceneObject()->Name() : ""; }
engine::Ref<engine::Transform> SwingChain::Transform() const { return Bone ? Bone->Transform() : nullptr; }
engine::Vec3 SwingChain::Position() const { return Bone ? Bone->Transform()->Position() : engine::Vec3(); }
