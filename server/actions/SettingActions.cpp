/*
 * Reads and replaces the settings in the player's state; a save overwrites all of them, with no
 * merging.
 */
#include "game/core/define/Api.h"
#include "server/Call.h"

namespace server {

namespace {

SettingResponse GetSetting(Call& call) { return call.State().Setting; }
void SetSetting(Call& call, const SettingSetRequest& request) { call.State().Setting = request; }

const ActionTable settingActions{
    {Define::Api::SettingAction::Get, GetSetting},
    {Define::Api::SettingAction::Set, SetSetting},
};

}  // namespace

}  // namespace server
