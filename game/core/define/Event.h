/*
 * Constants for the event quests, split into one namespace per kind of event, plus the declaration
 * of the reset check for the box event. The screen groups reuse the identifiers Top and Unit with
 * different values, so the enclosing namespace decides which screen is meant. The rune event holds
 * the most: its sounds, its animation states with their keys, and the texts of its popups and
 * tooltips. Those keys and the state enum are separate lists that have to be kept in step by hand.
 */
#pragma once
#include "engine/reflect/Enum.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/fwd.h"

// The event quests.
namespace Define {

// Before the date that ends it.
namespace EventTermText {
// Ends in " : " so that a date can be appended as it is.
inline constexpr const char* Event = "イベント期間 : ";
inline constexpr const char* RuneGeneration = "法珠生成可能 : ";
}  // namespace EventTermText

namespace BoxGachaEvent {

namespace Screen {
inline constexpr const char* Top = "box_gacha_event_screen";
inline constexpr const char* Unit = "box_gacha_event_unit_screen";
}  // namespace Screen

namespace Camera {
inline constexpr const char* CameraName = "box_gacha_event_camera";
}  // namespace Camera

namespace EventItemMoukoKind {
// Aliases of the Mouko constants, not copies of their text, so a change there reaches this event
// by itself. Note that ItemGachaTicket maps to the constant called BoxTicket.
inline constexpr const char* BossTicket = Mouko::Kind::BossTicket;
inline constexpr const char* ItemGachaTicket = Mouko::Kind::BoxTicket;
}  // namespace EventItemMoukoKind

enum class PanelKind { Quest, Boss, Gacha, None };
// Repeats the enumerators in their order; a new panel has to be added to both lists.
ENUM_NAMES(PanelKind, Quest, Boss, Gacha, None)

}  // namespace BoxGachaEvent

// Whether the box may be changed for the next one.
bool IsResettable(const engine::Rec<CorvaneServer::BoxGachaEventLineupResponse>& lineup);

namespace NymphEvent::Screen {
inline constexpr const char* Top = "nymph_event_screen";
inline constexpr const char* Unit = "nymph_event_unit_screen";
}  // namespace NymphEvent::Screen

namespace TowerEvent {

namespace Screen {
inline constexpr const char* Top = "tower_event_screen";
inline constexpr const char* Unit = "tower_event_unit_screen";
}  // namespace Screen

namespace AssetName {
// The top and the body share one prefix and differ in the last part, while the background's name
// below has no "ui--" prefix at all.
inline constexpr const char* TowerTop = "ui--quest--6--tower_graphic--tower_top";
inline constexpr const char* TowerBody = "ui--quest--6--tower_graphic--tower_body";
inline constexpr const char* TowerBgAsset = "tower_world";
}  // namespace AssetName

}  // namespace TowerEvent

// Runes are generated here.
namespace RuneEvent {

namespace Screen {
inline constexpr const char* Top = "rune_event_screen";
inline constexpr const char* Unit = "rune_event_unit_screen";
inline constexpr const char* Generate = "rune_event_generate_screen";
}  // namespace Screen

namespace GeneratorSound {
inline constexpr const char* Out = "rune_animation_out";
inline constexpr const char* Pon = "rune_animation_pon";
inline constexpr const char* Put = "rune_animation_put";
inline constexpr const char* SpringBack = "rune_animation_spring_back";
// Voice1 to Voice8 differ only in the closing digit, but they are separate constants, so adding a
// ninth line means adding a constant too.
inline constexpr const char* Voice1 = "rune_animation_voice_1";
inline constexpr const char* Voice2 = "rune_animation_voice_2";
inline constexpr const char* Voice3 = "rune_animation_voice_3";
inline constexpr const char* Voice4 = "rune_animation_voice_4";
inline constexpr const char* Voice5 = "rune_animation_voice_5";
inline constexpr const char* Voice6 = "rune_animation_voice_6";
inline constexpr const char* Voice7 = "rune_animation_voice_7";
inline constexpr const char* Voice8 = "rune_animation_voice_8";
// Variants of the fifth voice line, not of the others: both names are that of Voice5 with "_sr" or
// "_ur" behind it.
inline constexpr const char* SrVoice = "rune_animation_voice_5_sr";
inline constexpr const char* UrVoice = "rune_animation_voice_5_ur";
inline constexpr const char* Whistle = "rune_animation_whistle_1";
inline constexpr const char* Result = "rune_animation_rune_unlock";
}  // namespace GeneratorSound

// States of the generator's animation, each with its name there.
enum class DirectionState { StartIdle, InOut, Birth01, Birth02, Birth03, Fin };
// The names given here are those of the enumerators, not the animation's keys: InOut is "InOut"
// here but "02_I/O" below.
ENUM_NAMES(DirectionState, StartIdle, InOut, Birth01, Birth02, Birth03, Fin)

namespace GeneratorAnimationKey {
// The keys carry a two-digit number that starts at 01 while the enumerators start at 0, so
// StartIdle, value 0, has "01_StartIdle" and Fin, value 5, has "06_fin". The rest of a key doesn't
// always match the enumerator's spelling, so a key can't be put together from the enumerator's
// name; look it up here.
inline constexpr const char* StartIdle = "01_StartIdle";
inline constexpr const char* InOut = "02_I/O";
inline constexpr const char* Birth01 = "03_birth01";
inline constexpr const char* Birth02 = "04_birth02";
inline constexpr const char* Birth03 = "05_birth03";
inline constexpr const char* Fin = "06_fin";
}  // namespace GeneratorAnimationKey

namespace PopupText {
// The "\n" in these texts is a fixed line break, so the wording of each line has to fit the
// popup's width.
inline constexpr const char* MaxAmountError = "法珠の所持数が上限に達しているため\n生成できません。";
inline constexpr const char* StrongDrugHeader = "強精薬 消費確認";
inline constexpr const char* UseStrongDrugConfirm = "法珠核のかけら、アワビの強精薬を消費して\n法珠を生成しますか？";
// A second question for the case with the drug, which asks whether a precious item should really
// be spent; GenerateConfirm below mentions only the fragments.
inline constexpr const char* UseStrongDrugFinalConfirm = "強精薬は貴重なアイテムです。\n本当に消費しますか？";
inline constexpr const char* GenerateConfirm = "法珠核のかけらを消費して\n法珠を生成しますか？";
}  // namespace PopupText

namespace ToolTipText {
inline constexpr const char* SelectMainEffect = "メイン効果の素材を先に選択してください";
inline constexpr const char* SelectFromLeft = "左のかけら一覧で素材を選択してください";
}  // namespace ToolTipText

}  // namespace RuneEvent

}  // namespace Define
