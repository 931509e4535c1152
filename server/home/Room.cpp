/*
 * Keeps the player's room: which character stands there, and for each character a card to wear and
 * a background. The changing requests check what the player has, write to PlayerRoom and then
 * answer with GetRoom, so the client gets the whole room back. Choices are looked up by character
 * and outlast a change of who stands there. SetRoomBackground names its character in the request,
 * while the two card requests act on whoever stands there now.
 */
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Rooms.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Voices.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/CharacterRow.h"
#include "server/home/LineUp.h"

namespace server {

namespace {

struct RoomRow {
  CharacterKind Id{};
  std::string Color;  // of her walls
  FIELDS(Id, Color)
};
const Table<RoomRow> roomTable("home/rooms");

// There are five causes for the six lists of the answer: the lines for Body fill both
// ClickBodyBreast and ClickBodyOther.
enum class RoomCause { Dress, Wait, Head, Body, Background };
ENUM_NAMES(RoomCause, Dress, Wait, Head, Body, Background)

// Her first line for a new dress always comes first.
struct RoomLineRow {
  CharacterKind Speaker{};
  RoomCause Cause{};
  std::string Motion, Text;

  void Check(const Catalogue& catalogue) const {
    catalogue.Get<CharacterRow>(Speaker);
    Require(!Text.empty(), "a line needs a text");
  }
  FIELDS(Speaker, Cause, Motion, Text)
};
const Table<RoomLineRow> roomLineTable("home/room_lines");

struct RoomChoice {
  CharacterKind Character{};
  // 0 while she wears no chosen card, which is also what TakeOffRoomCard writes.
  int CardId = 0;
  // Empty while no background is chosen.
  std::string BackgroundId;
  FIELDS(Character, CardId, BackgroundId)
};

struct PlayerRoom {
  CharacterKind Character{};  // none until the player has chosen
  // At most one entry for a character, since EditRoomChoice looks for hers before it adds one.
  std::vector<RoomChoice> Choices;
  FIELDS(Character, Choices)
};

CharacterKind RoomCharacterOf(Call& call) {
  CharacterKind chosen = call.Mine<PlayerRoom>().Character;
  if (chosen != CharacterKind{}) return chosen;
  std::vector<CharacterKind> selectable = SelectableCharacters(call);
  // Without a choice the first selectable character stands there, and Iroha if there is none at
  // all, so the room is never empty.
  return selectable.empty() ? CharacterKind::Iroha : selectable.front();
}

// Returns a copy, and for a character without an entry a fresh choice with card 0 and no
// background. Looking at a room therefore stores nothing.
RoomChoice RoomChoiceOf(Call& call, CharacterKind character) {
  const std::vector<RoomChoice>& choices = call.Mine<PlayerRoom>().Choices;
  auto found = std::ranges::find(choices, character, &RoomChoice::Character);
  return found != choices.end() ? *found : RoomChoice{character};
}

// Also keeps who stands there now, who would else give way to a character that comes later.
RoomChoice& EditRoomChoice(Call& call, CharacterKind character) {
  PlayerRoom& room = call.Edit<PlayerRoom>();
  room.Character = RoomCharacterOf(call);
  auto found = std::ranges::find(room.Choices, character, &RoomChoice::Character);
  // The reference points into Choices and holds only until another entry is added, so the callers
  // write through it at once.
  return found != room.Choices.end() ? *found : room.Choices.emplace_back(character);
}

Rec<RoomRoomActionsResponse> RoomActionsOf(const Catalogue& catalogue, CharacterKind character) {
  // Collects the lines of one cause in the order of the table. A cause without lines gives an
  // empty list.
  auto linesFor = [&](RoomCause cause) {
    std::vector<Rec<RoomRoomActionResponse>> actions;
    for (const RoomLineRow& line : catalogue.All<RoomLineRow>()) {
      if (line.Speaker != character || line.Cause != cause) continue;
      // The list is still empty when the first match is built, so of three Dress lines the first
      // is primary and the others are not. For other causes no line is primary.
      actions.push_back(Rec<RoomRoomActionResponse>::New({.IsPrimary = cause == RoomCause::Dress && actions.empty(),
                                                          .Odds = 1,
                                                          .Voice = VoiceOf(catalogue, character, line.Text),
                                                          .MotionAssetName = "room--motion--" + line.Motion}));
    }
    return actions;
  };
  return Rec<RoomRoomActionsResponse>::New({.SetDress = linesFor(RoomCause::Dress),
                                            .Wait = linesFor(RoomCause::Wait),
                                            .ClickBodyHead = linesFor(RoomCause::Head),
                                            .ClickBodyBreast = linesFor(RoomCause::Body),
                                            .ClickBodyOther = linesFor(RoomCause::Body),
                                            .ClickOther = linesFor(RoomCause::Background)});
}

RoomResponse GetRoom(Call& call) {
  RoomChoice choice = RoomChoiceOf(call, RoomCharacterOf(call));
  // Null for card 0 or an id that the catalogue does not have; the answer then has CardId 0 and no
  // costume.
  const CardRow* dress = call.Catalogue.Find<CardRow>(choice.CardId);
  RoomResponse room{.CharacterKind = choice.Character,
                    .CardId = dress ? choice.CardId : 0,
                    .BackgroundColor = call.Catalogue.Get<RoomRow>(choice.Character).Color,
                    .RoomActions = RoomActionsOf(call.Catalogue, choice.Character),
                    .SelectableCharacters = SelectableCharacters(call),
                    .SelectedBackground2dId = choice.BackgroundId};
  if (dress) room.Costume3dId = dress->CostumeId(call.Catalogue);
  // Backgrounds the player lacks are listed too, with HasBackground2d false.
  for (const Thing& background : ThingsOfKind(call.Catalogue, ThingKind::RoomBackground)) {
    room.Background2dList.emplace_back().Edit() = {.Background2dId = background.Id,
                                                   .IconAssetName = IconOf(call.Catalogue, background),
                                                   .ThumbnailAssetName = "ui--room--thumbnail--" + background.Id,
                                                   .BackgroundAssetName = "ui--room--bg--" + background.Id,
                                                   .HasBackground2d = Owned(call, background) > 0};
  }
  return room;
}

// Hands the character back so that the check can stand inside the expression that uses it.
CharacterKind RequireSelectable(Call& call, CharacterKind character) {
  Require(std::ranges::count(SelectableCharacters(call), character) > 0, "the character cannot be chosen");
  return character;
}

RoomResponse SetRoomCharacter(Call& call, const RoomSetCharacterRequest& request) {
  // The right side of an assignment is evaluated first, so a refused character leaves the room
  // untouched. The cast lets any number through; one that is no selectable character, such as 13
  // or -1, fails the check.
  call.Edit<PlayerRoom>().Character = RequireSelectable(call, static_cast<CharacterKind>(request.CharacterKind));
  return GetRoom(call);
}

RoomResponse SetRoomCard(Call& call, const RoomSetCardRequest& request) {
  Require(call.Mine<CardBox>().HasEverOwned(request.CardId), "the player has never had that card");
  EditRoomChoice(call, RoomCharacterOf(call)).CardId = request.CardId;
  return GetRoom(call);
}

RoomResponse TakeOffRoomCard(Call& call) {
  // Her background stays, since it is a field of its own in the same entry.
  EditRoomChoice(call, RoomCharacterOf(call)).CardId = 0;
  return GetRoom(call);
}

RoomResponse SetRoomBackground(Call& call, const RoomSetBackground2dRequest& request) {
  const std::string& id = request.Background2dId;
  // An empty id takes the background away and needs no ownership.
  Require(id.empty() || Owned(call, {ThingKind::RoomBackground, id}) > 0, "the player does not own that background");
  // The request may name a character other than the one who stands there. Setting a background for
  // Ao while Iroha stands there changes Ao's entry, and the answer still shows Iroha.
  EditRoomChoice(call, RequireSelectable(call, request.CharacterKind)).BackgroundId = id;
  return GetRoom(call);
}

const ActionTable roomActions{{Define::Api::RoomAction::Room, GetRoom},
                              {Define::Api::RoomAction::SetCharacter, SetRoomCharacter},
                              {Define::Api::RoomAction::SetCard, SetRoomCard},
                              {Define::Api::RoomAction::SetDefaultCard, TakeOffRoomCard},
                              {Define::Api::RoomAction::SetBackground2d, SetRoomBackground}};

}  // namespace

}  // namespace server
