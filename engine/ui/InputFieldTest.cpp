/*
 * Drives a text field with simulated taps, keys, typed text and input method events, and checks
 * its text, focus, caret and news. Open builds a field with a label and a hint and has to come
 * first in a test, because it sets _field and gathers what OnChanged and OnEndEdit report in
 * _changes and _ends. The helpers send input and then step the app once, so the expectations after
 * them see the state of a finished frame.
 */
#include "engine/ui/InputField.h"

#include <SDL_events.h>

#include "engine/input/SdlEvents.h"
#include "engine/text/Label.h"
#include "engine/text/Utf16.h"
#include "engine/ui/InputCaret.h"
#include "engine/ui/UiTest.h"

using namespace engine;

namespace {

class Field : public InputField {
public:
  // Counts calls of the hook, so that a test can tell one Ctrl+Enter from none or two.
  int Sent = 0;
  void OnClickEnterWithCtrl() override { Sent++; }
  FIELDS_ON(InputField)
};
REGISTER(Field);

class InputFieldTest : public UiTest {
protected:
  // The attributes are pasted into the tag as they are, so they must be valid markup of their own.
  void Open(const std::string& attributes) {
    Show(R"(
      <Field name="name" rect="0 0 200 40" Label="#text" Placeholder="#hint" )" +
         attributes + R"(>
        <Image here="1"/>
        <Label key="text" name="text" stretch="10 0 10 0" FontSize="16" Align="MiddleLeft"/>
        <Label key="hint" name="hint" stretch="10 0 10 0" Text="名前" TakesTouches="false"/>
      </Field>)");
    _field = Get<Field>("name");
    _field->OnChanged().Subscribe(App::Owner(), [this](const std::string& text) { _changes.push_back(text); });
    _field->OnEndEdit().Subscribe(App::Owner(), [this](const std::string& text) { _ends.push_back(text); });
  }
  void Type(const std::string& text) {
    Input::Test::Type(text);
    App::Step();
  }
  // The keys of one call arrive within the same frame; call it twice where a frame must lie
  // between them.
  void Press(std::initializer_list<Key> keys, KeyModifiers modifiers = {}) {
    for (Key key : keys) Input::Test::Key(key, modifiers);
    App::Step();
  }
  // Goes in as an SDL event, as a real input method would report it. The text is cut to the
  // event's fixed buffer, so keep it short. An empty text ends the composition.
  static void Compose(const char* text, int caret) {
    SDL_Event event{};
    event.type = SDL_TEXTEDITING;
    std::snprintf(event.edit.text, sizeof(event.edit.text), "%s", text);
    event.edit.start = caret;
    detail::HandleSdlEvent(event);
    App::Step();
  }
  std::string Seen() { return Get<Label>("text")->Text(); }
  // Counts what the caret object draws: six vertices, two triangles, make one bar.
  int Bars() {
    UiMesh mesh;
    Get<InputCaret>("name Input Caret")->BuildMesh(mesh);
    return static_cast<int>(mesh.Vertices.size() / 6);
  }

  Ref<Field> _field;
  std::vector<std::string> _changes, _ends;
};
using Lines = std::vector<std::string>;
constexpr KeyModifiers control{.Control = true, .Shift = false}, shift{.Control = false, .Shift = true};

