#pragma once
#include "tools/characters/cast/Colors.h"
#include "tools/characters/things/Piece.h"
#include "tools/content/Picture.h"

namespace characters {

// What a creature does, in terms that each kind of body understands in its own way. Angles in degrees.
struct Bearing {
  Vec3 Shift, Hips, Chest, Head;
  float Jaw = 2;       // open
  float Eyes = 1;      // 0 is closed
  float Arms = 0;      // raised
  float Wings = 0;     // raised; also fins, feelers and a lid
  float Flutter = 7;   // by which they beat
  float Legs = 0;      // stretched forward
  float Airborne = 0;  // 1: the feet go with the hips
  float Wag = 14;
};
using Bearings = Keys<Bearing>;

// Swings -1…1 in whole turns over a motion.
struct Beat {
  float Time, Length;
  float operator()(float period, float delay = 0) const { return Cycle(Time, Length, period, delay); }
};

// An enemy that is no person, all in one skin. Of two bones the first is the left one.
class Creature : public Skeleton {
public:
  struct Ball {
    Vec3 Middle;
    float Radius;
  };
  struct Facts {
    const char* Name;   // of its character set and its template
    const char* Kind;   // as the game's enumerations spell it
    const char* List;   // of its skins in the preset
    const char* Owner;  // in the names of its clips
    const char* Idle;
    const char* Number = "";  // by which episodes ask for its motions
    Ball Head, Body;          // what can be touched
    float Hover = 0;          // how far it sinks to lie on the floor
    float Shadow = 1;         // radius
  };
  struct Skin {
    std::string Name;
    characters::Colors Colors;
    std::vector<Piece> Attachments;
  };

  explicit Creature(const Facts& facts) : About(facts) {}
  virtual ~Creature() = default;

  virtual Sculpture Sculpt() const = 0;
  // The first is the one that it wears unasked.
  virtual std::vector<Skin> Skins() const = 0;
  // Where it has a drawn face: one drawing for each mood.
  virtual std::vector<content::Picture> Faces() const { return {}; }
  virtual Bearings Attack() const = 0;
  std::vector<Motion> Motions() const;

  const Facts About;
  int Hips, Chest, Head;
  int Mouth = -1;  // stretches as it opens
  std::vector<int> Eyes, Irises, Feet;

protected:
  void AddSpine(Vec3 hips, Vec3 chest, Vec3 head);
  // "wing" gives "wing_L" and "wing_R"; the place is that of the left one.
  std::vector<int> AddPair(const std::string& name, const std::vector<int>& parents, Vec3 place);
  void AddFace(Vec3 leftEye, Vec3 mouth);
  void AddEyes(Vec3 left);
  // They stay where they stand until it leaves the floor.
  void AddFeet(const std::string& name, Vec3 joint, Vec3 sole);
  // Trunk, head, face and feet are posed already.
  virtual void PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const = 0;

  static const Bearing Crouched;
  static Bearing Flying(float height, float tilt);

private:
  std::vector<Joint> Pose(const Bearing& bearing, const Beat& beat) const;
};

inline float SignOf(size_t side) { return side % 2 == 0 ? 1 : -1; }
// Degrees for the left side, mirrored for the right one.
inline Vec3 ForSide(size_t side, Vec3 degrees) { return Scale(degrees, {1, SignOf(side), SignOf(side)}); }

const Creature& TheSiren();
const Creature& TheArachne();
const Creature& TheDrake();
const Creature& TheBit();
const Creature& TheOmnis();
const Creature& TheAwabi();
std::vector<const Creature*> Creatures();

}  // namespace characters
