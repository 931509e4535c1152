/*
 * Counts stamina up between two answers of the server. Update takes over the server's values and
 * starts a timer for the next point; when it fires, UpdateForce adds what is due and starts the
 * timer again. This goes on until the stamina is full.
 */
#include "game/data/UserStaminaData.h"

#include "engine/math/Numbers.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/net/records/CommonResponse.h"

using engine::DateTime;
using engine::TimeSpan;

void UserStaminaData::Update(const engine::Rec<CorvaneServer::CommonHeaderStaminaResponse>& header) {
  if (!header->IsUpdate) return;
  CurrentStamina.Set(header->Stamina);
  MaxStamina.Set(header->Max);
  RecoveryMaxStamina = header->RecoverMax;
  // A time that cannot be read counts as now, so the next point is a full interval away.
  _recoveredTime = DateTime::Parse(header->RecoveredTime).value_or(Common::Data().Now());
  _defaultStaminaTimer = header->RecoverInterval;
  SetStaminaTimer();
}

void UserStaminaData::SetStaminaTimer() {
  // The old timer goes first, so that none is left running when the stamina is full or has no
  // interval.
  _staminaTimer.Clear();
  if (!IsNotMax() || !Recovers()) return;
  DataManager& data = Common::Data();
  RecoveryTime = _recoveredTime + TimeSpan::FromSeconds(_defaultStaminaTimer);
  _staminaTimer.Subscribe(data.Reaches(RecoveryTime), data, [this] { UpdateForce(); });
}

int UserStaminaData::GetRecoverTotalSecond() const {
  int missing = MaxStamina.Value() - CurrentStamina.Value();
  // RecoveryTime covers the first missing point, and each further one takes an interval. With 3
  // missing, 300 seconds each and 100 to go, that is 100 + 2 * 300 = 700.
  float later = _defaultStaminaTimer * engine::Clamp(missing - 1, 0, MaxStamina.Value());
  return engine::ToInt((RecoveryTime - Common::Data().Now()).TotalSeconds() + later);
}

void UserStaminaData::UpdateForce() {
  if (!IsNotMax() || !Recovers()) return;
  DateTime now = Common::Data().Now();
  // Only whole points count: 650 seconds at 300 each give 2. Recovers has ruled out a division by
  // zero.
  float points = std::floor(static_cast<float>((now - _recoveredTime).TotalSeconds()) / _defaultStaminaTimer);
  if (points < 1) return;
  _recoveredTime = now;
  int missing = MaxStamina.Value() - CurrentStamina.Value();
  // Never more than is missing, however long the wait was.
  CurrentStamina.Set(CurrentStamina.Value() + static_cast<int>(std::min<float>(points, missing)));
  SetStaminaTimer();
}
