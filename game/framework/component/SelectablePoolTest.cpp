/*
 * Takes one pool through preloading, renting with reuse, and renting with reuse switched off.
 */
#include "game/framework/component/SelectablePool.h"

#include "game/framework/FrameworkTest.h"
#include "game/framework/component/SimplePanel.h"

namespace {

class SelectablePoolTest : public FrameworkTest {};

TEST_F(SelectablePoolTest, ReusesItsCopiesUnlessSwitchedOff) {
  auto source = Make<SimplePanel>("<SimplePanel/>");
  auto parent = engine::SceneObject::NewRect("parent");
  SelectablePool<SimplePanel> pool(parent->Transform(), source);
  bool isFilled = false;
  pool.PreloadAsync(3, 2).Subscribe(engine::App::Owner(), [&] { isFilled = true; });
  Steps(1);
  // Three copies at two a frame: two now, the third in the next step.
  EXPECT_EQ(pool.Count(), 2);
  Steps(1);
  EXPECT_TRUE(isFilled);
  auto first = pool.Rent();
  EXPECT_TRUE(first->SceneObject()->IsActiveSelf());
  pool.Return(first);
  EXPECT_FALSE(first->SceneObject()->IsActiveSelf());
  EXPECT_EQ(pool.Count(), 3);

  auto single = pool.SetUsePool(false).Rent();
  EXPECT_EQ(single->Transform()->Parent(), parent->Transform());
  pool.Return(single);
  // Without the pool the copy is destroyed within Return, so the reference is empty at once, and
  // the three idle copies stay untouched.
  EXPECT_FALSE(single);
  EXPECT_EQ(pool.Count(), 3);
}

}  // namespace
