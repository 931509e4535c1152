/*
 * Answers what a component is to a canvas from a small table keyed by its class, running the
 * dynamic casts when the entry holds another class.
 */
#include "engine/ui/CanvasRoles.h"

namespace engine::detail {

uint8_t RolesOf(const Component& component) {
  struct Known {
    const ClassInfo* Class = nullptr;
    uint8_t Roles = 0;
  };
  static std::array<Known, 256> known;
  const ClassInfo* type = &component.Class();
  Known& entry = known[(reinterpret_cast<uintptr_t>(type) / sizeof(ClassInfo)) % known.size()];
  // Two classes may fall on one entry; the later then replaces the earlier, which is worked out
  // again when next asked for.
  if (entry.Class != type) {
    auto role = [](const void* cast, CanvasRole role) { return cast ? role : 0; };
    entry.Class = type;
    entry.Roles = static_cast<uint8_t>(role(dynamic_cast<const Graphic*>(&component), IsGraphic) |
                                       role(dynamic_cast<const CanvasGroup*>(&component), IsGroup) |
                                       role(dynamic_cast<const Mask*>(&component), IsMask) |
                                       role(dynamic_cast<const Canvas*>(&component), IsCanvas));
  }
  return entry.Roles;
}

}  // namespace engine::detail
