#pragma once
#include <map>

#include "game/battle/direction/setup/CharacterSet.h"
#include "game/battle/direction/setup/FormationSetup.h"

class BattlePuppet;
class BattleQuery;
class BattleTimelineAsset;

// Brings the units of a wave onto the stage, after all that their skills will need.
class PuppetSetup : public ControllerBase {
public:
  using Names = std::vector<std::string>;
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;
  using Timelines = std::map<std::string, engine::Ref<BattleTimelineAsset>>;

  void OnClose() override;

  PuppetSetup& SetBattleQuery(const engine::Ref<BattleQuery>& query);
  const engine::Ref<BattleQuery>& Query() const { return _query; }
  // One value when all stand, never inside the call.
  engine::Stream<> SetupPuppet(const std::vector<CharacterSet>& characterSets,
                               const std::vector<FormationSetup::Locator>& locators);
  // Why a unit cannot be staged; the set-up ends there.
  engine::Stream<std::string> FailedAsObservable() const { return _failed; }

  // Of the last set-up, in the order of the sets.
  const Puppets& BattlePuppetList() const { return _battlePuppetList; }
  // Those downloaded in this battle; none where a download has failed.
  const Timelines& TimelineDict() const { return _timelineDict; }
  std::vector<engine::Ref<BattleTimelineAsset>> TimelineAssets();
  bool IsLoadedParticle(const std::string& effectName) const;

  // What the present wave needs; without a query, what any may.
  Names GetTimelineNamesByExcludeLoaded() const;
  Names GetMotionList();
  Names GetSequentialMotionList();

private:
  engine::Routine Stage(std::vector<CharacterSet> characterSets, std::vector<FormationSetup::Locator> locators,
                        engine::Subject<> done);
  Names GetTimelineNamesOfWave() const;
  engine::Routine DownloadForSkills();
  engine::Routine PreDownloadTimelineAssets();
  engine::Routine DownloadMotions();
  engine::Routine PreDownLoadParticleEffects();
  // The model's place; none when it cannot be made.
  engine::Stream<engine::Ref<engine::Transform>> CreatePuppet(const CharacterSet& characterSet);
  void InitializePuppet(CharacterSet characterSet, const engine::Ref<engine::Transform>& model,
                        const engine::Ref<engine::Transform>& parent);
  void StopStaging();
  void Fail(const std::string& reason);

  engine::Ref<BattlePuppet> _battlePuppetTemplate;
  Puppets _battlePuppetList;
  Timelines _timelineDict;
  engine::Ref<BattleQuery> _query;
  std::vector<engine::Ref<BattleTimelineAsset>> _cachedTimelineAssets;
  Names _particleNames;
  engine::Run _staging, _download;
  engine::ResultSubject<std::string> _failed;
  FIELDS_ON(ControllerBase, _battlePuppetTemplate)
};
