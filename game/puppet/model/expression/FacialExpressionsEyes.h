#pragma once
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// Lets highlights and irises tremble, and takes the highlights away. One that a face lacks is left out.
class FacialExpressionsEyes {
public:
  // How the names of their objects end.
  static constexpr const char* NameEyeHigR = "hig_R_mesh";
  static constexpr const char* NameEyeHigL = "hig_L_mesh";
  static constexpr const char* NameEyeIrsR = "irs_R_mesh";
  static constexpr const char* NameEyeIrsL = "irs_L_mesh";

  // Finds them below the parent, which it is a member of.
  void Initialization(engine::Component& parent);

  void HighlightQuake() { StartQuake(_highlights); }
  void StopHighlightQuake() { StopQuake(_highlights); }
  void IrisQuake() { StartQuake(_irises); }
  void StopIrisQuake() { StopQuake(_irises); }
  void LifelessEyes() { ShowHighlights(false); }
  void StopLifelessEyes() { ShowHighlights(true); }

private:
  struct Piece {
    Ref<engine::Transform> Transform;
    RoutineSlot Quake;
  };
  using Pieces = std::vector<Piece>;

  void StartQuake(Pieces& pieces);
  static void StopQuake(Pieces& pieces);
  static engine::Routine Tremble(engine::Component& parent, Ref<engine::Transform> piece);
  void ShowHighlights(bool areShown);

  Ref<engine::Component> _parent;
  Pieces _highlights, _irises;
};

}  // namespace Corvane::Core3d