TEST_F(InputFieldTest, TypesJapaneseUpToItsLimit) {
  Open(R"(CharacterLimit="5")");
  Type("無視");  // nobody is being edited
  EXPECT_EQ(_field->Text(), "");
  EXPECT_TRUE(Get<Label>("hint")->Enabled());
  Tap(At(0, 0));
  EXPECT_TRUE(_field->IsFocused());
  Type("さくら");
  EXPECT_FALSE(Get<Label>("hint")->Enabled());
  Type("🌸🌸");  // two units each: half a sign is none
  // Three units and two make the limit of five. The second blossom would need units 6 and 7 and is
  // dropped whole.
  EXPECT_EQ(_field->Text(), "さくら🌸");
  Type("x");
  // Two entries, not three: the refused "x" changed nothing and so is not reported.
  EXPECT_EQ(_changes, (Lines{"さくら", "さくら🌸"}));
  // The first Backspace takes both units of the blossom, the second takes one letter.
  Press({Key::Backspace, Key::Backspace});
  EXPECT_EQ(_field->Text(), "さく");
  Press({Key::Enter});
  EXPECT_EQ(_ends, (Lines{"さく"}));
  EXPECT_FALSE(_field->IsFocused());

  _field->SetText("長すぎる文章です");  // from code: the same rules and news
  EXPECT_EQ(_changes.back(), "長すぎる文");
  EXPECT_EQ(Seen(), "長すぎる文");
}

TEST_F(InputFieldTest, ShowsWhatAnInputMethodHasNotFinished) {
  Open(R"(Text="東京")");
  Tap(At(90, 0));
  Press({Key::Left});
  Compose("とうk", 2);
  EXPECT_EQ(Seen(), "東とうk京");
  EXPECT_EQ(_field->Text(), "東京");
  EXPECT_EQ(Bars(), 2);                 // the line below it, and the caret
  // Were they handled by the field, Enter would end the edit and Backspace would delete 東.
  Press({Key::Enter, Key::Backspace});  // these are meant for the input method
  EXPECT_EQ(_field->Text(), "東京");
  Compose("", 0);
  Type("都");
  EXPECT_EQ(_field->Text(), "東都京");
  Compose("とう", 2);
  Tap(At(400, 0));  // leaving loses nothing
  // The unfinished とう is put into the text at the caret before the end is reported.
  EXPECT_EQ(_ends, (Lines{"東都とう京"}));
}

TEST_F(InputFieldTest, MovesSelectsAndCopies) {
  Open(R"(Text="abcが🌸d")");
  Tap(At(90, 0));
  // Two steps left pass d and the blossom, which counts as one sign, so Backspace meets が.
  Press({Key::Left, Key::Left, Key::Backspace});
  EXPECT_EQ(_field->Text(), "abc🌸d");
  Press({Key::Home});
  Press({Key::Right, Key::Right}, shift);
  EXPECT_EQ(Bars(), 2);
  Press({Key::X}, control);
  EXPECT_EQ(_field->Text(), "c🌸d");
  Press({Key::End});
  Press({Key::V, Key::V}, control);
  EXPECT_EQ(_field->Text(), "c🌸dabab");
  Press({Key::A, Key::C}, control);
  // Everything is still selected after the copy, so typing replaces it, while the clipboard keeps
  // the old text.
  Type("new");
  EXPECT_EQ(_field->Text(), "new");
  Press({Key::V}, control);
  EXPECT_EQ(_field->Text(), "newc🌸dabab");

  // By finger: from the left edge to the right one.
  Input::Test::Press(At(-90, 0));
  // A step after the press, the move and the release gives each a frame of its own, as in a real
  // drag.
  App::Step();
  Input::Test::Move(At(95, 0));
  App::Step();
  Input::Test::Release();
  App::Step();
  Press({Key::Delete});
  EXPECT_EQ(_field->Text(), "");
}

TEST_F(InputFieldTest, LinesOnlyWhereThereMayBeSeveral) {
  Open("");
  Tap(At(0, 0));
  Type("a\r\nb\t");
  // In a single line both the line break and the tab are dropped; with several lines, the \r\n
  // typed below becomes one \n.
  EXPECT_EQ(_field->Text(), "ab");
  _field->SetIsMultiLine(true);
  Type("c\r\nd");
  Press({Key::Enter});
  Type("efg");
  EXPECT_EQ(_field->Text(), "abc\nd\nefg");
  Press({Key::Up});  // no further than that line reaches
  Type("1");
  Press({Key::Up, Key::Home});
  Type("2");
  // Two steps reach the last line; the third has no line to go to and moves the caret to the end
  // of the text.
  Press({Key::Down, Key::Down, Key::Down});
  Type("3");
  EXPECT_EQ(_field->Text(), "2abc\nd1\nefg3");
  Press({Key::Enter}, control);
  EXPECT_EQ(_field->Sent, 1);
  EXPECT_TRUE(_field->IsFocused());
}

