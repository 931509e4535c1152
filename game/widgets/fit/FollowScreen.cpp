#include "game/widgets/fit/FollowScreen.h"

#include "engine/render/Screen.h"
#include "engine/stream/Sources.h"

void FollowScreen(engine::Component& owner, const engine::Action& fit) {
  auto measure = [] { return std::pair(engine::Screen::Width(), engine::Screen::Height()); };
  fit();
  engine::EveryFrame().Subscribe(owner, [=, size = measure()]() mutable {
    if (std::exchange(size, measure()) != measure()) fit();
  });
}
