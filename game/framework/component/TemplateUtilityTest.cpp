/*
 * Checks that a template loads as a fresh copy, whether it is a scene object or a settings asset.
 */
#include "game/framework/component/TemplateUtility.h"

#include "engine/assets/AssetKitSettings.h"
#include "game/framework/FrameworkTest.h"

namespace {

using TemplateUtilityTest = FrameworkTest;

TEST_F(TemplateUtilityTest, LoadObjectCopiesAnyKind) {
  engine::detail::ParseLayout("Things/stone", R"(<Object plain="1" pos="1 2 3"/>)");
  // The template says 1 2 3, yet the copy stands at zero.
  EXPECT_EQ(TemplateUtility::LoadObject("Things/", "stone")->Transform()->Position(), engine::Vec3());

  auto copy = TemplateUtility::LoadObject<engine::AssetKitSettings>("", "DelvoAndroidProdSettings");
  // The change to the copy must not reach the asset, so the next load still gives "assets".
  EXPECT_EQ(std::exchange(copy->Folder, "second"), "assets");
  EXPECT_EQ(TemplateUtility::LoadDataAsset<engine::AssetKitSettings>("", "DelvoAndroidProdSettings")->Folder, "assets");
  EXPECT_THROW(TemplateUtility::LoadObject("Things/", "nothing"), engine::NullReference);
}

}  // namespace
