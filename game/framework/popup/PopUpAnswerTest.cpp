/*
 * Checks that a routine can ask questions through popups one after another. The fixture's routine
 * asks twice, then shows a message, and adds each answer to _heard, so the tests can read from
 * that string how far it has come.
 */
#include "game/framework/popup/PopUpAnswer.h"

#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManagerTest.h"

namespace {

class PopUpAnswerTest : public PopUpManagerTest {
protected:
  static engine::Routine AskTwice(engine::Component&, std::string* heard) {
    *heard += co_await Common::PopUp().Select("いい？").Ask() ? "yes " : "no ";
    *heard += co_await Common::PopUp().Select("ほんとうに？").RequireAnswer().Ask() ? "yes " : "no ";
    co_await Common::PopUp().Info("おしまい").ShowAndWait();
    *heard += "end";
  }
  engine::Run Begin() {
    engine::Run flow = engine::Start(*canvas, AskTwice(*canvas, &_heard));
    Settle();
    return flow;
  }
  static engine::Ref<SimpleButton> Yes() { return Common::PopUp().CommonPopUp()->SelectPopUp->ConfirmButton(); }
  static void TapBeside() {
    Settle();
    Tap({20, 20});
    Pass(0.4f);
  }

  std::string _heard;
};

TEST_F(PopUpAnswerTest, ARoutineAsksOneQuestionAfterAnother) {
  Begin();
  TapBeside();
  // The tap beside the first question counts as a no and lets the routine go on to the second.
  EXPECT_EQ(_heard, "no ");
  TapBeside();
  PressBack();
  EXPECT_EQ(_heard, "no ") << "the second wants an answer";
  TapOn(Yes());
  Settle();
  EXPECT_EQ(_heard, "no yes ");
  PressBack();
  EXPECT_EQ(_heard, "no yes end");
}

TEST_F(PopUpAnswerTest, AQuestionThatIsTakenAwayEndsTheRoutine) {
  engine::Run flow = Begin();
  // HideAll hides without running either answer callback, so the stream has no value to give.
  Common::PopUp().HideAll();
  Settle();
  EXPECT_FALSE(flow.IsRunning());
  EXPECT_EQ(_heard, "");
}

TEST_F(PopUpAnswerTest, AHeldButtonAnswersNothing) {
  Begin();
  Hold first = Hold::Button(Yes()), second = Hold::Button(Yes());
  first.Release();
  TapOn(Yes());
  EXPECT_EQ(_heard, "");
  // Assigning an empty Hold ends the second one; releasing the first alone was not enough.
  second = Hold();
  TapOn(Yes());
  EXPECT_EQ(_heard, "yes ");
}

}  // namespace
