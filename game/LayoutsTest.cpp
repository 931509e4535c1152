#include <gtest/gtest.h>

#include "engine/layout/LayoutFile.h"
#include "engine/testing/Stage.h"

TEST(LayoutsTest, NoLayoutHasFaults) {
  engine::Stage stage;
  EXPECT_EQ(engine::CheckLayouts(), std::vector<std::string>());
}
