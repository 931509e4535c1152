/*
 * Checks item cells, the list that reveals them and the before/after part of popups by what a
 * player can read, see or hear. Read gathers the texts on active parts, PaintedGraphics tells what
 * is drawn, and Heard and the log tell which sounds came. Layouts come from the prefabs or from
 * short markup in the test, so a renamed key or template fails here too.
 */
#include "engine/testing/PaintedScreen.h"
#include "engine/text/RichText.h"
#include "engine/ui/Image.h"
#include "game/net/records/Runes.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/item/MoukoAmountOfChange.h"
#include "game/widgets/picture/ImageLoader.h"

namespace {

using engine::Ref;
using Texts = std::vector<std::string>;

ClientMouko Card() {
  return {.MoukoKind = "card_101",
          .MoukoId = "7",
          .AssetName = "icon/star",
          .Amount = 1,
          .Rarity = CorvaneServer::RarityKind::SR,
          .Level = 30,
          .MaxLevel = 50,
          .IsNew = true};
}

// MoukoAmountOfChange is no component and can't stand in a layout by itself; this one holds it as
// a field that the markup fills.
class ChangeSample : public engine::Component {
public:
  MoukoAmountOfChange Change;
  FIELDS(Change)
};
REGISTER(ChangeSample);

class ClientMoukoTest : public WidgetTest {
protected:
  // The cell is shown before it has an item, so SetMouko in the tests works on a cell already in
  // view.
  Ref<ClientMoukoCell> ShowCell() {
    auto cell = ShowPart<ClientMoukoCell>("<Use template='Prefab/widgets/mouko_cell' name='part'/>");
    cell->Show();
    return cell;
  }
  // What can be read on the active parts.
  static Texts Read(const engine::Component& part) {
    Texts texts;
    for (auto& text : part.SceneObject()->GetBelow<engine::TextGraphic>()) {
      // Empty texts are skipped, so a label that is active but blank counts as not shown.
      if (!text->Text().empty()) texts.push_back(text->Text());
    }
    return texts;
  }
};

TEST_F(ClientMoukoTest, ACellShowsWhatMattersOfAThing) {
  auto cell = ShowCell();
  cell->SetMouko(Card());
  EXPECT_EQ(Read(*cell), (Texts{"×1", "NEW"}));
  cell->SetDisableAmountText(true);
  // Without the amount the level takes its place, 30 of 50, while the mark for new things stays.
  EXPECT_EQ(Read(*cell), (Texts{"30", "/50", "NEW"}));
  cell->SetDisableAmountText(false);
  EXPECT_EQ(Read(*cell), (Texts{"×1", "NEW"}));

  struct Case {
    const char* Kind;
    int Amount;
    Texts Shown;
  };
  // The same cell is reused for all cases, so a text left over from the case before would show up
  // in the next. A stamp shows no amount for 1, while the last case shows even 0.
  for (const Case& c : std::vector<Case>{
           {"item_101", 1500000, {"×1500K"}}, {"rune_101", 2, {"×2"}}, {"stamp_101", 1, {}}, {"vexapt", 0, {"×0"}}}) {
    SCOPED_TRACE(c.Kind);
    cell->SetMouko({.MoukoKind = c.Kind, .AssetName = "icon/coin", .Amount = c.Amount});
    EXPECT_EQ(Read(*cell), c.Shown);
  }
}

TEST_F(ClientMoukoTest, NothingShinesThroughACoverWhileItFadesIn) {
  // Each of these layouts builds its cover by itself, so each is tried.
  for (std::string layout : {"widgets/mouko_cell", "result/bonus_cell", "event/box/result_cell", "gacha/result_cell"}) {
    SCOPED_TRACE(layout);
    auto cell = ShowPart<ClientMoukoCell>("<Use template='Prefab/" + layout + "' name='part'/>");
    cell->SetMouko(Card());
    cell->Show();
    // The thumbnail has to be among the painted graphics and visible there; being active in the
    // scene isn't enough.
    auto isPainted = [&] {
      return std::ranges::any_of(engine::detail::PaintedGraphics(), [&](auto& painted) {
        return painted.Graphic == cell->ThumbnailImageLoader()->Image().Get() && painted.IsVisible();
      });
    };
    EXPECT_TRUE(isPainted());
    // No time passes between this and the check, so the picture must vanish at once and not when
    // the cover has faded in.
    cell->SetSecret(true);
    EXPECT_FALSE(isPainted());
    cell->SetSecret(false);
    EXPECT_TRUE(isPainted());
  }
}

TEST_F(ClientMoukoTest, ThingsAreRevealedOneAfterAnother) {
  auto list = ShowPart<ClientMoukoListPanel>("<Use template='Prefab/widgets/mouko_list' name='part'/>");
  list->SetMoukoList(std::vector<ClientMouko>(12, Card()));
  list->ShowWithSecret();
  auto covered = [&] {
    int count = 0;
    // A cell counts as covered while one of its images has the secret sprite.
    for (auto& image : list->SceneObject()->GetBelow<engine::Image>()) {
      count += image->Sprite() == engine::Resources::Load<engine::Sprite>("ui/secret");
    }
    return count;
  };
  EXPECT_EQ(covered(), 12);
  // The result is dropped: this call only clears away earlier sounds, so that the last Heard tells
  // of the animation alone.
  Heard();
  // Index 2 is an accent among the first ten, index 11 one beyond them.
  engine::Run run = engine::Start(*list, list->PlayOpenAnimation({2, 11}));
  // The first cell is uncovered as soon as the routine starts, before any time has passed.
  EXPECT_EQ(covered(), 11);
  Pass(0.3f);
  EXPECT_EQ(covered(), 9);  // the accent is left more time
  Pass(1);
  EXPECT_EQ(covered(), 0);
  Pass(0.2f);
  EXPECT_FALSE(run.IsRunning());
  std::vector<std::string> lines = engine::Log::Lines();
  // Twelve cells are uncovered but only ten flashes ring, as the cells after the tenth don't come
  // one by one.
  EXPECT_EQ(std::ranges::count(lines, "info sound effect common_flash"), 10);
  EXPECT_EQ(Heard(), std::vector<std::string>(6, "common_flash"));  // of equal ones in a moment only one
  list->SetMoukoList({});
  // A frame passes before the count, so that the old cells can go.
  Steps(1);
  EXPECT_EQ(list->SceneObject()->GetBelow<ClientMoukoCell>().size(), 0u);
}

TEST_F(ClientMoukoTest, AChangeShowsItsDifference) {
  // The markup gives no _body, which only Show and Hide use; SetData needs just the icon and the
  // two texts.
  Show(R"(<ChangeSample name="popup"><Record id="Change" _icon="#icon" _beforeText="#before" _afterText="#after"/>
<ImageLoader key="icon"><Image here="1"/></ImageLoader><Label key="before"/><Label key="after"/></ChangeSample>)");
  auto popup = Get<ChangeSample>("popup");
  struct Case {
    int Before, After;
    Texts Shown;
  };
  // No change is written with a minus, and the last case shows that the difference stays in full
  // where both totals shorten to the same 2000K.
  for (const Case& c : std::vector<Case>{{100, 80, {"100", "80(-20)"}},
                                         {100, 100, {"100", "100(-0)"}},
                                         {100, 130, {"100", "130(+30)"}},
                                         {2000000, 2000001, {"2000K", "2000K(+1)"}}}) {
    popup->Change.SetData("icon/coin", c.Before, c.After);
    EXPECT_EQ(Read(*popup), c.Shown);
  }
}

}  // namespace
