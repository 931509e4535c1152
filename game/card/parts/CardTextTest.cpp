/*
 * Checks where a voice line is broken in a label of fixed width.
 */
#include "game/card/parts/CardText.h"

#include "engine/text/TextGraphic.h"
#include "game/widgets/WidgetTest.h"

namespace {

class CardTextTest : public WidgetTest {};

TEST_F(CardTextTest, AVoiceLineBreaksAfterAPhrase) {
  Show(R"(<Label name="line" rect="0 0 252 50" style="small wrapped" FontSize="13"/>)");
  engine::TextGraphic& label = *Get<engine::TextGraphic>("line");
  struct Case {
    std::string Line, Shown;
  };
  // About 19 characters of size 13 fit into 252. The first line has 17 and stays whole; the second
  // has 20 and breaks after its phrase, dropping the wide space. The last two get no break of
  // their own.
  for (const Case& c : std::vector<Case>{
           {"ごきげんよう。すてきな夜ですわね。", "ごきげんよう。すてきな夜ですわね。"},
           {"星がふってきますわ！　……こほん、失礼。", "星がふってきますわ！\n……こほん、失礼。"},
           {"「まあ。」と言って、にっこりとほほえみました。", "「まあ。」と言って、\nにっこりとほほえみました。"},
           {"夜、とてもとてもとてもとても長いひとことをいう", "夜、とてもとてもとてもとても長いひとことをいう"},
           {"とてもとてもとてもとてもとても長いひとことをいう", "とてもとてもとてもとてもとても長いひとことをいう"},
       }) {
    CardText::ShowVoiceLine(label, c.Line);
    EXPECT_EQ(label.Text(), c.Shown);
  }
}

}  // namespace
