/*
 * Writes two boxes and a store as XML into a test folder, loads the store through the engine and
 * counts what 900 draws for one location yield.
 */
#include "game/audio/JukeBoxStore.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"

namespace {

TEST(JukeBoxStoreTest, EachRequestDrawsAmongTheRowsOfAllBoxes) {
  engine::TestFolder content;
  auto write = [&](const std::string& name, const char* text) {
    engine::WriteText(content.Path + "/Resources/" + name + ".xml", text);
  };
  write("one", R"(<JukeBox><Record id="_dataList[]" Location="step" Resouce="a"/>
                           <Record id="_dataList[]" Location="step" Resouce="b"/></JukeBox>)");
  write("two", R"(<JukeBox><Record id="_dataList[]" Location="step" Resouce="c"/></JukeBox>)");
  write("store", R"(<JukeBoxStore><Value id="_jukeBoxList[]">one</Value>
                                  <Value id="_jukeBoxList[]">two</Value></JukeBoxStore>)");
  // The fixed seed keeps the counts the same from run to run.
  engine::App::Start({.ManualClock = true, .Seed = 1, .ContentPath = content.Path});
  auto store = engine::Resources::Load<JukeBoxStore>("store");
  store->Initialization();
  std::map<std::string, int> counts;
  for (int i = 0; i < 900; i++) counts[store->GetSoundData("step")->Resouce]++;
  // Three rows share 900 draws, so 300 each. Drawing a box first would give about 225, 225 and
  // 450.
  for (const char* sheet : {"a", "b", "c"}) EXPECT_NEAR(counts[sheet], 300, 50) << sheet;
  engine::App::Shutdown();
}

}  // namespace
