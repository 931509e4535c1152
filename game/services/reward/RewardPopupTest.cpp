/*
 * Checks that Mouko chooses the popup by the number of items: one gets the single popup, several
 * get the list.
 */
#include "game/services/reward/SharedPopUpTest.h"

using RewardPopupTest = SharedPopUpTest;

TEST_F(RewardPopupTest, OneThingStandsAloneAndMoreComeAsAList) {
  std::vector items{Item("item_101", 1, 300, "ジュエル")};
  // The second round shows that the popup can be used again after OK.
  for (int time = 0; time < 2; time++) {
    Common::PopUp().Mouko(items, "連携報酬").Show();
    player.Pass(0.3f);
    player.See("連携報酬 in single_mouko_popup");
    player.See("×300");
    player.Hear("common_flash");
    player.Pass(2);
    player.Shot("single_mouko_popup.png");
    player.Tap("OK");
    player.Pass(0.3f);
  }

  for (int more : {2, 20}) {
    // The items pile up: 1 + 2 = 3 in the first round and 3 + 20 = 23 in the second, and these
    // totals name the pictures.
    for (int i = 0; i < more; i++) items.push_back(Item("item_107", 1 + i % 3, i + 1, "こんぺいとう"));
    Common::PopUp().Mouko(items, "報酬").Show();
    player.Pass(2);
    player.See("報酬 in result_mouko_list_popup");
    player.Shot("result_mouko_list_popup_" + std::to_string(items.size()) + ".png");
    player.Tap("OK");
    player.Pass(0.3f);
  }
  EXPECT_FALSE(Common::PopUp().IsOpen());
}
