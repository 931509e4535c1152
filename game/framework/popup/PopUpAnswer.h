#pragma once
#include "engine/stream/Abandoned.h"
#include "game/framework/fwd.h"

// Lets a routine wait for a popup that tells its answer by two callbacks:
//   PopUpAnswer answer;
//   bool agrees = co_await answer.From(Common::PopUp().WebAgreementWithHtml(html, answer.Yes(), answer.No()));
// The routine goes on when the popup has gone. One that is taken away unanswered ends the routine.
class [[nodiscard]] PopUpAnswer {
public:
  engine::Callback Yes() const { return Giving(true); }
  engine::Callback No() const { return Giving(false); }
  // Shows the popup.
  PopUpAnswer From(PopUp& popUp) const;

  friend auto Await(const PopUpAnswer& answer) { return engine::AwaitValue(answer._answer); }

private:
  engine::Callback Giving(bool isYes) const;

  std::shared_ptr<std::optional<bool>> _given = std::make_shared<std::optional<bool>>();
  engine::Stream<bool> _answer;
};
