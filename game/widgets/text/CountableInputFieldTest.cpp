/*
 * The input prefab is typed into through simulated taps and keys, with a small refusal list in
 * place of the real one. One test checks the verdict at the end of an edit, the others the
 * counter, the notifications and the length limit. Type starts from an empty field, while
 * Input::Test::Type alone goes on behind the text that is there.
 */
#include "game/widgets/text/CountableInputField.h"

#include "engine/text/Label.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/data/MasterManager.h"
#include "game/data/NgWordMaster.h"
#include "game/framework/Common.h"
#include "game/services/WebGlInputField.h"
#include "game/widgets/WidgetTest.h"

namespace {

class CountableInputFieldTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    // A new table for each test, set before the field is shown.
    Common::Master().NgWord = std::make_shared<CorvaneMasterTable<NgWordMaster>>();
    // Only the first row may refuse anything. The second has another level, and the third has an
    // empty keyword, which would match every text if it were not skipped.
    Common::Master().NgWord->Load({{"id", "keyword", "read", "level"},
                                   {"1", "だめ", "", "ng"},
                                   {"2", "まあまあ", "", "ok"},
                                   {"3", "", "", "ng"}});
    Show("<Use template='Prefab/widgets/input_countable' name='input'/>");
    _input = Get<CountableInputField>("input");
    _input->Initialization();
    _input->Show();
    Heard();
  }
  // As a player would, from an empty field on.
  void Type(const std::string& text) {
    // Without this the text would be added to that of the case before.
    _input->SetDefaultValue("");
    Tap(At(0, 0));
    engine::Input::Test::Type(text);
    Steps(1);
  }
  void EndEdit() {
    engine::Input::Test::Key(engine::Key::Enter);
    Steps(1);
  }
  std::string Count() {
    for (auto& label : _input->SceneObject()->GetBelow<engine::Label>()) {
      // The counter is recognised by the colour tag around its number, which the field's other
      // labels are expected not to have.
      if (label->Text().find("</color>") != std::string::npos) return label->Text();
    }
    return "";
  }

  engine::Ref<CountableInputField> _input;
};

TEST_F(CountableInputFieldTest, JudgesATextWhenTheEditEnds) {
  struct Case {
    const char* Name;
    const char* Text;
    bool IsError;
  };
  for (const Case& c : std::vector<Case>{{"kana and kanji", "星あかりのカオリ", false},
                                         {"ascii", "Iroha-27 (^_^)", false},
                                         {"wide signs", "ほし〜　！？", false},
                                         {"refused word", "これはだめです", true},
                                         {"word of another level", "まあまあ", false},
                                         {"emoji", "ほし🌟", true},
                                         {"rare kanji of two units", "𠮷野家", true},
                                         {"hangul", "안녕", true},
                                         {"nothing", "", false}}) {
    // Names the case in the message when an expectation fails.
    SCOPED_TRACE(c.Name);
    Type(c.Text);
    EXPECT_EQ(_input->InputedText, c.Text);
    EndEdit();
    EXPECT_EQ(_input->IsError, c.IsError);
  }
  // Asked directly, without typing: a line feed is in the character data, a carriage return is
  // not.
  EXPECT_TRUE(_input->IsSafeString("一行目\n二行目"));
  EXPECT_FALSE(_input->IsSafeString("一行目\r\n二行目"));
}

TEST_F(CountableInputFieldTest, CountsAndLimitsWhatIsTyped) {
  std::vector<std::string> told;
  auto note = [&](const std::string& text) { told.push_back(text); };
  _input->OnValueChangedAsObservable().Subscribe(engine::App::Owner(), note);
  _input->OnEndEditAsObservable().Subscribe(engine::App::Owner(), note);
  // The field takes 5 characters and the counter allows 3, so a text can be too long for the
  // counter and still be typed.
  _input->SetData(5, 3, true);
  // With the check for empty text on, 0 has the same colour as a count above the limit.
  EXPECT_EQ(Count(), "<color=#D9364FFF>0</color>/3");
  Type("いろは");
  EXPECT_EQ(Count(), "<color=#6F6892FF>3</color>/3");
  // Four more would make seven; the field keeps the first five.
  engine::Input::Test::Type("にほへと");
  Steps(1);
  EXPECT_EQ(_input->InputedText, "いろはにほ");
  EXPECT_EQ(Count(), "<color=#D9364FFF>5</color>/3");
  EndEdit();
  // Two changes and one end of the edit. The emptying of the field inside Type is not reported.
  EXPECT_EQ(told, (std::vector<std::string>{"いろは", "いろはにほ", "いろはにほ"}));
  _input->SetDefaultValue("");
  EXPECT_EQ(Count(), "<color=#D9364FFF>0</color>/3");
}

TEST_F(CountableInputFieldTest, AFieldWithoutALimitTakesTwentyCharacters) {
  // These are 23 characters, of which the last three are cut off.
  Type("あいうえおかきくけこさしすせそたちつてとなにぬ");
  EXPECT_EQ(_input->InputedText, "あいうえおかきくけこさしすせそたちつてと");
}

}  // namespace
