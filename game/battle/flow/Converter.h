#pragma once
#include <string>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Ref.h"
#include "game/core/define/Battle.h"
#include "game/core/define/Puppet.h"
#include "game/core/define/Timeline.h"
#include "game/net/records/Kinds.h"

class BattlePuppet;
namespace CorvaneServer {
enum class BattleLogStatusEffectKind;
}

// From the numbers and texts of settings, tables and the server to those of the battle, and back. What has no match
// gives a default, most of them with a line in the log.
namespace Converter {
using Puppets = std::vector<engine::Ref<BattlePuppet>>;

namespace Battle {
Define::Puppet::CharacterKind GetCharacterKind(const std::string& unifiedName);
// The one that decides the camera work: a creature, else the largest. None of an empty list, whose kind is simple.
engine::Ref<BattlePuppet> GetPriorityPuppet(const Puppets& puppetList);
Define::Puppet::PuppetKind GetPriorityPuppetKind(const Puppets& puppetList);
Define::Timeline::DirectionSkillKind GetDirectionSkillKind(const std::string& skillKind);
std::string GetAllyFormation(int allyCount);
Define::Battle::TargetKind GetTargetKind(const std::string& targetSelectKind);
Define::Battle::ImpactKind ConvertToImpactKind(CorvaneServer::BattleLogStatusEffectKind effect);
Define::Battle::OccurrencePoint ConvertToOccurrencePoint(const std::string& text);
Define::Battle::EffectHitKind ConvertToEffectHitKind(const std::string& text);
float ConvertToRealSpeed(int settingSpeed);
int ConvertToSettingSpeed(float battleSpeed);
}  // namespace Battle

namespace CameraWork {
Define::Timeline::BattleStartCameraKind GetBattleStartKind(const std::string& startCamera);
// That of the start camera, else that of the priority puppet.
Define::Timeline::BattleStartCameraKind GetFixedPointKind(const std::string& startCamera, const Puppets& puppets);
}  // namespace CameraWork

namespace Effect {
std::string GetShotAuraEffectName(CorvaneServer::OrvoElementKind element);
std::string GetStartMetamorphosisAuraEffectName(CorvaneServer::OrvoElementKind element);
std::string GetShotAuraSe(CorvaneServer::OrvoElementKind element);
std::string GetStartMetamorphosisSe(CorvaneServer::OrvoElementKind element);
// The aura of that many limit breaks; "" for none.
std::string GetArousalEffectName(int arousalCount);
std::string GetStatusEffectName(Define::Battle::StatusEffects effect);
std::string GetStatusEffectSeLocation(Define::Battle::StatusEffects effect);
// Where the one effect for a whole side appears.
engine::Vec3 GetHitKindOneImpactEffectLocation(Define::Battle::OccurrencePoint hitKind,
                                               Define::Battle::PlayerKind triggerKind);
}  // namespace Effect

}  // namespace Converter
