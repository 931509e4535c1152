#pragma once
#include <map>

#include "tools/characters/Character.h"
#include "tools/characters/Export.h"
#include "tools/characters/Motion.h"

// What the layouts of all figures have in common.
namespace characters {

// How the bones of a strand swing; see SwingDynamicBone.
struct Springiness {
  float Stiffness, Drag, Mass;
  float Radius = 0.06f;
};

// An object for each bone from `first` down, below `parent`. Gives them by bone.
std::map<int, Element> AddBones(Element parent, const Skeleton& skeleton, int first, const Springiness& springiness);

// The mesh and its palette of materials.
Element Dress(Element renderer, const std::string& mesh, const std::vector<std::string>& materials);

std::string WriteMaterial(const Folder& folder, const std::string& name, const std::string& shader,
                          const std::map<std::string, std::string>& values);
// Writes the pictures of these colours; gives the values of a material that shows them.
std::map<std::string, std::string> WriteColors(const Folder& folder, const Colors& colors);

// A skeleton in its mesh, with a shadow of that radius on the floor. Gives the objects of the bones.
std::map<int, Element> AddBody(Layout& body, const Skeleton& skeleton, const std::string& mesh,
                               const std::string& material, const Springiness& springiness, float shadow);

// Makes `figure`, a <Use> of a body, play the motions. Gives its GalleryFigure.
Element AddMotions(Layout& figure, const Folder& folder, const Skeleton& skeleton, const std::vector<Motion>& motions);

// What all figures use.
Folder SharedFolder(const std::filesystem::path& content);
void WriteShared(const std::filesystem::path& content);

}  // namespace characters
