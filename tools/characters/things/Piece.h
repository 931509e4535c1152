#pragma once
#include "tools/characters/motion/Marionette.h"
#include "tools/characters/motion/Motion.h"
#include "tools/characters/shaping/Sculpture.h"

namespace characters {

// What is hung on a figure or put into her hand: an accessory, an attachment or a prop. Its first bone stands still.
struct Piece {
  // `place` is the game's name for where it hangs, and `origin` where that lies among the places of the sculpture.
  explicit Piece(std::string name, std::string place = "", Vec3 origin = {});

  // Its name begins with that of the piece: the game looks for the bones of the body by theirs.
  int AddBone(const std::string& name, Vec3 place, int parent = 0);
  // Gives it with its parent in front.
  std::vector<int> AddSwinging(const std::string& name, const std::vector<Vec3>& path, int count, int parent = 0);
  // After the last bone. `pose` is given the share of the length that has passed. The first motion plays by itself.
  void Animate(const std::string& name, float length, const std::function<void(Marionette&, float turn)>& pose);

  // "Suspend", "Skinned", "Swing", "Animation" or "SwingAndAnimation".
  std::string Kind() const;

  std::string Name, Place;
  Vec3 Origin;
  Skeleton Bones;
  Sculpture Shape;
  std::vector<Motion> Motions;
};

// -1…1, so many times in a turn.
inline float Swell(float turn, float times = 1) { return std::sin(2 * Pi * turn * times); }

}  // namespace characters
