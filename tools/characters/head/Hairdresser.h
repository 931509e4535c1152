#pragma once
#include "tools/characters/head/Hair.h"

namespace characters {

// The pieces that hair styles are put together from. What lies on the head is in Hair.cpp, what hangs from a knot in
// HairTails.cpp.
class Hairdresser {
public:
  // The locks beside the face.
  struct Sides {
    float Length, Width;
    float Curl = -0.02f;  // outwards
  };
  // Loose hair around the back of the head.
  struct Back {
    float End;    // height of the tips
    float Flick;  // of the tips, outwards
    float Width;
    float Wave = 0;
    float Ragged = 0;  // by which every other lock is shorter
    bool HasInnerLayer = true;
  };
  struct Tail {
    std::vector<Vec3> Path;
    int Locks = 5;
    float Width = 0.15f;
    float Spread = 0.10f;  // of the tips
  };

  // Where a ribbon holds it: a bow that looks along z, or a band around z.
  struct Tie {
    Mat4 At;
    float Size;
    bool IsBow = true;
    int Bone = 0;
  };

  explicit Hairdresser(HairModel& hair) : _hair(hair) {}

  void AddFringe(Fringe fringe);
  void AddSides(const Sides& sides);
  void AddCap();
  void AddBack(const Back& back);
  // Stands up from the head and bobs.
  void AddCurl(const std::vector<Vec3>& path, float width);
  // Grows at that azimuth and elevation and sticks out towards another.
  void AddTuft(Vec2 root, Vec2 tip, float lift);
  // Locks over the cap to a knot. Their roots lie along a line of azimuths and elevations.
  void Comb(Vec3 knot, std::vector<Vec2> roots, int count);

  void AddTail(const Tail& tail);
  void AddBraid(const std::vector<Vec3>& path, float width, int lobes);
  // It winds left or right by the sign of its turns.
  void AddRinglet(const std::vector<Vec3>& path, float radius, float turns);
  void AddBun(Vec3 middle, float radius);
  void AddTie(const Tie& tie);

  // Once all is there: where the dark edge of a lock lies deep under others it is no longer dark, or specks of it would
  // look out.
  void ShadeSeams();

private:
  struct Lock {
    Sculpture* Of;
    size_t First, End;  // its points
  };

  void AddLock(Sculpture& to, Strand strand, bool isTail = false);
  void Finish(Sculpture& sculpture, size_t firstPoint, bool isTail);
  // Behind the bone that does not swing.
  std::vector<int> Swing(const std::vector<Vec3>& path, int count);
  // A chain for the part of a path behind that share of it.
  std::vector<int> SwingFrom(const std::vector<Vec3>& path, float from, int count);

  HairModel& _hair;
  int _chains = 0;
  std::vector<Lock> _locks;
};

}  // namespace characters
