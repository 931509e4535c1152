/*
 * Turns a popup's two callbacks into a single awaited answer: a callback stores it, and the stream
 * passes it on when the popup has gone.
 */
#include "game/framework/popup/PopUpAnswer.h"

#include "engine/app/App.h"
#include "game/framework/popup/PopUp.h"

engine::Callback PopUpAnswer::Giving(bool isYes) const {
  return {engine::App::Owner(), [given = _given, isYes] { *given = isYes; }};
}

PopUpAnswer PopUpAnswer::From(PopUp& popUp) const {
  // The copy shares _given, so callbacks made from the original still reach it.
  PopUpAnswer awaited = *this;
  awaited._answer = popUp.ShowAndWait().Where([given = _given] { return given->has_value(); }).Select([given = _given] {
    return **given;
  });
  return awaited;
}
