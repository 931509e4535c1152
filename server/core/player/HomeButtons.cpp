/*
 * Enables each home button first and then runs the hook, so a feature that has nothing to say
 * leaves its button enabled.
 */
#include "server/core/player/HomeButtons.h"

#include "game/net/records/Common.h"
#include "game/net/records/Home.h"

namespace server {

namespace {

// VisitFields picks the overload by the type of the field; the one for icon buttons hands its
// inner button to the other.
struct ButtonOpener {
  void operator()(const std::string&, Rec<CommonButtonResponse>& button) const {
    button.Edit().StateKind = CommonButtonStateKind::Enabled;
  }
  void operator()(const std::string& name, Rec<CommonIconButtonResponse>& button) const {
    (*this)(name, button.Edit().CommonButtonResponse);
  }
};

}  // namespace

Rec<HomeButtonsResponse> HomeButtonsOf(Call& call) {
  Rec<HomeButtonsResponse> buttons;
  ButtonOpener open;
  buttons.Edit().VisitFields(open);
  OnHomeButtons::Run(call, buttons.Edit());
  return buttons;
}

std::string BadgeText(int count) {
  constexpr int most = 99;
  // Negative counts show nothing either; 99 stays "99" and 100 becomes "99+".
  if (count < 1) return "";
  return count > most ? std::to_string(most) + "+" : std::to_string(count);
}

}  // namespace server
