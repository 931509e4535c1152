#pragma once

namespace Define::TeamRaid {

namespace Screen {
inline constexpr const char* TeamRaidTop = "team_raid_top_screen";
inline constexpr const char* TeamRaidBossDetail = "team_raid_boss_detail_screen";
inline constexpr const char* TeamRaidUnit = "team_raid_unit_screen";
}  // namespace Screen

// Textures of the background above which the bosses stand.
namespace AssetBundle {
inline constexpr const char* TopBgColor = "ui--quest--8--top_bg_large--bg_color";
inline constexpr const char* TopBgNormal = "ui--quest--8--top_bg_large--bg_normalmap";
inline constexpr const char* TopBgGrad = "ui--quest--8--top_bg_large--grad";
inline constexpr const char* TopBgGradInverted = "ui--quest--8--top_bg_large--grad_inverted";
}  // namespace AssetBundle

namespace Animation {
inline constexpr const char* BossGroupZoomUp = "boss_group_zoom_up";
inline constexpr const char* BossGroupZoomDown = "boss_group_zoom_down";
inline constexpr float FadeTime = 0.5f;  // seconds
inline constexpr float FadeAlpha = 0.5f;
inline constexpr float LazySpawnSec = 0.1f;
}  // namespace Animation

namespace Const {
inline constexpr float IsTopRange = 10;              // a list pulled that far past its top counts as pulled back
inline constexpr float IsBottomRange = 10;           // and one that near its end as at the end
inline constexpr float ScrollerThrottleTime = 0.2f;  // seconds between reloads
}  // namespace Const

namespace DisableText {
inline constexpr const char* TeamRaidNotInPeriod = "開催期間外です。";
inline constexpr const char* TeamRaidAlreadyCleared = "このエネミーはすでに撃破されています。";
inline constexpr const char* TeamRaidCannotChallenge = "このエネミーとはまだ戦うことができません。";
inline constexpr const char* TeamRaidNotEnoughStamina = "BFスタミナがありません。\nまた明日挑戦しよう！";
inline constexpr const char* TeamRaidLimitCard =
    "本日すでにメインドレスとして使用済みの\nドレスがメインドレスに編成されているため、\nバトルを開始できません。";
}  // namespace DisableText

namespace WarningText {
inline constexpr const char* TeamRaidRemovedTeam =
    "チームを除名されたため、\nBFスタミナが0になっています。\n\nBFスタミナは0:00に回復します。";
}  // namespace WarningText

}  // namespace Define::TeamRaid
