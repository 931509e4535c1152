#pragma once
#include "tools/characters/Export.h"
#include "tools/characters/Face.h"

namespace characters {

// The paths of the clips that a face plays: "rest" and the other expressions, in which the eyes go on blinking, then
// "blink" and "speak", which move nothing else. `pace` 0…1 tells one character's blinking from the next one's.
std::vector<std::string> WriteExpressions(const Folder& folder, const std::vector<FaceMesh>& face, float pace);

// The pivot in the face that a mesh turns about; "" when it lies on the face itself.
std::string HolderOf(const FaceMesh& mesh);

}  // namespace characters
