#pragma once
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// A puppet, or a piece that is shown and hidden with one.
class IPuppetGroup {
public:
  virtual void Show() = 0;
  virtual void Hide() = 0;

protected:
  ~IPuppetGroup() = default;
};

}  // namespace Corvane::Core3d
