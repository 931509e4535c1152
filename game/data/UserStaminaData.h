#pragma once
#include "engine/files/DateTime.h"
#include "engine/stream/Subject.h"
#include "game/net/records/fwd.h"

// A stamina that recovers by the server's clock between two answers.
class UserStaminaData {
public:
  engine::Rx<int> CurrentStamina;
  engine::Rx<int> MaxStamina;
  int RecoveryMaxStamina = 0;     // items may be used below this
  engine::DateTime RecoveryTime;  // of the next point

  void Update(const engine::Rec<CorvaneServer::CommonHeaderStaminaResponse>& header);
  bool IsNotMax() const { return CurrentStamina.Value() < MaxStamina.Value(); }
  bool CanRecovery() const { return CurrentStamina.Value() < RecoveryMaxStamina; }
  void SetStaminaTimer();
  // Until it is full.
  int GetRecoverTotalSecond() const;
  // Adds the points that are due.
  void UpdateForce();

private:
  // Without an interval only the server brings points back.
  bool Recovers() const { return _defaultStaminaTimer > 0; }

  engine::DateTime _recoveredTime;
  engine::SubscriptionSlot _staminaTimer;
  float _defaultStaminaTimer = 300;  // seconds for a point
};

// Of quests.
class UserQuestStaminaData : public UserStaminaData {};
// Of arena battles.
class UserPvpStaminaData : public UserStaminaData {};
