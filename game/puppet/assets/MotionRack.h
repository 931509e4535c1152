#pragma once
#include "game/puppet/assets/MotionData.h"
#include "game/puppet/assets/PresetRack.h"
#include "game/puppet/assets/RequestDataRackBase.h"
#include "game/puppet/model/motion/MotionGroupHolder.h"
#include "game/puppet/model/motion/SequentialMotionHolder.h"

namespace Corvane::Core3d {

// The clips of all puppets. A pick never starts a download: it gives none until the clip has come.
class MotionRack : public PresetRack<MotionData, RequestDataRackBase> {
public:
  static constexpr const char* RackName = "MotionRack";
  using Group = engine::Rec<MotionGroupHolder>;
  using Steps = std::vector<SequentialMotionHolder>;

  MotionRack() : PresetRack(RackName, "motiondata", "MotionData.json") {}

  const PresetList<MotionData::MotionSetHolder>& MotionSet() const { return Data().MotionSet; }
  const PresetList<MotionData::SequentialHolder>& SequentialMotion() const { return Data().SequentialMotion; }

  engine::Ref<engine::Clip> PickUp(const std::string& key) const { return _clip.Pickup(key); }
  engine::Ref<engine::Clip> PickUp(int index) const { return PickUp(EntryAt(MotionSet(), index)->Name); }
  void LoadMotionFromWebRequest(const std::string& fileName, const std::string& assetName,
                                LoadCallback<engine::Clip> action);
  // The result holds each name that failed with a comma behind it, and "timeout" when some never answered. It comes
  // inside the call when all are there already.
  void DownloadMotion(const Names& motionList, ErrorCallback result, ProgressCallback progress = {});
  void DownloadSequentialMotion(const Names& sequentialMotionList, ErrorCallback result,
                                ProgressCallback progress = {});

  // Absent for an unknown one. A group is built once: download its clips first, or it keeps the gaps.
  Group GetHumanoidMotionGroup(const std::string& key);
  Group GetOneSkinMotionGroup(const std::string& key);
  Group GetHumanoidMotionGroup(int index);
  Group GetOneSkinMotionGroup(int index);
  Group CreateMotionGroupWith(const MotionData::GroupHolder& summary) const;

  // Empty for an unknown one.
  Steps GetSequentialMotion(const std::string& key) const { return StepsOf(*PickEntry(SequentialMotion(), key)); }
  Steps GetSequentialMotion(int index) const { return StepsOf(*EntryAt(SequentialMotion(), index)); }
  // The clips of these sequential motions, each once.
  Names GetSequentialClipNames(const Names& sequentialMotionList) const;
  static SequentialMotionHolder CreateSequence(const engine::Ref<engine::Clip>& clip, float fadeLength, float endTime,
                                               bool isLoop);
  // Seconds; -1 when a step loops.
  static float GetSequentialMotionLength(const Steps& steps);

  void ClearPresetIndex() override { _catalog.clear(); }
  void ClearRequestIndex() override;

private:
  std::vector<Batch> ListRequests() override;
  static engine::Routine Download(Core3d::Dresser& host, MotionRack* rack, Names names, ErrorCallback result,
                                  ProgressCallback progress);
  Group GroupOf(const engine::Rec<MotionData::GroupHolder>& summary);
  Steps StepsOf(const MotionData::SequentialHolder& motion) const;

  AnimationClipCache _clip{Dresser::Folder::Motion};
  std::map<const void*, Group> _catalog;  // by the preset's entry
};

}  // namespace Corvane::Core3d
