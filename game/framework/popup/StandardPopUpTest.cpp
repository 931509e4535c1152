/*
 * Plays through the ready-made popups as a user would: notice, question, long text, text input and
 * agreement. The callbacks write into one string, said, which the tests clear before an answer and
 * compare after it. The input tests add a popup with validation and a table of error texts, and
 * the picture tests start the app with offscreen graphics and only save what they see.
 */
#include "engine/testing/Player.h"
#include "engine/text/Label.h"
#include "engine/text/RichText.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "game/boot/WebAgreementPopup.h"
#include "game/core/ClientTextMaster.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/core/TextManager.h"
#include "game/framework/popup/InfoScrollPopUp.h"
#include "game/framework/popup/InputTextPopUp.h"
#include "game/framework/popup/PopUpManagerTest.h"
#include "game/widgets/button/ToggleButton.h"

namespace {

using engine::Ref;

class StandardPopUpTest : public PopUpManagerTest {
protected:
  static PopUpManager& Manager() { return Common::PopUp(); }
  engine::Callback Say(const char* answer) {
    // Appends and does not assign, so a callback that came twice would show as "yes yes ".
    return {*canvas, [this, answer] { said += answer; }};
  }
  std::string said;
};

TEST_F(StandardPopUpTest, EachAnswerCallsBackOnce) {
  Ref<CommonPopUpScreen> screen = Manager().CommonPopUp();
  // One way to answer and what has to be said after it.
  struct Answer {
    const char* Expected;
    std::function<void(InfoPopUp&)> Give;
  };
  auto confirm = [](InfoPopUp& popUp) { TapOn(popUp.ConfirmButton()); };
  auto close = [](InfoPopUp& popUp) { TapOn(popUp.CloseButton()); };
  auto back = [](InfoPopUp&) { PressBack(); };
  auto beside = [](InfoPopUp&) {
    Settle();  // sooner it would be the second tap of a double one
    Tap({20, 20});
  };
  auto decline = [](InfoPopUp& popUp) {
    for (auto& button : popUp.SceneObject()->GetBelow<SimpleButton>()) {
      // The popup keeps its negative button private, so it is found by the name of its object.
      if (button->SceneObject()->Name() == "button_white") return TapOn(button);
    }
    FAIL();
  };
  // Everything but the confirm button counts as a no: the close button, the back key, a tap beside
  // the popup and the negative button.
  for (const Answer& answer :
       {Answer{"yes ", confirm}, {"no ", close}, {"no ", back}, {"no ", beside}, {"no ", decline}}) {
    said = "";
    Manager().Select("よろしいですか？", Say("yes "), Say("no ")).Show();
    Settle();
    answer.Give(*screen->SelectPopUp);
    Settle();
    EXPECT_EQ(said, answer.Expected);
    EXPECT_FALSE(Manager().IsOpen());
  }
  // A notice has a single callback, and each way of leaving it has to call that one once.
  for (auto& give : std::vector<std::function<void(InfoPopUp&)>>{confirm, close, back, beside}) {
    said = "";
    Manager().Info("完了しました。", Say("ok ")).Show();
    Settle();
    give(*screen->InfoPopUp);
    Settle();
    EXPECT_EQ(said, "ok ");
  }
}

TEST_F(StandardPopUpTest, EachUseStartsAfresh) {
  Ref<InfoPopUp> popUp = Manager().CommonPopUp()->InfoPopUp;
  Manager().Info("お知らせ").SetHeader("重要").SetConfirmButtonText("わかった").SetWidth(700).Show();
  Settle();
  EXPECT_EQ(popUp->HeaderText->Text(), "重要");
  EXPECT_EQ(popUp->RectTransform()->Rect().Width, 700);
  TapOn(popUp->ConfirmButton());
  // Not shown on purpose: filling alone has to put header, button text and width back to their
  // defaults, or one feature's settings would turn up in the next one's notice.
  Manager().Info("お知らせ");
  EXPECT_EQ(popUp->HeaderText->Text(), "確認");
  EXPECT_EQ(popUp->ConfirmButtonText->Text(), "OK");
  EXPECT_EQ(popUp->RectTransform()->Rect().Width, 500);
}

TEST_F(StandardPopUpTest, ALongMessageStartsAtItsTop) {
  std::string text;
  for (int i = 0; i < 60; i++) text += "第" + std::to_string(i) + "条\n";
  Ref<InfoScrollPopUp> popUp = Manager().CommonPopUp()->InfoScrollPopUp;
  auto view = popUp->SceneObject()->GetBelow<engine::ScrollView>(true).front();
  Manager().InfoScroll(text).Show();
  Settle();
  // The popup adds a line break of its own at the end.
  EXPECT_EQ(popUp->InfoText->Text(), text + "\n");
  // 0 is the bottom and 1 the top. Scrolled down here, the view has to be back at 1 with the next
  // Show(), checked without waiting a frame.
  view->SetVerticalPosition(0);
  TapOn(popUp->ConfirmButton());
  Manager().InfoScroll(text).Show();
  EXPECT_EQ(view->VerticalPosition(), 1);
}

class InputTextPopUpTest : public StandardPopUpTest {
protected:
  void SetUp() override {
    StandardPopUpTest::SetUp();
    // The first row names the columns. The keys are those given to the validations below, besides
    // InputTextError, which the popup uses by itself.
    auto texts = std::make_shared<CorvaneMasterTable<ClientTextMaster>>();
    texts->Load({{"id", "key", "text"},
                 {"1", "InputTextError", "使えない文字があります。"},
                 {"2", "nameEmpty", "名前を入力してください。"},
                 {"3", "nameLong", "名前が長すぎます。"}});
    engine::Log::ClearLines();  // the ids have no field
    TextManager::AddTextMaster("error", texts);
    popUp = canvas->AddCorvaneBehaviour<InputTextPopUp>("Prefab/popup/input_text_popup", canvas->Transform());
    // With these bounds ten characters pass and eleven are refused, as the cases below show.
    popUp->SetDefaultValue("いろは").SetEmptyValidation("nameEmpty").SetOverValidation(20, 10, "nameLong").Build();
    popUp->EditTextObservable().Subscribe(*canvas, [this](const std::string& text) { said = text; });
  }
  void TearDown() override {
    // The table was handed to TextManager as a whole and not to this fixture, so it would
    // otherwise outlast the test.
    TextManager::Release("error");
    StandardPopUpTest::TearDown();
  }
  // Into the emptied field, whose edit ends with the next tap.
  void Type(const std::string& text) {
    auto field = popUp->SceneObject()->GetBelow<engine::InputField>().front();
    // Emptied first, or the typed text would join the default or what the last case has left.
    field->SetText("");
    engine::Vec3 place = field->Transform()->Position();
    Tap({place.x, place.y});
    engine::Input::Test::Type(text);
    Steps(2);
  }
  void TapOk() {
    // Looks through the popup that popUp refers to at that moment, so a test can put another one
    // there and still use this method.
    for (auto& button : popUp->SceneObject()->GetBelow<SimpleButton>()) {
      if (button->SceneObject()->Name() == "button_main") return TapOn(button);
    }
  }
  Ref<InputTextPopUp> popUp;
};

TEST_F(InputTextPopUpTest, AcceptsWhatIsInBounds) {
  struct Case {
    const char* Text;
    const char* Error;  // none: it is accepted
  };
  // Blanks around a text are cut off before it is judged. So a normal and a wide space count as
  // empty, and the last text, twelve characters with its blanks, is accepted as ten and handed
  // over without them.
  for (const Case& c : {Case{"", "名前を入力してください。"},
                        {" 　", "名前を入力してください。"},
                        {"一二三四五六七八九十一", "名前が長すぎます。"},
                        {"🌟🌟🌟🌟🌟🌟", "使えない文字があります。"},
                        {"　一二三四五六七八九十 ", nullptr}}) {
    said = "";
    // After a refused text the popup is still open, so this shows an open one again and Type()
    // replaces the text.
    Manager().Custom(popUp).Show();
    Settle();
    Type(c.Text);
    TapOk();
    EXPECT_EQ(said, c.Error ? "" : "一二三四五六七八九十");
    // An error leaves the input open so that the text can be mended; only an accepted one closes
    // it.
    EXPECT_EQ(popUp->SceneObject()->IsActive(), c.Error != nullptr) << c.Text;
    if (!c.Error) continue;
    EXPECT_EQ(Manager().CommonPopUp()->InfoPopUp->InfoText->Text(), c.Error);
    // The error lies over the input in the shared notice and has to go before the next case can
    // reach the field.
    TapOn(Manager().CommonPopUp()->InfoPopUp->ConfirmButton());
  }
  EXPECT_FALSE(Manager().IsOpen());
}

TEST_F(InputTextPopUpTest, ATextThatMayBeEmptyKeepsItsBlanks) {
  // Takes the place of the popup from SetUp(), so that Type() and TapOk() work on this one, which
  // has no check for empty or long texts.
  popUp = canvas->AddCorvaneBehaviour<InputTextPopUp>("Prefab/popup/input_text_popup", canvas->Transform());
  popUp->Build().EditTextObservable().Subscribe(*canvas, [this](const std::string& text) { said = text; });
  Manager().Custom(popUp).Show();
  Settle();
  Type("　はじめまして。 ");
  TapOk();
  EXPECT_EQ(said, "　はじめまして。 ");
}

TEST_F(InputTextPopUpTest, ACancelPutsTheDefaultBack) {
  Manager().Custom(popUp).Show();
  Settle();
  // A text that would be refused. Were it still there after the cancel, the OK below would bring
  // an error and said would stay empty.
  Type("🌟");
  TapOn(popUp->CloseButton());
  Manager().Custom(popUp).Show();
  Settle();
  TapOk();
  EXPECT_EQ(said, "いろは");
}

TEST_F(StandardPopUpTest, AnAgreementNeedsItsMark) {
  // Without the mark, the same confirm button calls the cancel callback instead of the other.
  for (bool isMarked : {false, true}) {
    said = "";
    WebAgreementPopup& popUp = Manager().WebAgreementWithHtml("<p>お知らせ</p>", Say("agreed "), Say("canceled "));
    popUp.SetHeader("お知らせ").Show();
    Settle();
    auto toggle = popUp.SceneObject()->GetBelow<ToggleButton>().front();
    if (isMarked) toggle->SwitchToggleState();
    TapOn(popUp.ConfirmButton());
    EXPECT_EQ(said, isMarked ? "agreed " : "canceled ");
    Settle();
  }
}

class PopUpPictureTest : public StandardPopUpTest {
protected:
  // Calls Open() itself and not the base's SetUp(), which would start the app with the default
  // options.
  void SetUp() override { Open({.Graphics = engine::GraphicsMode::Offscreen}); }
  void Shoot(const std::string& name) {
    // Waits until the popup has fully opened. The second wait, after HideAll(), leaves an empty
    // scene for the next picture.
    Settle();
    engine::Player(testing::TempDir()).Shot("popup_" + name + ".png");
    Manager().HideAll();
    Settle();
  }
};

TEST_F(PopUpPictureTest, ShortAndLong) {
  std::string longText;
  for (int i = 0; i < 6; i++)
    longText += "サーバーとの通信中に問題が起きました。電波の良い場所でもう一度お試しください。";
  Manager().Info("完了").Show();
  Shoot("info_short");
  Manager().Info(longText).SetHeader("とても長い見出しのお知らせです").SetConfirmButtonText("もう一度ためす").Show();
  Shoot("info_long");
  Manager().Select("スタミナを 10 使って出発します。\nよろしいですか？", {}).Show();
  Shoot("select_short");
  Manager()
      .Select(longText, {})
      .SetConfirmButtonText("ダウンロードする")
      .SetNegativeButtonText("あとでダウンロード")
      .Show();
  Shoot("select_long");
  Manager().InfoScroll("短い文").Show();
  Shoot("scroll_short");
  // Each round doubles the text, so the 6 repeats become 12, 24 and then 48.
  for (int i = 0; i < 3; i++) longText += "\n\n" + longText;
  Manager().InfoScroll(longText).SetHeader("利用規約").Show();
  Shoot("scroll_long");
  Manager().WebAgreementWithHtml("<h2>大切なお知らせ</h2><p>" + longText + "</p>", {}, {}).SetHeader("お知らせ").Show();
  Settle();
  Shoot("agreement");
  Ref<InputTextPopUp> input =
      canvas->AddCorvaneBehaviour<InputTextPopUp>("Prefab/popup/input_text_popup", canvas->Transform());
  input->SetHeaderText("名前の変更").SetPlaceHolderValue("なまえ").SetOverValidation(20, 20, "").Build();
  Manager().Custom(input).Show();
  Shoot("input_short");
  // The same popup once more, now with a default of twenty characters set after Build().
  input->SetDefaultValue("一二三四五六七八九十一二三四五六七八九十");
  Manager().Custom(input).Show();
  Shoot("input_long");
}

}  // namespace
