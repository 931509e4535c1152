/*
 * Gathers the names under which events, a user property and attribution tokens are known to
 * outside services. An event name is built from a category ending in "_", a tag in brackets, 【表示】
 * for something shown or 【完了】 for something completed, and the subject. Each name is written out
 * whole, so a changed Root does not carry over to the names below it. Tokens and the target
 * setting are ConfiguredText made from a dotted name, while the event names are plain literals.
 */
#pragma once
#include "game/core/define/ConfiguredText.h"

namespace Define {

// Event names of the analytics service, sent exactly so.
namespace AnalyticsTrackEvent {

namespace LoginBonus {
inline constexpr const char* Root = "ログインボーナス_";
inline constexpr const char* BeginnerLoginBonus = "ログインボーナス_【表示】初心者ログボ";
// Has neither category nor tag: it is a text to look for and not an event to send.
inline constexpr const char* BeginnerLoginBonusName = "スタートダッシュ";  // part of a beginner bonus's name
}  // namespace LoginBonus

namespace Trigger {
// These repeat screens of other categories under one of their own, so that "トリガー用_" finds them all
// together.
inline constexpr const char* Root = "トリガー用_";
inline constexpr const char* HomeTop = "トリガー用_【表示】ホームTOP";
inline constexpr const char* QuestTop = "トリガー用_【表示】クエストTOP";
inline constexpr const char* DressTop = "トリガー用_【表示】ドレス_TOP";
// Begins with the category and tag of DressTop but is an event of its own.
inline constexpr const char* DressAndDeckTop = "トリガー用_【表示】ドレス_デッキTOP";
inline constexpr const char* GachaTop = "トリガー用_【表示】ガチャTOP";
inline constexpr const char* ShopTop = "トリガー用_【表示】ショップTOP";
inline constexpr const char* JewelShopTop = "トリガー用_【表示】ショップ_ジェエル購入";
inline constexpr const char* TeamTop = "トリガー用_【表示】チームTOP";
inline constexpr const char* DressListAndEnhance = "トリガー用_【表示】ドレス_一覧・強化・覚醒";
}  // namespace Trigger

namespace Sabbath {
inline constexpr const char* Root = "サバト_";
inline constexpr const char* BattleStart = "サバト_【完了】バトル開始";
// Battle::ShowDefeat has the same constant name but another category and the tag 【表示】; the two are
// not interchangeable.
inline constexpr const char* ShowDefeat = "サバト_【完了】バトル敗北画面";
}  // namespace Sabbath

namespace Quest {
inline constexpr const char* Root = "クエスト_";
// The difficulty stands before the closing "_プレイ" in the three names below, so this name is not a
// prefix of theirs.
inline constexpr const char* PlayMainQuest = "クエスト_【完了】メインストーリー_プレイ";
inline constexpr const char* PlayMainQuestDifficultyNormal = "クエスト_【完了】メインストーリー_ノーマル_プレイ";
inline constexpr const char* PlayMainQuestDifficultyHard = "クエスト_【完了】メインストーリー_ハード_プレイ";
inline constexpr const char* PlayMainQuestDifficultyHell = "クエスト_【完了】メインストーリー_ヘル_プレイ";
inline constexpr const char* PlayDayOfWeekQuest = "クエスト_【完了】曜日限定クエスト";
// Here the difficulty is appended, so this name is a prefix of the two below it. A search by
// prefix finds all three.
inline constexpr const char* PlayTowerQuest = "クエスト_【完了】zirazav";
inline constexpr const char* PlayTowerDifficultyNormal = "クエスト_【完了】zirazav_ノーマル";
inline constexpr const char* PlayTowerDifficultyHard = "クエスト_【完了】zirazav_ハード";
inline constexpr const char* PlaySoloRaidQuest = "クエスト_【完了】無尽討伐戦_バトル";
inline constexpr const char* PlayChallengeQuest = "クエスト_【完了】チャレンジクエスト_バトル";
// The event's battle and its exchange differ only in the ending, "_バトル" here and "_交換" in
// ExecuteGachaAtBoxGachaEvent. The rune event has the same pair.
inline constexpr const char* PlayBoxGachaEventQuest = "クエスト_【完了】ボックスガチャイベント_バトル";
inline constexpr const char* PlayRuneEventQuest = "クエスト_【完了】法珠生成イベント_バトル";
inline constexpr const char* ExecuteGachaAtBoxGachaEvent = "クエスト_【完了】ボックスガチャイベント_交換";
inline constexpr const char* GenerateRuneAtRuneEvent = "クエスト_【完了】法珠生成イベント_交換";
inline constexpr const char* PlayTeamRaidBattle = "クエスト_【完了】チームイベント_バトル";
}  // namespace Quest

namespace Dress {
inline constexpr const char* Root = "ドレス_";
// A second level below Root: the three names that follow are this text plus their own ending.
inline constexpr const char* EnhancementRoot = "ドレス_【完了】一覧・強化・限界突破_";
inline constexpr const char* Enhancement = "ドレス_【完了】一覧・強化・限界突破_強化";
// 限界突破 appears twice, once as part of EnhancementRoot and once as the action. Looking for the word
// alone would match Enhancement and EnhancementToSkill too.
inline constexpr const char* Arousal = "ドレス_【完了】一覧・強化・限界突破_限界突破";
inline constexpr const char* EnhancementToSkill = "ドレス_【完了】一覧・強化・限界突破_スキル強化";
}  // namespace Dress

namespace Deck {
inline constexpr const char* Root = "デッキ_";
inline constexpr const char* GetRecommendedDeck = "デッキ_【完了】オススメ編成";
inline constexpr const char* EquipRune = "デッキ_【完了】法珠装着";
}  // namespace Deck

namespace DressExchange {
inline constexpr const char* Root = "ドレス分解_";
// The Execute names of the groups differ by category only, so they need their namespace in front.
inline constexpr const char* Execute = "ドレス分解_【完了】ドレス分解";
}  // namespace DressExchange

namespace RuneExchange {
inline constexpr const char* Root = "法珠分解_";
inline constexpr const char* Execute = "法珠分解_【完了】法珠分解";
}  // namespace RuneExchange

namespace Story {
inline constexpr const char* Root = "ストーリー_";
inline constexpr const char* Kizuna = "ストーリー_【完了】キズナストーリー";
// Inside this namespace the plain name Dress means this text.
inline constexpr const char* Dress = "ストーリー_【完了】ドレスストーリー";
}  // namespace Story

namespace Gacha {
inline constexpr const char* Root = "ガチャ_";
inline constexpr const char* Execute = "ガチャ_【完了】ガチャ実行";
}  // namespace Gacha

namespace Shop {
inline constexpr const char* Root = "ショップ_";
// The shops share category and tag; the last part alone tells which one was used.
inline constexpr const char* JewelShopPurchase = "ショップ_【完了】ジュエルショップ";
inline constexpr const char* BellShopPurchase = "ショップ_【完了】ベルショップ";
inline constexpr const char* MedalShopPurchase = "ショップ_【完了】メダルショップ";
inline constexpr const char* SabbathShopPurchase = "ショップ_【完了】サバトショップ";
inline constexpr const char* TeamShopPurchase = "ショップ_【完了】チームショップ";
}  // namespace Shop

namespace Team {
inline constexpr const char* Root = "チーム_";
inline constexpr const char* Create = "チーム_【完了】チームを作る";
inline constexpr const char* Join = "チーム_【完了】チームに入団する";
}  // namespace Team

namespace Other {
inline constexpr const char* Root = "その他_";
inline constexpr const char* ChangeFavoriteDress = "その他_【完了】マイプロフィール_お気に入りドレス変更";
}  // namespace Other

namespace Mission {
inline constexpr const char* Root = "ミッション_";
inline constexpr const char* CompleteDailyLastMission = "ミッション_【完了】デイリーミッション_日課達成";
inline constexpr const char* CompleteBeginnerMission = "ミッション_【完了】ビギナーミッション";
// The missions whose receipt is told: group and mission id contain these.
inline constexpr const char* CompleteDailyMissionGroupId = "1_3";
// Contains the group's "1_3" as well, so a mission id would also pass the group's test. The two
// tests need their own fields.
inline constexpr const char* CompleteDailyMissionId = "1_3_6";
inline constexpr const char* CompleteBeginnerMissionGroupId = "2_1";
inline constexpr const char* CompleteBeginnerMissionId = "2_1_30";
}  // namespace Mission

namespace DataLinkage {
// Stands alone, without category or tag.
inline constexpr const char* Execute = "データ連携実行";
}  // namespace DataLinkage

namespace Battle {
inline constexpr const char* Root = "バトル_";
inline constexpr const char* ShowDefeat = "バトル_【表示】バトル敗北画面";
inline constexpr const char* ShowReady = "バトル_【表示】バトル準備画面";
}  // namespace Battle

}  // namespace AnalyticsTrackEvent

namespace AnalyticsUserProfile {
// Made from a setting's name, unlike ClientVersion below, which is the literal text itself.
inline constexpr ConfiguredText IsAnalyticsTarget{"AnalyticsUserProfile.IsAnalyticsTarget"};
inline constexpr const char* ClientVersion = "client_version";
}  // namespace AnalyticsUserProfile

// Tokens of the install-attribution service.
namespace Attribution {

// The literal is the name of the setting, not the token; the event tokens below are made the same
// way.
inline constexpr ConfiguredText AppToken{"Attribution.AppToken"};

namespace EventToken {
inline constexpr ConfiguredText RegisterUser{"Attribution.RegisterUser"};
// Half and Complete are two events with a token each, so neither stands in for the other.
inline constexpr ConfiguredText FirstAssetsDownloadHalf{"Attribution.FirstAssetsDownloadHalf"};
inline constexpr ConfiguredText FirstAssetsDownloadComplete{"Attribution.FirstAssetsDownloadComplete"};
}  // namespace EventToken

}  // namespace Attribution

}  // namespace Define
