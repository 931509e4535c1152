#include "game/audio/JukeBoxStore.h"

#include "game/framework/FrameworkTest.h"

namespace {

using JukeBoxStoreTest = FrameworkTest;

TEST_F(JukeBoxStoreTest, EachRequestDrawsAmongTheRowsOfAllBoxes) {
  engine::detail::ParseLayout("one", R"(<JukeBox><Record id="_dataList[]" Location="step" Resouce="a"/>
                                        <Record id="_dataList[]" Location="step" Resouce="b"/></JukeBox>)");
  engine::detail::ParseLayout("two", R"(<JukeBox><Record id="_dataList[]" Location="step" Resouce="c"/></JukeBox>)");
  engine::detail::ParseLayout("store", R"(<JukeBoxStore><Value id="_jukeBoxList[]">one</Value>
                                          <Value id="_jukeBoxList[]">two</Value></JukeBoxStore>)");
  auto store = engine::Resources::Load<JukeBoxStore>("store");
  store->Initialization();
  std::map<std::string, int> counts;
  for (int i = 0; i < 900; i++) counts[store->GetSoundData("step")->Resouce]++;
  for (const char* sheet : {"a", "b", "c"}) EXPECT_NEAR(counts[sheet], 300, 50) << sheet;
}

}  // namespace
