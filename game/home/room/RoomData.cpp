/*
 * Keeps the state that the room's controller, screen and panels share, and picks her reactions.
 * SetReaction makes one weighted list per kind of action from an answer; PlayAction takes a
 * reaction from such a list into CurrentAction, whose subscribers play it. CurrentAction must be
 * emptied afterwards, or nothing further is accepted.
 */
#include "game/home/room/RoomData.h"

#include "engine/math/Random.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomWindow.h"
#include "game/net/records/Cards.h"

REGISTER(RoomData);

RoomData::RoomAction::RoomAction(std::vector<Reaction> actions) : _actions(std::move(actions)) {
  for (const Reaction& action : _actions) _oddsTotal += action->Odds;
}

RoomData::Reaction RoomData::RoomAction::GetAction() {
  for (Reaction& action : _actions) {
    if (!action->IsPrimary) continue;
    // Cleared so that each primary reaction comes once. The next answer brings new lists, and
    // their flags with them.
    action.Edit().IsPrimary = false;
    return action;
  }
  return ActionAt(engine::Random::Float(0, _oddsTotal));
}

RoomData::Reaction RoomData::RoomAction::ActionAt(float draw) const {
  for (const Reaction& action : _actions) {
    // With odds of 1, 0 and 3, a draw of 0.5 ends at the first entry, while 1.01 leaves 0.01 after
    // the first and the second and ends at the third.
    draw -= action->Odds;
    if (draw <= 0) return action;
  }
  return {};
}

engine::Ref<RoomWindow> RoomData::RoomWindow() const { return engine::As<::RoomWindow>(RootWindow); }

void RoomData::SetReaction(const CorvaneServer::RoomResponse& response) {
  using enum RoomDefine::ActionKind;
  CurrentCharacterKind.Set(response.CharacterKind);
  const CorvaneServer::RoomRoomActionsResponse& lists = *response.RoomActions;
  _actions = {{SetDress, RoomAction(lists.SetDress)},
              {Wait, RoomAction(lists.Wait)},
              {ClickBodyHead, RoomAction(lists.ClickBodyHead)},
              {ClickBodyBreast, RoomAction(lists.ClickBodyBreast)},
              {ClickBodyOther, RoomAction(lists.ClickBodyOther)},
              {ClickOther, RoomAction(lists.ClickOther)}};
}

void RoomData::PlayAction(RoomDefine::ActionKind kind) {
  if (CurrentAction.Value().Has() || !RoomWindow()->RoomController()->FacialPuppet()) return;
  CurrentAction.SetForced(_actions[kind].GetAction());
}

RoomData::BackgroundParam RoomData::GetBackgroundParam(const std::string& id) const {
  BackgroundParam param{.BackgroundId = id};
  const std::vector<Background>& list = BackgroundList.Value();
  auto found = std::ranges::find(list, id, [](const Background& entry) { return entry->Background2dId; });
  if (found != list.end()) param.RoomBackground2dResponse = *found;
  // An unknown id and an empty one both lead to the plain colour.
  if (found != list.end() && !id.empty()) {
    param.BackgroundKind = BackgroundKind::SpriteBackground;
  } else {
    param.ColorCode = SelectingColorCode.Value();
  }
  return param;
}
