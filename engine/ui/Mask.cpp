/*
 * Marks its scene object as changed when the mask comes or goes.
 */
#include "engine/ui/Mask.h"

#include "engine/object/SceneObject.h"

namespace engine {

REGISTER(Mask);

void Mask::OnActivate() { SceneObject()->MarkChanged(); }
void Mask::OnDeactivate() { SceneObject()->MarkChanged(); }

}  // namespace engine
