#include "game/core/define/Api.h"
#include "game/net/records/Account.h"
#include "server/account/Settings.h"
#include "server/core/Action.h"
#include "server/core/Call.h"

namespace server {

namespace {

struct Settings {
  SettingResponse Values{.EnergySaving = true,
                         .EffectQuality = 2,
                         .SoundOn = true,
                         .SoundVolume = 0.8f,
                         .BgmOn = true,
                         .BgmVolume = 1,
                         .SeOn = true,
                         .SeVolume = 1,
                         .VoiceOn = true,
                         .VoiceVolume = 1,
                         .PaymentAlertOn = true,
                         .TypewriterEffectOn = true,
                         .BattleCameraMode = 1,
                         .BattleSpeed = 1,
                         .BattleShakeCamera = true};
  FIELDS(Values)
};

SettingResponse GetSetting(Call& call) { return SettingsOf(call); }
void SetSetting(Call& call, const SettingSetRequest& request) { call.Edit<Settings>().Values = request; }

const ActionTable settingActions{
    {Define::Api::SettingAction::Get, GetSetting},
    {Define::Api::SettingAction::Set, SetSetting},
};

}  // namespace

const SettingResponse& SettingsOf(Call& call) { return call.Mine<Settings>().Values; }

}  // namespace server
