#pragma once
#include "engine/fwd.h"
#include "engine/object/Ref.h"
#include "engine/stream/Link.h"
#include "game/widgets/fwd.h"

// Keeps something locked or shown for as long as it lives: as a local of a routine, as a member, or handed to a call
// with Holding. What it holds may go first. Holds of one button, and those of the indicator, add up.
class [[nodiscard]] Hold {
public:
  Hold() = default;
  explicit Hold(engine::Action release) : _release(std::move(release)) {}
  Hold(Hold&& other) noexcept;
  Hold& operator=(Hold&& other) noexcept;
  ~Hold() { Release(); }

  // It tells no clicks. Its state stays free to follow the data.
  static Hold Button(const engine::Ref<ScalableButton>& button);
  // The connecting indicator shows and takes all touches, also between calls. Only the front popup lies above it.
  static Hold Indicator();
  // The object is active: a blocker, a spinner.
  static Hold Active(const engine::Ref<engine::SceneObject>& object);
  // That member of the owner is true.
  static Hold Flag(engine::Component& owner, bool& flag);

  void Release();
  explicit operator bool() const { return _release != nullptr; }

private:
  engine::Action _release;
};