TEST_F(InputFieldTest, TheCaretStaysInTheField) {
  Open("");
  Tap(At(0, 0));
  Type("このなまえはとてもながいのでわくにはいりません");
  auto text = Get<Label>("text")->RectTransform();
  float end = text->ToWorld({text->Rect().Right(), 0}).x;
  EXPECT_LT(end, At(0, 0).x);  // the begin has moved out to the left
  Press({Key::Home});
  EXPECT_EQ(text->AnchoredPosition().x, 0);
  // Moves the text out to the left again, so that the zero below shows that leaving the field
  // brings it back.
  Press({Key::End});
  Press({Key::Escape});
  EXPECT_FALSE(Input::KeyDown(Key::Escape));  // the window behind must not go back too
  EXPECT_EQ(text->AnchoredPosition().x, 0);
  EXPECT_EQ(_ends.size(), 1u);
}

TEST_F(InputFieldTest, TabLeadsToTheOtherFieldsInReach) {
  Open(R"(Text="一")");
  auto add = [&](float y, const char* text) {
    Ref<Field> copy = Clone(_field, _field->Transform()->Parent());
    copy->RectTransform()->SetAnchoredPosition({0, y});
    copy->SetText(text);
    return copy;
  };
  Ref<Field> locked = add(60, "二"), next = add(120, "三"), outside = add(900, "四");
  locked->SetInteractable(false);
  Press({Key::Tab});
  EXPECT_FALSE(next->IsFocused()) << "nothing was being edited";
  Tap(At(90, 0));
  // From the first field Tab skips the locked one and reaches next ("a"), then goes round to the
  // first ("b"); Shift+Tab leads back to next ("c"). Each letter replaces the whole text, since
  // arriving by Tab selects it.
  for (auto [typed, modifiers] : {std::pair("a", KeyModifiers{}), {"b", KeyModifiers{}}, {"c", shift}}) {
    Press({Key::Tab}, modifiers);
    Type(typed);
  }
  EXPECT_EQ(_field->Text(), "b");
  EXPECT_EQ(next->Text(), "c");
  EXPECT_EQ(locked->Text() + outside->Text(), "二四");
  next->SceneObject()->SetActive(false);
  Tap(At(90, 0));
  Press({Key::Tab});
  EXPECT_TRUE(_field->IsFocused()) << "it is the only one";
}

TEST_F(InputFieldTest, ACopyOfAFieldInUseIsAFieldOfItsOwn) {
  Open(R"(Text="元")");
  Tap(At(0, 0));
  Ref<Field> copy = Clone(_field, _field->Transform()->Parent());
  copy->SceneObject()->SetName("copy");
  copy->RectTransform()->SetAnchoredPosition({0, 100});
  // The original already had a caret object when it was cloned; the copy must not end up with two.
  EXPECT_EQ(copy->SceneObject()->GetBelow<InputCaret>(true).size(), 1u);
  Tap(At(90, 100));
  EXPECT_TRUE(copy->Transform()->Find("copy Input Caret"));
  Type("2");
  EXPECT_EQ(copy->Text(), "元2");
  EXPECT_EQ(_field->Text(), "元");
  EXPECT_EQ(_ends, (Lines{"元"}));
  // Locking a field ends its edit at once, and a tap does not begin a new one.
  copy->SetInteractable(false);
  EXPECT_FALSE(copy->IsFocused());
  Tap(At(90, 100));
  EXPECT_FALSE(copy->IsFocused());
}

}  // namespace
