/*
 * Requests clips, follows the download of many at once and builds motion groups and sequences from
 * the presets. The clip cache is what joins these: downloads fill it, and groups and steps pick
 * from it without requesting anything. A finished group is kept in a catalog under the identity of
 * its preset entry, whereas steps are built anew at each call.
 */
#include "game/puppet/assets/MotionRack.h"

#include "game/core/GenericUtility.h"

namespace Corvane::Core3d {

void MotionRack::LoadMotionFromWebRequest(const std::string& fileName, const std::string& assetName,
                                          LoadCallback<engine::Clip> action) {
  _clip.Request(fileName, assetName, std::move(action));
}

void MotionRack::DownloadMotion(const Names& motionList, ErrorCallback result, ProgressCallback progress) {
  engine::Start(Dresser(), Download(Dresser(), this, motionList, std::move(result), std::move(progress)));
}

void MotionRack::DownloadSequentialMotion(const Names& sequentialMotionList, ErrorCallback result,
                                          ProgressCallback progress) {
  DownloadMotion(GetSequentialClipNames(sequentialMotionList), std::move(result), std::move(progress));
}

engine::Routine MotionRack::Download(Core3d::Dresser& host, MotionRack* rack, Names names, ErrorCallback result,
                                     ProgressCallback progress) {
  // Tally and failures are shared with the callbacks, since one may still answer after the wait
  // has timed out and this routine has ended. For the same reason count captures by value, which
  // copies the name too.
  auto tally = std::make_shared<Tally>();
  auto failures = std::make_shared<std::string>();
  tally->Total = static_cast<int>(names.size());
  progress(0, tally->Total);
  for (const std::string& name : names) {
    auto count = [=](const std::string& error, const engine::Ref<engine::Clip>&) {
      tally->Done++;
      // A failure counts as done, so that it does not hold up the end, but it neither resets Idle
      // nor reports progress.
      if (!error.empty()) return void(*failures += name + ",");
      tally->Idle = 0;
      progress(tally->Done, tally->Total);
    };
    rack->LoadMotionFromWebRequest(name, name, {host, count});
  }
  co_await AwaitTally(host, tally, rack);
  progress(tally->Done, tally->Total);
  // Of the names a, b and c, with b failed and c silent, Done is 2 of 3 and the result is
  // "b,timeout". When all succeed it is empty.
  result(*failures + (tally->Done < tally->Total ? "timeout" : ""));
}

MotionRack::Group MotionRack::GetHumanoidMotionGroup(const std::string& key) {
  return GroupOf(PickEntry(Data().HumanoidMotionGroup, key));
}
MotionRack::Group MotionRack::GetOneSkinMotionGroup(const std::string& key) {
  return GroupOf(PickEntry(Data().OneSkinMotionGroup, key));
}
MotionRack::Group MotionRack::GetHumanoidMotionGroup(int index) {
  return GroupOf(EntryAt(Data().HumanoidMotionGroup, index));
}
MotionRack::Group MotionRack::GetOneSkinMotionGroup(int index) {
  return GroupOf(EntryAt(Data().OneSkinMotionGroup, index));
}

// The catalog goes by the entry's identity and not by its name, so a humanoid and a one-skin group
// of the same name stay apart.
MotionRack::Group MotionRack::GroupOf(const engine::Rec<MotionData::GroupHolder>& summary) {
  if (!summary.Has()) return {};
  // This is a reference into the map, so the assignment below also stores the new group for the
  // next call.
  Group& group = _catalog[summary.Identity()];
  if (!group.Has()) group = CreateMotionGroupWith(*summary);
  return group;
}

// Takes the clips as the cache has them now. The result does not enter the catalog, so a direct
// caller gets a new group each time.
MotionRack::Group MotionRack::CreateMotionGroupWith(const MotionData::GroupHolder& summary) const {
  return Group::New({.Name = summary.Name,
                     .Idle = PickUp(summary.Idle),
                     .Breakdown = PickUp(summary.Breakdown),
                     .OneShot = PickUp(summary.OneShot),
                     .Arts = PickUp(summary.Arts),
                     .Magic = PickUp(summary.Magic),
                     .Support = PickUp(summary.Support),
                     .Damage = PickUp(summary.Damage),
                     .Death = PickUp(summary.Death)});
}

MotionRack::Steps MotionRack::StepsOf(const MotionData::SequentialHolder& motion) const {
  Steps steps;
  for (auto& step : motion.Sequence) {
    steps.push_back(CreateSequence(PickUp(step->Name), step->FadeTime, step->EndTime, step->IsLoop()));
  }
  return steps;
}

MotionRack::Names MotionRack::GetSequentialClipNames(const Names& sequentialMotionList) const {
  Names names;
  for (const std::string& motion : sequentialMotionList) {
    GenericUtility::AddRangeUnique(names, NamesOf(PickEntry(SequentialMotion(), motion)->Sequence));
  }
  return names;
}

SequentialMotionHolder MotionRack::CreateSequence(const engine::Ref<engine::Clip>& clip, float fadeLength,
                                                  float endTime, bool isLoop) {
  return {.Clip = clip, .FadeTime = fadeLength, .EndTime = endTime, .IsLoop = isLoop};
}

float MotionRack::GetSequentialMotionLength(const Steps& steps) {
  float length = 0;
  for (const SequentialMotionHolder& step : steps) {
    // One loop makes the whole endless, so the sum so far is dropped. Otherwise steps of 1.5 and 2
    // seconds give 3.5, with fade times not counted, and no steps give 0.
    if (step.IsLoop) return -1;
    length += step.EndTime;
  }
  return length;
}

void MotionRack::ClearRequestIndex() {
  _clip.Clear();
  // The built groups refer to clips of the cache just cleared, so they must go too, or they would
  // be handed out again in place of newly loaded ones.
  ClearPresetIndex();
}

std::vector<MotionRack::Batch> MotionRack::ListRequests() {
  return {Batch{.Label = "-motion set:", .ReportsNames = true}.Add(_clip, NamesOf(MotionSet()))};
}

}  // namespace Corvane::Core3d
