/*
 * Stores one player's settings as a whole and gives them back, to the client and through
 * SettingsOf.
 */
#include "game/core/define/Api.h"
#include "game/net/records/NewPlayerSettings.h"
#include "server/account/Settings.h"
#include "server/core/Action.h"
#include "server/core/Call.h"

namespace server {

namespace {

struct Settings {
  // What a player who has saved nothing yet gets.
  SettingResponse Values = NewPlayerSettings;
  FIELDS(Values)
};

SettingResponse GetSetting(Call& call) { return SettingsOf(call); }
// Replaces all values; nothing of the earlier ones is merged in.
void SetSetting(Call& call, const SettingSetRequest& request) { call.Edit<Settings>().Values = request; }

const ActionTable settingActions{
    {Define::Api::SettingAction::Get, GetSetting},
    {Define::Api::SettingAction::Set, SetSetting},
};

}  // namespace

const SettingResponse& SettingsOf(Call& call) { return call.Mine<Settings>().Values; }

}  // namespace server
