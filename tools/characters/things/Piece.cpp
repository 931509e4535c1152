/*
 * Gives a piece its bones and motions and derives its kind from them. The constructor adds the
 * root first, so it has index 0, the default parent for later bones.
 */
#include "tools/characters/things/Piece.h"

namespace characters {

Piece::Piece(std::string name, std::string place, Vec3 origin)
    : Name(std::move(name)), Place(std::move(place)), Origin(origin) {
  Bones.Edit(AddBone("root", origin, -1)).IsFixed = true;
}

int Piece::AddBone(const std::string& name, Vec3 place, int parent) {
  const int bone = Bones.Add(Name + "_" + name, parent, place);
  Bones.Edit(bone).Slides = true;
  return bone;
}

std::vector<int> Piece::AddSwinging(const std::string& name, const std::vector<Vec3>& path, int count, int parent) {
  std::vector<int> chain = Bones.AddSwingingChain(Name + "_" + name, parent, path, count);
  chain.insert(chain.begin(), parent);
  return chain;
}

void Piece::Animate(const std::string& name, float length, const std::function<void(Marionette&, float)>& pose) {
  // The motion holds its own copies of the bones and the pose, so it stays valid when the piece is
  // copied or moved, but knows no bone added later. Each call poses a new marionette.
  Motions.push_back({name, length, [=, bones = Bones](float time) {
                       Marionette marionette(bones);
                       pose(marionette, time / length);
                       return marionette.Joints;
                     }});
}

std::string Piece::Kind() const {
  const bool swings = std::ranges::any_of(Bones.Bones(), &Skeleton::Bone::Swings);
  if (!Motions.empty()) return swings ? "SwingAndAnimation" : "Animation";
  // The root is there from the start, so only a second bone makes it "Skinned".
  return swings ? "Swing" : Bones.Bones().size() > 1 ? "Skinned" : "Suspend";
}

}  // namespace characters
