/*
 * Translates texts, numbers and enums between data tables, settings, server records and the
 * battle. Most conversions look up a position: the place of a text gives an enumerator, or the
 * number of an enumerator picks a name. The order of these lists therefore has to follow the
 * declared order of the enums, and an entry put in the middle shifts those behind it. Input
 * without a match falls back to a default, so callers get a usable value.
 */
#include "game/battle/flow/Converter.h"

#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/core/LogUtility.h"
#include "game/core/define/BattleEffect.h"
#include "game/core/define/Sound.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/net/records/StatusEffects.h"
#include "game/puppet/assets/MotionFactory.h"

namespace Converter {

namespace {

using CorvaneServer::OrvoElementKind;
using Define::Puppet::PuppetKind;

// The enumerator whose number is the place of the text in the list, counted from `first`.
template <class E>
std::optional<E> ByPlace(std::initializer_list<std::string_view> texts, const std::string& text, int first = 0) {
  auto found = std::ranges::find(texts, text);
  if (found == texts.end()) return {};
  return static_cast<E>(first + (found - texts.begin()));
}

template <class E>
E OrLogged(std::optional<E> kind, const std::string& error, E fallback) {
  if (!kind) LogUtility::LogError(error);
  return kind.value_or(fallback);
}

// In the order of the elements; an unknown one counts as neutral.
std::string OfElement(OrvoElementKind element, std::array<const char*, 6> names, std::string_view warning = "") {
  // Counted from Neutral, so the names must start with the neutral one. An element numbered below
  // Neutral gives a negative index, hence the check on both sides.
  int index = static_cast<int>(element) - static_cast<int>(OrvoElementKind::Neutral);
  if (index >= 0 && index < std::ssize(names)) return names[index];
  // Callers that pass no warning get the neutral name silently.
  if (!warning.empty()) LogUtility::LogWarning(warning);
  return names.front();
}

// In the order of the status effects, null where one has none; that and an unknown one count as a burn.
std::string OfStatus(Define::Battle::StatusEffects effect, std::array<const char*, 9> names, std::string_view warning) {
  // A negative number becomes a huge one as size_t, so the one comparison below covers both ends.
  auto index = static_cast<size_t>(effect);
  if (index < names.size() && names[index]) return names[index];
  LogUtility::LogWarning(warning);
  return names.front();
}

}  // namespace

// Looks up the motion group for the name and reads the kind from there, or takes the name itself
// when there is no motion data or no group. The text is then tried as a name, as a "ch" code and
// as an "eu" code, and an unknown one becomes En01 without a log line.
Define::Puppet::CharacterKind Battle::GetCharacterKind(const std::string& unifiedName) {
  using Kind = Define::Puppet::CharacterKind;
  const std::shared_ptr<MotionFactory>& motions = Common::Master().Motion;
  engine::Rec<BattleMotionGroup> group = motions ? motions->GetBattleMotion(unifiedName) : decltype(group)();
  const std::string& text = group.Has() ? group->CharacterKind : unifiedName;
  // A second text for the drake, which has no place in the lists below.
  if (text == "kelmark") return Kind::Drake;
  auto byName = ByPlace<Kind>(
      {"iroha", "kaori", "seira", "kokoa", "akisa", "ao",   "aka",   "eriza",   "riri",  "hanabi", "marianne",
       "iko",   "en01",  "en02",  "en03",  "en04",  "en05", "siren", "arachne", "drake", "bit"},
      text, 1);
  // Counted from 1 like the names above, so "ch01" and "iroha" give the same kind, and so do
  // "ch0c" and "iko", both 12.
  auto heroine = ByPlace<Kind>(
      {"ch01", "ch02", "ch03", "ch04", "ch05", "ch06", "ch07", "ch08", "ch09", "ch0a", "ch0b", "ch0c"}, text, 1);
  // Counted from Siren, so "eu01" is the siren and the next three codes follow her in the enum.
  auto creature = ByPlace<Kind>({"eu01", "eu02", "eu03", "eu04"}, text, static_cast<int>(Kind::Siren));
  return byName.value_or(heroine.value_or(creature.value_or(Kind::En01)));
}

engine::Ref<BattlePuppet> Battle::GetPriorityPuppet(const Puppets& puppetList) {
  Puppets puppets = puppetList;
  // Done on a copy, so the caller's list stays whole. The searches below read each puppet's kind
  // or scale and need the nulls gone.
  std::erase(puppets, nullptr);
  using enum PuppetKind;
  // The order here is the priority: an arachne wins over a siren wherever they stand in the list.
  // Of several of one kind, the first is taken.
  for (PuppetKind kind : {ArachnePuppet, SirenPuppet, DrakePuppet, BitPuppet}) {
    auto found = std::ranges::find(puppets, kind, [](const auto& puppet) { return puppet->PuppetKind(); });
    if (found != puppets.end()) return *found;
  }
  // Of equally large puppets the first wins, so the order of the list can decide the camera work.
  auto largest = std::ranges::max_element(puppets, {}, [](const auto& puppet) { return puppet->ScaleKind(); });
  return largest == puppets.end() ? engine::Ref<BattlePuppet>() : *largest;
}

PuppetKind Battle::GetPriorityPuppetKind(const Puppets& puppetList) {
  engine::Ref<BattlePuppet> puppet = GetPriorityPuppet(puppetList);
  return puppet ? puppet->PuppetKind() : PuppetKind::SimplePuppet;
}

Define::Timeline::DirectionSkillKind Battle::GetDirectionSkillKind(const std::string& skillKind) {
  using Kind = Define::Timeline::DirectionSkillKind;
  return OrLogged(engine::ParseLabel<Kind>(skillKind),
                  "skillKindのcsvとDirectionSkillKindが一致してない　： " + skillKind, Kind::Arts);
}

std::string Battle::GetAllyFormation(int allyCount) {
  // One letter for each ally, so 3 gives "SSS". A count of 0 or above MaxTargets is logged and
  // treated as one ally.
  if (allyCount >= 1 && allyCount <= Define::Battle::Const::MaxTargets) return std::string(allyCount, 'S');
  LogUtility::LogError("Ally Countとフォーメーションが一致してない");
  return "S";
}

Define::Battle::TargetKind Battle::GetTargetKind(const std::string& targetSelectKind) {
  using Kind = Define::Battle::TargetKind;
  // The place is the number of the kind, so "damage_all" is 2. An unknown text becomes a single
  // damage target without a log line.
  return ByPlace<Kind>({"damage_1", "damage_random", "damage_all", "debuff_1", "debuff_random", "debuff_all", "buff_1",
                        "buff_random", "buff_all", "revive_1", "buff_myself", "buff_1_dead"},
                       targetSelectKind)
      .value_or(Kind::DamageTargetOne);
}

Define::Battle::ImpactKind Battle::ConvertToImpactKind(CorvaneServer::BattleLogStatusEffectKind effect) {
  std::optional<bool> isGood = CorvaneServer::IsGood(effect);
  // Poison counts as damage whatever IsGood says of it, and so does an effect that is neither good
  // nor bad.
  if (!isGood || effect == CorvaneServer::BattleLogStatusEffectKind::Poison) return Define::Battle::ImpactKind::Damage;
  return *isGood ? Define::Battle::ImpactKind::Buff : Define::Battle::ImpactKind::Debuff;
}

Define::Battle::OccurrencePoint Battle::ConvertToOccurrencePoint(const std::string& text) {
  using Point = Define::Battle::OccurrencePoint;
  // GetHitKindOneImpactEffectLocation relies on the same order: ally 0, rival 1, center 2, myself
  // 3.
  return OrLogged(ByPlace<Point>({"ally", "rival", "center", "myself"}, text),
                  "OccurrencePointが一致してない : " + text, Point::Center);
}

Define::Battle::EffectHitKind Battle::ConvertToEffectHitKind(const std::string& text) {
  using Kind = Define::Battle::EffectHitKind;
  // A second text for One; it has to be caught before the lookup, which would log it as unknown
  // and return Each.
  if (text == "center") return Kind::One;
  return OrLogged(ByPlace<Kind>({"each", "one"}, text), "EffectHitKindが一致してない : " + text, Kind::Each);
}

float Battle::ConvertToRealSpeed(int settingSpeed) {
  namespace Const = Define::Battle::Const;
  // Above 2 is high speed, and anything below 2, even 0 or a negative number, is normal.
  return settingSpeed > 2 ? Const::HighSpeed : settingSpeed == 2 ? Const::MidSpeed : Const::NormalSpeed;
}

int Battle::ConvertToSettingSpeed(float battleSpeed) {
  namespace Const = Define::Battle::Const;
  // Rounds down to the step reached: a speed between MidSpeed and HighSpeed gives 2. The higher
  // limit must be asked first, since a high speed passes both.
  return battleSpeed >= Const::HighSpeed ? 3 : battleSpeed >= Const::MidSpeed ? 2 : 1;
}

Define::Timeline::BattleStartCameraKind CameraWork::GetBattleStartKind(const std::string& startCamera) {
  using Kind = Define::Timeline::BattleStartCameraKind;
  return engine::ParseLabel<Kind>(startCamera).value_or(Kind::None);
}

Define::Timeline::BattleStartCameraKind CameraWork::GetFixedPointKind(const std::string& startCamera,
                                                                      const Puppets& puppets) {
  using enum Define::Timeline::BattleStartCameraKind;
  // A start camera named in the data wins; the puppets count only when the text is unknown or
  // means None.
  if (auto kind = GetBattleStartKind(startCamera); kind != None) return kind;
  // Indexed by PuppetKind, so the order must follow that enum; the first two kinds share the
  // humanoid camera. An empty puppet list arrives here as a simple puppet, not as None.
  constexpr std::array byPuppetKind{Humanoid, Humanoid, Siren, Arachne, Drake, Bit};
  auto index = static_cast<size_t>(Battle::GetPriorityPuppetKind(puppets));
  return index < byPuppetKind.size() ? byPuppetKind[index] : None;
}

std::string Effect::GetShotAuraEffectName(OrvoElementKind element) {
  using namespace Define::Battle::Effect::ShotAura;
  return OfElement(element, {Shockwave, Fire, Thunder, Water, Light, Dark}, "発動オーラの属性は一致してない");
}

std::string Effect::GetStartMetamorphosisAuraEffectName(OrvoElementKind element) {
  using namespace Define::Battle::Effect::StartMetamorphosisAura;
  return OfElement(element, {Shockwave, Fire, Thunder, Water, Light, Dark}, "開始変身オーラの属性は一致してない");
}

std::string Effect::GetShotAuraSe(OrvoElementKind element) {
  using namespace Define::Se::Battle::ShotAura;
  // No warning is passed, so an unknown element plays the neutral sound without a log line.
  return OfElement(element, {Neutral, Fire, Thunder, Water, Light, Dark});
}

std::string Effect::GetStartMetamorphosisSe(OrvoElementKind element) {
  using namespace Define::Se::Battle::StartMetamorphosis;
  return OfElement(element, {Neutral, Fire, Thunder, Water, Light, Dark});
}

std::string Effect::GetArousalEffectName(int arousalCount) {
  using namespace Define::Battle::Effect::ArousalLevel;
  // The empty text in front stands for no limit break, so 0 is a valid count and is not logged; 5
  // or -1 is.
  constexpr const char* names[]{"", ArousalLevel1, ArousalLevel2, ArousalLevel3, ArousalLevel4};
  if (arousalCount >= 0 && arousalCount < std::ssize(names)) return names[arousalCount];
  LogUtility::LogWarning("限界突破 : " + std::to_string(arousalCount) + " が存在しない");
  return "";
}

std::string Effect::GetStatusEffectName(Define::Battle::StatusEffects effect) {
  using namespace Define::Battle::Effect::StatusEffectParticleName;
  return OfStatus(effect, {Burn, Paralysis, Freeze, Confusion, BarrierLoop, Stun, Sleep, Brand, Poison},
                  "状態異常種類は一致してない");
}

std::string Effect::GetStatusEffectSeLocation(Define::Battle::StatusEffects effect) {
  using namespace Define::Battle::StatusEffectSeLocation;
  // The null keeps the place of the barrier, which has no sound of its own, so that Stun and those
  // behind it keep their numbers. Asking for the barrier logs a warning and gives the burn sound.
  return OfStatus(effect, {Burn, Paralysis, Freeze, Confusion, nullptr, Stun, Sleep, Brand, Poison},
                  "状態異常種類SEは一致してない");
}

engine::Vec3 Effect::GetHitKindOneImpactEffectLocation(Define::Battle::OccurrencePoint hitKind,
                                                       Define::Battle::PlayerKind triggerKind) {
  using namespace Define::Battle::Effect::Location;
  constexpr std::array places{AllyOne, RivalOne, Center};  // by occurrence point, and by side as well
  bool isOwn = hitKind == Define::Battle::OccurrencePoint::Myself;
  // Myself is 3 and has no place in the list, so the side of the one who triggers the skill is
  // used: 0 gives AllyOne and 1 gives RivalOne.
  size_t index = isOwn ? static_cast<size_t>(triggerKind) : static_cast<size_t>(hitKind);
  if (index < places.size()) return places[index];
  LogUtility::LogWarning((isOwn ? "HitKind:oneの時 & OccurrencePoint:myselfの時 スキル発動者のPlayerKindが一致してない"
                                : "HitKind:oneの時OccurrencePointが一致してない") +
                         std::to_string(index));
  return Center;
}

}  // namespace Converter
