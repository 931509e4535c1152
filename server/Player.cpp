/*
 * Keeps one player's state in step with two others: the file, through _saved, and the client,
 * through _sentHeader. Both are copies of what was last handed over, and Save and
 * TakeHeaderChanges compare with them to write or send only what is new.
 */
#include "server/Player.h"

#include <algorithm>
#include <stdexcept>

#include "engine/files/Files.h"
#include "engine/files/Json.h"

namespace server {

using namespace CorvaneServer;
using engine::Absent;
using engine::JsonValue;

namespace {

void Recover(CommonHeaderStaminaResponse& stamina, engine::DateTime now) {
  auto recoveredTime = engine::DateTime::Parse(stamina.RecoveredTime);
  if (!recoveredTime || stamina.RecoverInterval <= 0 || stamina.Stamina >= stamina.Max) return;
  double due = (now - *recoveredTime).TotalSeconds() / stamina.RecoverInterval;
  // Limited before the cast, so a long absence cannot overflow the int, and a clock set back gives
  // 0 points.
  int points = static_cast<int>(std::clamp<double>(due, 0, stamina.Max - stamina.Stamina));
  if (points == 0) return;
  stamina.Stamina += points;
  // Moves on by whole points only, so the rest of the time still counts. With an interval of 180,
  // ten minutes give 3 points and move RecoveredTime by nine.
  auto passed = engine::TimeSpan::FromSeconds(static_cast<double>(points) * stamina.RecoverInterval);
  stamina.RecoveredTime = (*recoveredTime + passed).Format(TimeFormat);
}

}  // namespace

Player::Player(std::string file, PlayerState state)
    : State(std::move(state)), _file(std::move(file)), _saved(engine::Json::Write(State, Absent::LeaveOut)) {}

void Player::Save() {
  std::string text = engine::Json::Write(State, Absent::LeaveOut);
  if (text == _saved) return;
  if (!engine::WritePrivate(_file, text)) throw std::runtime_error("the state of a player cannot be saved");
  // Set only after the write succeeded, so a failed Save can be repeated or undone by Restore.
  _saved = std::move(text);
}

void Player::Restore() { State = engine::Json::Read<PlayerState>(_saved); }

void Player::RecoverStamina(engine::DateTime now) {
  Recover(State.Header.QuestStamina.Edit(), now);
  Recover(State.Header.ArenaStamina.Edit(), now);
}

Rec<CommonHeaderResponse> Player::TakeHeaderChanges() {
  auto header = engine::Json::Read<JsonValue>(engine::Json::Write(State.Header, Absent::LeaveOut));
  JsonValue changes = JsonValue::Object();
  for (auto& [name, part] : header.Members()) {
    if (part != _sentHeader[name]) changes.Set(name, part);
  }
  _sentHeader = std::move(header);
  if (changes.Members().empty()) return {};
  return Rec<CommonHeaderResponse>::New(engine::Json::Read<CommonHeaderResponse>(engine::Json::Write(changes)));
}

void Player::BeginSession(std::string sessionId) {
  SessionId = std::move(sessionId);
  // A new session knows nothing, so the next TakeHeaderChanges starts from an empty record.
  _sentHeader = {};
}

}  // namespace server
