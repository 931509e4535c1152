/*
 * Gives the battle code its shared vocabulary: scoped enums for sides, targets, turn steps and
 * states, then constants for timing, limits and on-screen texts. Each enum is followed by an
 * ENUM_NAMES list that repeats its enumerators by hand, and two also have ENUM_LABELS with
 * Japanese text, so a new enumerator has to be entered in each list its enum has. Nothing here
 * changes at run time; the constants are inline, so the files that include them share one
 * definition. The only function, Replace, prepares the texts of TextContent for display.
 */
#pragma once
#include <string>
#include <string_view>

#include "engine/files/TimeSpan.h"
#include "engine/reflect/Enum.h"

namespace Define {

namespace Battle {

// The values are 0, 1 and 2, not bit flags: Ally | Rival would give 1, which is Rival. Both
// therefore has to be tested for by itself.
enum class PlayerKind { Ally, Rival, Both };
ENUM_NAMES(PlayerKind, Ally, Rival, Both)

enum class TargetKind {
  DamageTargetOne,
  DamageTargetRandom,
  DamageTargetAll,
  DebuffTargetOne,
  DebuffTargetRandom,
  DebuffTargetAll,
  BuffTargetOne,
  BuffTargetRandom,
  BuffTargetAll,
  ReviveTargetOne,
  MySelf,
  // Stands apart from the other buff targets: they are 6 to 8 and this is 11, so a range check on
  // the numbers would miss it.
  BuffTargetOneDead
};
ENUM_NAMES(TargetKind, DamageTargetOne, DamageTargetRandom, DamageTargetAll, DebuffTargetOne, DebuffTargetRandom,
           DebuffTargetAll, BuffTargetOne, BuffTargetRandom, BuffTargetAll, ReviveTargetOne, MySelf, BuffTargetOneDead)

// The points of a turn at which effects fire.
enum class TurnStepKind {
  // The numbers don't follow the order of the list: TurnBegin1 is 14 and TurnBegin3 is 15, yet
  // TurnEnd is 8. Don't compare steps with < to learn which comes first, and give a new step a
  // number that is still free, such as 10 or 12.
  WaveBegin = 11,
  TurnBegin1 = 14,
  TurnBegin2 = 1,
  TurnBegin3 = 15,
  AfterTargetChosen = 2,
  BeforeCommandSkill = 3,
  CommandSkill = 4,
  BeforeDamageCalc = 5,
  ForCounter = 6,
  AfterCommandSkill = 7,
  TurnEnd = 8,
  OnNextWave = 9
};
ENUM_NAMES(TurnStepKind, WaveBegin, TurnBegin1, TurnBegin2, TurnBegin3, AfterTargetChosen, BeforeCommandSkill,
           CommandSkill, BeforeDamageCalc, ForCounter, AfterCommandSkill, TurnEnd, OnNextWave)

enum class CameraMode { Dynamic = 1, Static };
// Counting starts at 1, so Static is 2 and a zero-initialised CameraMode matches neither.
ENUM_NAMES(CameraMode, Dynamic, Static)

enum class StatusEffects { Burn, Paralysis, Freeze, Confusion, Barrier, Stun, Sleep, Brand, Poison, Unknown = 999 };
// Burn to Poison run from 0 to 8, then Unknown jumps to 999. A new effect placed before Unknown
// gets 9 and leaves the others as they are; an array indexed by effect must keep Unknown out.
ENUM_NAMES(StatusEffects, Burn, Paralysis, Freeze, Confusion, Barrier, Stun, Sleep, Brand, Poison, Unknown)

// Debug switches of a battle.
enum class TemporaryParam {
  ForceBattleFinish,
  ForceAllyWinner,
  ForceCounterFinish,
  LimitTurn,
  IsDebugInfoVisible,
  PlaySkillFade,
  FadeinTime,
  FadeinDuration,
  FadeinEasing,
  FadeoutTime,
  FadeoutDuration,
  FadeoutEasing,
  // This and the next enumerator share their names with the enums declared further down.
  // TemporaryParam::FadeSkillKind is the switch, while plain FadeSkillKind is the type of fade.
  FadeSkillKind,
  FadeMotionKind,
  FreeCamera
};
ENUM_NAMES(TemporaryParam, ForceBattleFinish, ForceAllyWinner, ForceCounterFinish, LimitTurn, IsDebugInfoVisible,
           PlaySkillFade, FadeinTime, FadeinDuration, FadeinEasing, FadeoutTime, FadeoutDuration, FadeoutEasing,
           FadeSkillKind, FadeMotionKind, FreeCamera)

enum class ImpactKind { Damage, Cure, Buff, Debuff };
ENUM_NAMES(ImpactKind, Damage, Cure, Buff, Debuff)

enum class FadeSkillKind { FrontArts = 1, FrontMagic, FrontSupportBuff, FrontSupportDebuff };
ENUM_NAMES(FadeSkillKind, FrontArts, FrontMagic, FrontSupportBuff, FrontSupportDebuff)

enum class FadeMotionKind { Short, Long };
ENUM_NAMES(FadeMotionKind, Short, Long)

// How a battle stands.
enum class BattleStateKind { Victory = 1, Lose, InBattle, Draw };
// The values run from Victory = 1 to Draw = 4, so zero is no state.
ENUM_NAMES(BattleStateKind, Victory, Lose, InBattle, Draw)

enum class BattleKind { Quest, Sabbath };
// The label given to Sabbath below is the same text as Const::SabbathName, so a change of wording
// has to be made in both places.
ENUM_NAMES(BattleKind, Quest, Sabbath)
ENUM_LABELS(BattleKind, {Quest, "クエスト"}, {Sabbath, "サバト"})

// Where an effect is placed.
enum class OccurrencePoint { Ally, Rival, Center, Myself };
ENUM_NAMES(OccurrencePoint, Ally, Rival, Center, Myself)

enum class EffectHitKind { Each, One };
ENUM_NAMES(EffectHitKind, Each, One)

namespace StateLink {
// The numbers in the labels are not the values of the enumerators: TurnStart is 5 but is labelled
// "04-10", and Defeated is 12 but "06". Some names also occur in TurnStepKind and BattleStateKind
// with other values, such as Victory, 13 here and 1 there, so convert by name and never by cast.
enum class BattleStateName {
  Initialization,
  StartDirection,
  WaveStart,
  WaveBegin,
  ActionSequence,
  TurnStart,
  SkillSelect,
  BeforeCommand,
  SkillPlay,
  AfterCommand,
  TurnEnd,
  WaveEnd,
  Defeated,
  Victory,
  Retry,
  Draw,
  TeamRaidResult,
  BoxGachaBossResult,
  BattleEnd
};
ENUM_NAMES(BattleStateName, Initialization, StartDirection, WaveStart, WaveBegin, ActionSequence, TurnStart,
           SkillSelect, BeforeCommand, SkillPlay, AfterCommand, TurnEnd, WaveEnd, Defeated, Victory, Retry, Draw,
           TeamRaidResult, BoxGachaBossResult, BattleEnd)
// The names of the states in the battle's state machine.
ENUM_LABELS(BattleStateName, {Initialization, "00.開始"}, {StartDirection, "01.開始演出"},
            {WaveStart, "02.Wave開始演出"}, {WaveBegin, "02-10.Wave開始フェーズ"}, {ActionSequence, "03.行動順番処理"},
            {TurnStart, "04-10.ターン開始"}, {SkillSelect, "04-15.スキル選択"}, {BeforeCommand, "04-20.スキル発動開始"},
            {SkillPlay, "04-30.メイン効果演出"}, {AfterCommand, "04-40.スキル発動終了"}, {TurnEnd, "04-50.ターン終了"},
            {WaveEnd, "05.Wave終了"}, {Defeated, "06.敗北演出"}, {Victory, "07.勝利演出"}, {Retry, "08.リトライ"},
            {Draw, "09.引き分け"}, {TeamRaidResult, "10.チームレイドリザルト"},
            {BoxGachaBossResult, "11.ボックスガチャボスリザルト"}, {BattleEnd, "99.終了"})
}  // namespace StateLink

namespace Hud {

enum class MoveDicrectionKind { None, MoveUp, MoveDown, MoveDest };
ENUM_NAMES(MoveDicrectionKind, None, MoveUp, MoveDown, MoveDest)

enum class HudAnimationKind { None, FadeOut, FadeIn, Move, MoveDest, ScaleIn, ScaleOut, Spin };
ENUM_NAMES(HudAnimationKind, None, FadeOut, FadeIn, Move, MoveDest, ScaleIn, ScaleOut, Spin)

enum class ComponentKind { Text, Image, Skill, Drop };
ENUM_NAMES(ComponentKind, Text, Image, Skill, Drop)

inline constexpr const char* CounterAttack = "カウンター攻撃";

namespace FontDefine {
inline constexpr float OutlineThickness = 0.4f;
inline constexpr int FontStyles = 1;  // bold
}  // namespace FontDefine

}  // namespace Hud

namespace Const {

// Both file names come without folder or extension.
inline constexpr const char* HudAnimationSettingFileName = "BattleHudAnimationSetting";
inline constexpr const char* HudFontSettingFileName = "BattleHudFontSetting";
inline constexpr float MinAlpha = 0;
inline constexpr float HalfAlpha = 0.5f;
inline constexpr float MaxAlpha = 1;
inline constexpr float Radial = 360;
inline constexpr int MaxUnits = 8;
inline constexpr int MaxTargets = 4;
inline constexpr int MinPool = 16;
inline constexpr int MaxPool = 32;
inline constexpr int HighDamageThreshold = 50000;
inline constexpr float LightIntensity = 0.5f;
inline constexpr float NoiseOffset = 10000;

// The steps of the game speed.
inline constexpr float NormalSpeed = 1;
inline constexpr float MidSpeed = 2;
inline constexpr float HighSpeed = 3;
// The bounds are taken from the steps above, so changing NormalSpeed or HighSpeed moves them too.
inline constexpr float MinGameSpeed = NormalSpeed;
inline constexpr float MaxGameSpeed = HighSpeed;
inline constexpr float MaxSimulateSpeed = 1.4f;  // of particles at high speed

inline constexpr float DefaultBlendTime = 2;
inline constexpr int LimitWave = 100;
inline constexpr int MaxActionPoint = 100;
inline constexpr int MinSelectorWidthBySkillCount = 3;
inline constexpr float PickupCameraRateOnDamage = 1;
inline constexpr float PickupCameraRateUnDamage = 0;
inline constexpr const char* SabbathName = "サバト";

// 59:59 is the longest time RecordTimeFormat can show, as it has no field for hours: 1:02:03 would
// read 02:03, a better time than the real one, while the limit makes it 59:59.
inline constexpr engine::TimeSpan LimitRecordTime{0, 59, 59};  // a longer clear time is cut to it
// The doubled backslash puts a single one into the string, where it marks the colon as plain text
// in the format.
inline constexpr const char* RecordTimeFormat = "mm\\:ss";
// Has the same five-character shape as a formatted time, so it fits the same place on screen.
inline constexpr const char* UnknownTime = "--:--";

namespace Nymph {

// This is the full-width sign, not the ASCII "+", so a search for "+" won't find it.
inline constexpr const char* PlusMoji = "＋";  // before gained points
inline constexpr int ResultRankRandomHigh = 999999;

namespace TearDrop {
inline constexpr float NormalSize = 0.5f;
inline constexpr float RareSize = 0.7f;
inline constexpr float DropOffset = 1.5f;
inline constexpr float DropRange = 0.8f;
}  // namespace TearDrop

}  // namespace Nymph

namespace Sabbath {
inline constexpr const char* DailyBonusRewardFirst = "サバトスコア";
inline constexpr const char* ScoreCoefficientUnitText = "倍";
// This and the next value are the two ends of one range, so the minimum must stay at or below the
// maximum.
inline constexpr int DefaultMinBonusRangeWinCount = 2;
inline constexpr int DefaultMaxBonusRangeWinCount = 10;
}  // namespace Sabbath

namespace TeamRaid {
// Holds rich-text colour tags, which Replace doesn't touch, so the text needs a display that
// understands them. The same word without tags is TextContent::TeamRaidDemoBattleLabel.
inline constexpr const char* DemoBattleText = "<color=red>模擬戦</color>";
}  // namespace TeamRaid

}  // namespace Const

// Shown through Replace, which turns "<BR>" into line breaks.
namespace TextContent {

// {0} is a slot for the number of defeats: with 3 the text opens with "既に3回敗北". Replace only deals
// with "<BR>", so the slot has to be filled in separately.
inline constexpr const char* SabbathOverLoseLimit =
    "既に{0}回敗北しているため挑戦できません。<BR>リスト更新後に再度表示された場合は<BR>挑戦できます。";
inline constexpr const char* TeamRaidWithdraw = "撤退すると、バトル終了となります。<BR>よろしいですか？";
// The compiler joins the two literals without adding anything between them, so the line break at
// the seam comes from the "<BR>" that ends the first. The four marks give five lines.
inline constexpr const char* TeamRaidAlreadyCleared =
    "ほかのメンバーが先にエネミーを撃破しました<BR>そのため、<BR>今回のバトルは成績に反映されませんが、<BR>"
    "BFスタミナもバトル前の状態に戻り、<BR>編成制限もかかりません";
// The doubled "<BR>" leaves an empty line before the question.
inline constexpr const char* BoxGachaBossWithdraw =
    "撤退すると、未勝利でバトル終了となります。<BR>※途中までのダメージは反映されます。<BR><BR>よろしいですか？";
inline constexpr const char* BoxGachaEmptyTicket = "デーモンコアが不足しています。<BR>イベントクエストで集めよう！";
inline constexpr const char* EmptyStamina = "スタミナが不足しています。<BR>回復しますか？";
inline constexpr const char* BoxGachaAutoQuestInfo =
    "ボスバトルでは、<BR>行動回数が0になりバトルが終了した場合でも、<BR>"
    "必要数の「デーモンコア」を所持している場合は<BR>オート周回が途切れません。";
inline constexpr const char* VictoryRewardLabel = "勝利報酬";
inline constexpr const char* FirstVictoryRewardLabel = "初回クリア報酬";
inline constexpr const char* BonusRewardLabel = "ボーナス報酬";
inline constexpr const char* BattleRewardLabel = "参戦報酬";
inline constexpr const char* DamageRewardLabel = "与ダメージ報酬";
inline constexpr const char* AutoQuestMainCaption = "オート周回中";
// Speaks of a click, while the Mobile variant below speaks of a tap; the platform decides which
// one fits.
inline constexpr const char* AutoQuestSubCaption = "画面クリックで解除";
inline constexpr const char* AutoQuestSubCaptionMobile = "画面タップで解除";
inline constexpr const char* TeamRaidDemoBattleLabel = "模擬戦";
inline constexpr const char* SabbathTestBattleLabel = "テストバトル";
inline constexpr const char* SabbathTestBattleDrawPopupInfo = "バトルを引き分けで終わらせますか？";

// The text must not be a null pointer, because making a string_view of one is undefined. Keep the
// result in a std::string: a view or c_str() of the returned temporary dangles once the statement
// ends.
std::string Replace(std::string_view textContent);

}  // namespace TextContent

}  // namespace Battle

namespace BattleStandalone {

namespace Stage3D {
// Counting from 0 makes limit equal to the number of stages before it, now 5. Add new stages ahead
// of it and don't treat it as a stage, though the name list contains it as well.
enum class Element { bg_b_020, bg_b_030, bg_b_040, bg_b_050, bg_g_010, limit };
ENUM_NAMES(Element, bg_b_020, bg_b_030, bg_b_040, bg_b_050, bg_g_010, limit)
}  // namespace Stage3D

enum class EnemyKind { Humanoid, Siren, Arachne };
ENUM_NAMES(EnemyKind, Humanoid, Siren, Arachne)

}  // namespace BattleStandalone

namespace Result {

// Of the arena.
enum class GvgResultKind { Win, Lose, Draw };
// Win, Lose and Draw are 0, 1 and 2, whereas BattleStateKind has 1, 2 and 4 for the same outcomes,
// so translate case by case instead of casting.
ENUM_NAMES(GvgResultKind, Win, Lose, Draw)

enum class QuestResultKind { Succeeded, Failed };
ENUM_NAMES(QuestResultKind, Succeeded, Failed)

namespace AnimationState {
inline constexpr const char* PositiveFlash = "00_quest_result_succeeded";
inline constexpr const char* NegativeFlash = "00_quest_result_levelup";
inline constexpr const char* ResultText = "00_quest_result_text";
}  // namespace AnimationState

}  // namespace Result

}  // namespace Define
