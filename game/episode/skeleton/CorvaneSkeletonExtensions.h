#pragma once
#include <string>

#include "engine/fwd.h"

// They change the skin of one skeleton only. An unknown name throws std::invalid_argument.
namespace CorvaneSkeletonExtensions {

// A skeleton without a skin gets its own copy of "default".
void CloneSkin(engine::SkeletonGraphic2D& skeleton);
void AddSkin(engine::SkeletonGraphic2D& skeleton, const std::string& skinName);
// What AddSkin has replaced does not come back.
void RemoveSkin(engine::SkeletonGraphic2D& skeleton, const std::string& skinName);

}  // namespace CorvaneSkeletonExtensions
