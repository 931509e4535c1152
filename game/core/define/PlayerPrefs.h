/*
 * Names the values kept on the device between runs, along with the defaults for quality settings
 * that are not stored yet. A key is the only link to what was saved under it: after a key is
 * renamed, the old value is no longer found and the setting reads as absent. Keys must also stay
 * distinct, or two settings would overwrite each other.
 */
#pragma once
#include "engine/reflect/Enum.h"

namespace Define {

// Keys of the local preferences.
namespace PlayerPrefs {

// Written in capitals with hyphens, unlike the keys below; the exact text matters, as with the
// others.
inline constexpr const char* MyUserId = "MY-USER-ID";
inline constexpr const char* PlatformUserId = "PlatformUserId";
inline constexpr const char* DebugUserId = "DebugUserId";
inline constexpr const char* DebugDeckNumber = "DebugDeckNumber";
inline constexpr const char* DebugQuestKind = "DebugQuestKind";
inline constexpr const char* DebugStageId = "DebugStageId";
inline constexpr const char* IpEndPointKey = "IpEndPoint";
inline constexpr const char* StartFromTitle = "StartFromTitle";
inline constexpr const char* UseMock = "UseMock";
inline constexpr const char* IsLocalMasterCsv = "IsLocalMasterCsv";
inline constexpr const char* IsDirectStartBattle = "IsDirectStartBattle";
inline constexpr const char* IsCrypto = "IsCrypto";
inline constexpr const char* IsSabbathBattle = "IsSabbathBattle";
inline constexpr const char* IsEpisodeDebug = "IsEpisodeDebug";
inline constexpr const char* IsTutorial = "IsTutorial";
inline constexpr const char* DeckParameterView = "DeckParameterView";
inline constexpr const char* Uuid = "Uuid";
inline constexpr const char* AgreedVersionOfTermsOfService = "AgreedVersionOfTermsOfService";

namespace NewFlag {
inline constexpr const char* NewFlagKey = "NewFlag";
// 43200 seconds are 12 hours: 12 * 60 * 60.
inline constexpr int UpdateElapsedSecond = 43200;  // older marks are deleted
}  // namespace NewFlag

namespace Sort {

// The keys for sorting are "Sort" and the name of a list. CardSortKind::CardList, for one,
// corresponds to "SortCardList".
inline constexpr const char* CardList = "SortCardList";
inline constexpr const char* DeckUnit = "SortDeckUnit";
inline constexpr const char* CardExchange = "SortCardExchange";
inline constexpr const char* RuneExchange = "SortRuneExchange";
inline constexpr const char* CardCatalog = "SortCardCatalog";
inline constexpr const char* RuneList = "SortRuneList";

// CardCatalog has a key above but no value here or in RuneSortKind.
enum class CardSortKind { CardList, DeckUnit, CardExchange };
// Repeats the enumerators by hand, so a new one has to be added in both places.
ENUM_NAMES(CardSortKind, CardList, DeckUnit, CardExchange)

enum class RuneSortKind { RuneList, RuneExchange };
ENUM_NAMES(RuneSortKind, RuneList, RuneExchange)

}  // namespace Sort

namespace GameQualitySetting {
inline constexpr const char* GraphicQuality = "GraphicQuality";
inline constexpr const char* EnergySaving = "EnergySaving";
inline constexpr const char* EffectQuality = "EffectQuality";
}  // namespace GameQualitySetting

namespace LocalSoundSetting {
inline constexpr const char* BgmVolume = "BgmVolume";
inline constexpr const char* SeVolume = "SeVolume";
inline constexpr const char* VoiceVolume = "VoiceVolume";
// Mute has a key apart from the volume, so a volume can stay stored while its sound is off.
inline constexpr const char* IsMuteBgm = "IsMuteBgm";
inline constexpr const char* IsMuteSe = "IsMuteSe";
inline constexpr const char* IsMuteVoice = "IsMuteVoice";
}  // namespace LocalSoundSetting

}  // namespace PlayerPrefs

// When nothing is stored. Qualities are 1 high, 2 medium, 3 low.
namespace QualitySetting {
// Medium. A larger number means a lower quality, so a test for "at least medium" is kind <= 2.
inline constexpr int DefaultGraphicQualityKind = 2;
inline constexpr bool DefaultEnergySaving = true;
inline constexpr int DefaultEffectQualityKind = 2;
}  // namespace QualitySetting

}  // namespace Define
