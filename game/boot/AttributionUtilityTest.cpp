/*
 * Checks that each download milestone is sent once, that a refusal makes it due again, and that
 * the configured token stays out of the log.
 */
#include "game/boot/AttributionUtility.h"

#include "engine/files/Config.h"
#include "engine/services/Attribution.h"
#include "engine/services/Recorder.h"
#include "game/framework/FrameworkTest.h"

namespace {

using AttributionUtilityTest = FrameworkTest;

TEST_F(AttributionUtilityTest, TellsTheFirstDownloadOnceUnlessItIsRefused) {
  engine::Config::Set("Attribution.FirstAssetsDownloadHalf", "half12");
  engine::Config::Set("Attribution.FirstAssetsDownloadComplete", "full12");
  auto count = [] { return engine::Recorder::Calls("attribution").size(); };
  engine::Attribution::SetAccepts(false);
  AttributionUtility::FirstAssetsDownloadHalf();
  // The flag was set before the first event was sent, so this call returns early although no
  // answer has come yet.
  AttributionUtility::FirstAssetsDownloadHalf();
  EXPECT_EQ(count(), 1u);
  Steps(2);
  _expectedErrors = {"error [attribution] the event was refused"};
  engine::Attribution::SetAccepts(true);
  AttributionUtility::FirstAssetsDownloadHalf();
  AttributionUtility::FirstAssetsDownloadComplete();
  Steps(2);
  AttributionUtility::FirstAssetsDownloadHalf();
  AttributionUtility::FirstAssetsDownloadComplete();
  // One refused half, the same half sent again and one complete make 3; the last two calls add
  // nothing.
  EXPECT_EQ(count(), 3u);
  for (const std::string& line : engine::Log::Lines()) EXPECT_EQ(line.find("half12"), line.npos) << line;
}

}  // namespace
