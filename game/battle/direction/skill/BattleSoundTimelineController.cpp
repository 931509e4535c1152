/*
 * Prepares the sound timeline of one skill and chooses the voices bound to it. SetPlayable stores
 * who acts and with what, and the later calls read that state, so it must come first. The voice of
 * the acting unit goes on one track and the praise on another.
 */
#include "game/battle/direction/skill/BattleSoundTimelineController.h"

#include "game/audio/SoundManager.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/BattleTimelineAsset.h"
#include "game/core/GenericUtility.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"

REGISTER(BattleSoundTimelineController);

void BattleSoundTimelineController::SetPlayable(const BattleTimelineAsset& timelineAsset,
                                                const engine::Ref<BattlePuppet>& puppet,
                                                Define::Timeline::DirectionSkillKind skillKind, int skillNumber,
                                                bool isCounter) {
  _currentPuppet = puppet;
  _currentSkillKind = skillKind;
  _currentSkillNumber = skillNumber;
  _director->SetMode(engine::DirectorMode::Manual);
  _director->SetTimeline(timelineAsset.SoundTimeline());
  // Praise is cleared for each skill, since SetPraiseVoice often returns without touching the
  // track and the voice of an earlier skill could remain.
  SetPraiseVoicLocation("");
  DirectionUtility::SetSound(*_director, Define::Timeline::BindName::BattleSkillCriTrack,
                             GetSkillExecuteVoiceLocation(isCounter));
}

std::string BattleSoundTimelineController::GetSkillExecuteVoiceLocation(bool isCounter) const {
  namespace Prefix = Define::Voice::Prefix;
  if (isCounter) {
    // On a counter only burst puppets speak; the others get an empty location.
    bool speaks = _currentPuppet->PuppetKind() == Define::Puppet::PuppetKind::BurstPuppet;
    return speaks ? _currentPuppet->GroupVoiceLocation(Prefix::BattleCounter) : "";
  }
  auto location = [](std::string_view skill, const std::string& speaker) {
    return Prefix::BattleSkill + std::string(skill) + "_" + StringExtensions::ToLower(speaker);
  };
  // The voice made for this costume and skill number comes first: number 2 and costume "Abc" give
  // the prefix followed by "2_abc". If the jukebox lacks it, the skill kind and the voice group
  // take their places. That second location is returned without a check.
  std::string own = location(std::to_string(_currentSkillNumber), _currentPuppet->CostumeId());
  if (Common::Sound().ContainsVoiceJukeboxLocation(own)) return own;
  return location(engine::LabelOf(_currentSkillKind), _currentPuppet->VoiceGroupId());
}

void BattleSoundTimelineController::SetPraiseVoice(const Puppets& allyPuppetList, bool hasBreak) {
  using Kind = Define::Timeline::DirectionSkillKind;
  // Rivals are not praised. A buff is praised whatever `hasBreak` says, a debuff not even with it,
  // and the other kinds only with it.
  if (_currentPuppet->PlayerKind() != Define::Battle::PlayerKind::Ally) return;
  if (_currentSkillKind == Kind::Buff) {
    SetPraiseVoice(allyPuppetList, Define::Voice::Prefix::BattleSkillPraiseBuff);
  } else if (_currentSkillKind != Kind::Debuff && hasBreak) {
    SetPraiseVoice(allyPuppetList, Define::Voice::Prefix::BattleSkillPraiseAttack);
  }
}

void BattleSoundTimelineController::SetPraiseVoice(const Puppets& allyPuppetList, const char* prefix) {
  Puppets others = allyPuppetList;
  // Empty entries and the acting unit go, so she cannot praise herself. If nobody is left, the
  // track stays as SetPlayable cleared it.
  std::erase_if(others, [this](const auto& ally) { return !ally || ally->UnitId() == _currentPuppet->UnitId(); });
  if (!others.empty()) SetPraiseVoicLocation(GenericUtility::RandomAt(others)->CharacterVoiceLocation(prefix));
}

void BattleSoundTimelineController::SetPraiseVoicLocation(const std::string& location) {
  DirectionUtility::SetSound(*_director, Define::Timeline::BindName::PraiseCriTrack, location);
}
