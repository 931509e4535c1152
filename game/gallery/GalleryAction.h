#pragma once
#include "engine/engine.h"

// Beside a button: has all figures of the page around it do something.
class GalleryAction : public engine::Component {
public:
  void OnStart() override;

private:
  void Act() const;

  std::string _motion;  // "" = they go on with theirs
  std::string _then = "idle";
  std::string _expression = "rest";
  FIELDS(_motion, _then, _expression)
};
