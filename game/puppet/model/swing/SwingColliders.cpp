/*
 * Writes a collision out as one line of text, the normal first and both vectors as (x, y, z).
 */
#include "game/puppet/model/swing/SwingColliders.h"

#include "engine/math/Numbers.h"

namespace {

std::string TextOf(engine::Vec3 v) {
  return "(" + engine::ToText(v.x) + ", " + engine::ToText(v.y) + ", " + engine::ToText(v.z) + ")";
}

}  // namespace

std::string SwingColliderBase::SwingCollision::ToString() const {
  return "[SwingCollision: normal=" + TextOf(Normal) + ", position=" + TextOf(Position) + "]";
}
