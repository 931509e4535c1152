#pragma once
#include "game/net/records/Account.h"

namespace CorvaneServer {

// Those of the server, which the client shows until it knows better.
inline constexpr SettingResponse NewPlayerSettings{.EnergySaving = true,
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

}  // namespace CorvaneServer
