/*
 * Posts the tutorial calls with interaction forced on; Step puts its number into the path, so 2 is
 * sent to the Step action followed by "/2".
 */
#include "game/boot/tutorial/TutorialApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Tutorial.h"

ApiCall<CorvaneServer::TutorialNextResponse> TutorialApi::Next() const {
  return Server().SetForceInteraction(true).Post(Define::Api::TutorialAction::Next);
}

ApiCall<> TutorialApi::Step(int step) const {
  return Server().SetForceInteraction(true).Post(Define::Api::TutorialAction::Step + ("/" + std::to_string(step)));
}
