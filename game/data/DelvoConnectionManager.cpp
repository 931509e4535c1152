/*
 * Loads asset bundles and raw resources and downloads them ahead of use, through AssetKit or, for
 * local files, through Common::LocalResources. Bundle loads first wait for the ready signal, which
 * is given once the kit is ready or an update of its index has ended. Downloads ahead of use meet
 * in PreDownload, a routine that goes through a list of names in passes and repeats what failed.
 * FinishOne decides for each name whether it counts as progress, is tried again or is dropped.
 * Callbacks are tied to the manager as their owner.
 */
#include "game/data/DelvoConnectionManager.h"

#include <algorithm>

#include "engine/assets/AssetKit.h"
#include "engine/assets/RetryDelay.h"
#include "engine/render/Screen.h"
#include "game/core/LogUtility.h"
#include "game/data/DelvoSetupHelper.h"
#include "game/framework/Common.h"
#include "game/net/Server.h"
#include "game/puppet/assets/LocalResources.h"

namespace Corvane::Framework {

using engine::AssetError;
using engine::AssetKind;
using engine::AssetKit;
using engine::Ref;

namespace {

// Counts passes in a row that shorten the list by nothing; any progress starts the count again.
constexpr int MostVainTries = 6;  // half a minute

// Names of the other edition and of parts that are loaded when they are needed.
bool IsLeftOut(const std::string& name, const std::vector<std::string>& keywords) {
  // Finds the part anywhere in the name and minds upper and lower case. An empty keyword would
  // match every name.
  auto isInName = [&](std::string_view part) { return name.find(part) != name.npos; };
  // The short mark counts only at the end or between separators: "map-r" and "map-r-2" are left
  // out, while "map-red" stays.
  return name.ends_with("-r") || isInName("-Rpart-") || isInName("-r-") || isInName("_r_") ||
         std::any_of(keywords.begin(), keywords.end(), isInName);
}

template <class S>
void Remove(std::vector<std::string>& names, const S& excluded) {
  std::erase_if(names, [&](const std::string& name) { return excluded.contains(name); });
}

// Keeps the order of first appearance and drops repeats: a, b, a with b cached gives just a.
template <class F>
std::vector<std::string> Missing(const std::vector<std::string>& names, F isCached) {
  std::vector<std::string> missing;
  std::set<std::string> seen;
  for (const std::string& name : names) {
    // The insertion comes first, so the cache is asked once for each name, however often it is
    // listed.
    if (seen.insert(name).second && !isCached(name)) missing.push_back(name);
  }
  return missing;
}

// Tied to a scope, so the screen may sleep again however the routine is left, also by an
// exception.
struct KeepAwake {
  KeepAwake() { engine::Screen::SetKeepAwake(true); }
  ~KeepAwake() { engine::Screen::SetKeepAwake(false); }
};

}  // namespace

// One go through a list of names.
struct DelvoConnectionManager::Pass {
  AssetKind Kind;
  // Told each name that has arrived; failures are not reported to it.
  NameProgress Progress;
  // The names for the next pass.
  Names Failed{};
  // Set by the kit's final callback and polled by the waiting routine.
  bool IsDone = false;
};

void DelvoConnectionManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
  // Looks in each frame until the kit is ready, gives the signal once and stops looking.
  engine::EveryFrame().Where([] { return AssetKit::IsReady(); }).First().Subscribe(*this, [this] { SetIsReady(true); });
}

// Gives 0 while there is no helper or it has no settings.
int DelvoConnectionManager::AppId() const {
  return _delvoSetupHelper && _delvoSetupHelper->Settings() ? _delvoSetupHelper->Settings()->AppId : 0;
}

int DelvoConnectionManager::Version() const {
  return _delvoSetupHelper && _delvoSetupHelper->Settings() ? _delvoSetupHelper->Settings()->Version : 0;
}

void DelvoConnectionManager::SetDelvoSettings(CorvaneServer::DelvoEnvironmentKind delvoEnvironment, int versionValue,
                                              engine::Callback onComplete) {
  // The zero value means that no environment was chosen. That, a missing helper or a refusal by
  // the helper leaves the kit as it is, and the caller is still told that the step is complete.
  bool isGiven = static_cast<int>(delvoEnvironment) != 0;
  if (!isGiven || !_delvoSetupHelper || !_delvoSetupHelper->SetDelvoSettings(delvoEnvironment, versionValue)) {
    return onComplete();
  }
  // The new settings go in before the index is updated, so that the update works with them.
  AssetKit::SetUp(_delvoSetupHelper->Settings(), true);
  auto finish = [=, this](const AssetError& error) {
    // Ready even after a failure, since otherwise every load waiting for the signal would hang.
    // The error goes to the log, and onComplete does not learn of it.
    SetIsReady(true);
    if (error) LogUtility::LogError(error.Text());
    onComplete();
  };
  AssetKit::UpdateDatabase({*this, finish}, true);
}

// Returns the exception instead of throwing it, so that the caller can pass it on as the failure
// of a stream.
std::exception_ptr DelvoConnectionManager::AssetIsNull() {
  LogUtility::LogError("asset is null");
  return std::make_exception_ptr(engine::NullReference("asset is null"));
}

void DelvoConnectionManager::LoadAsset(const std::string& assetName, BundleDone onComplete) {
  // The error travels on as text, and receivers such as BundleOf take an empty text for success.
  auto finish = [=](const Ref<engine::Bundle>& bundle, const AssetError& error) { onComplete(bundle, error.Text()); };
  IsReadyAsObservable().Subscribe(*this, [=, this] { AssetKit::LoadBundle(assetName, {*this, finish}); });
}

void DelvoConnectionManager::LoadResource(const std::string& resourceName, BytesDone onComplete) {
  IsReadyAsObservable().Subscribe(*this, [=, this] { LoadResourceFromCacheOrDownload(resourceName, onComplete); });
}

void DelvoConnectionManager::LoadLocalAsset(const std::string& assetName, BundleDone onComplete) {
  // The error text is empty whatever comes, so a receiver has just the bundle to judge by.
  auto finish = [=](const Ref<engine::Bundle>& bundle) { onComplete(bundle, ""); };
  IsReadyAsObservable().Subscribe(*this, [=, this] {
    Common::LocalResources().LoadAssetBundle(assetName, {*this, finish});
  });
}

// An opened bundle is nobody else's, and goes with its last reference.
void DelvoConnectionManager::OpenOwnBundle(const std::string& name, BundleDone onComplete) {
  auto finish = [=](const Ref<engine::Bundle>& bundle, const AssetError& error) { onComplete(bundle, error.Text()); };
  IsReadyAsObservable().Subscribe(*this, [=, this] { AssetKit::OpenBundle(name, {*this, finish}); });
}

// A local bundle is unloaded by name when the stream finishes. BundleOf ends right after its one
// value, so the unload follows directly once that value has been handled. A bundle opened through
// the kit needs no such step.
engine::Stream<Ref<engine::Bundle>> DelvoConnectionManager::OpenBundle(const std::string& name) {
  if (!IsLocal) return BundleOf(name, &DelvoConnectionManager::OpenOwnBundle);
  return BundleOf(name, &DelvoConnectionManager::LoadLocalAsset).Finally([name] {
    Common::LocalResources().UnloadAsset(name);
  });
}

engine::Stream<Ref<engine::Bundle>> DelvoConnectionManager::BundleOf(const std::string& assetBundleName,
                                                                     BundleLoader load) {
  using Bundles = engine::Stream<Ref<engine::Bundle>>;
  // Nothing is loaded until somebody subscribes, and each subscription starts a load of its own.
  // The name and the reference to the manager are captured by value, because the subscription may
  // come long after this call has returned.
  return Bundles([=, self = Ref(this)](const Bundles::Observer& down) {
    // Turns the pair of bundle and error text into stream events: a text makes the stream fail,
    // otherwise one value and the end follow.
    auto take = [down](const Ref<engine::Bundle>& bundle, const std::string& error) {
      if (!error.empty()) {
        LogUtility::LogError(error);
        return down->Fail(std::make_exception_ptr(std::runtime_error(error)));
      }
      down->Next(bundle);
      down->End();
    };
    (self.Get()->*load)(assetBundleName, {*self, take});
  });
}

// Takes its arguments by value, since references could dangle once the routine is suspended.
engine::Routine DelvoConnectionManager::LoadAssetEnumerator(std::string assetName, BundleDone onComplete) {
  // Shared with the callback, which may still arrive after the routine and its locals are gone.
  auto isDone = std::make_shared<bool>(false);
  BundleDone finish(*this, [=](const Ref<engine::Bundle>& bundle, const std::string& error) {
    *isDone = true;
    onComplete(bundle, error);
  });
  LoadAsset(assetName, finish);
  auto hasEnded = [isDone] { return *isDone; };
  // An error ends the wait too; it reaches the caller through onComplete alone.
  co_await engine::Until(hasEnded);
}

engine::Routine DelvoConnectionManager::LoadResourceEnumerator(std::string resourceName,
                                                               engine::Subject<std::string> observer) {
  auto isDone = std::make_shared<bool>(false);
  BytesDone finish(*this, [=](const std::string& bytes, const std::string& error) mutable {
    *isDone = true;
    // A failure goes to the observer. The routine itself ends normally, so whoever awaits it has
    // to watch the observer to learn of it.
    if (!error.empty()) {
      LogUtility::LogError(error);
      return observer.Fail(std::runtime_error(error));
    }
    observer.Next(bytes);
    observer.End();
  });
  LoadResource(resourceName, finish);
  auto hasEnded = [isDone] { return *isDone; };
  co_await engine::Until(hasEnded);
}

engine::Stream<std::string> DelvoConnectionManager::LoadResource(const std::string& resourceName) {
  using Bytes = engine::Stream<std::string>;
  return Bytes([=, self = Ref(this)](const Bytes::Observer& down) {
    auto take = [=](const std::string& bytes, const std::string& error) {
      if (!error.empty()) {
        // The stream fails with this fixed text and the name; the kit's own message is not passed
        // on.
        std::string text = resourceName + " Resource is null";
        LogUtility::LogError(text);
        return down->Fail(std::make_exception_ptr(engine::NullReference(text)));
      }
      down->Next(bytes);
      down->End();
    };
    self->LoadResourceFromCacheOrDownload(resourceName, {*self, take});
  });
}

void DelvoConnectionManager::LoadResourceFromCacheOrDownload(const std::string& resourceName, BytesDone onComplete,
                                                             engine::CallbackOf<float> progress) {
  auto finish = [=](const std::string& bytes, const AssetError& error) { onComplete(bytes, error.Text()); };
  AssetKit::Progress report(*this, [=](int64_t received, int64_t all) {
    // Gives a share between 0 and 1, such as 0.25 for 512 of 2048 bytes. The lower bound of 1
    // avoids a division by zero while the whole size is reported as 0.
    progress(static_cast<float>(received) / static_cast<float>(std::max<int64_t>(all, 1)));
  });
  // Reports are requested only if the caller wants progress.
  AssetKit::LoadResource(resourceName, {*this, finish}, true, progress ? report : nullptr);
}

void DelvoConnectionManager::LoadVoiceFromCacheOrDownload(const std::string& acbFileName,
                                                          const std::string& awbFileName, BytesDone onComplete) {
  engine::Start(*this, LoadVoice(acbFileName, awbFileName, std::move(onComplete)));
}

engine::Routine DelvoConnectionManager::LoadVoice(std::string acbFileName, std::string awbFileName,
                                                  BytesDone onComplete) {
  // The second file has to be in the cache before the receiver gets the first. Its bytes are not
  // handed over; onComplete receives those of the acb file alone.
  co_await PreDownloadResourceEnumerator(awbFileName);
  LoadResourceFromCacheOrDownload(acbFileName, onComplete);
}

engine::Stream<std::string> DelvoConnectionManager::LoadLocalSound(const std::string& soundFileName) {
  return Common::LocalResources().LoadSound(soundFileName);
}

bool DelvoConnectionManager::UnloadAsset(const std::string& assetName) {
  // Asks the store that IsLocal names at this moment, so the mode has to be the same as when the
  // bundle was loaded.
  return IsLocal ? Common::LocalResources().UnloadAsset(assetName) : AssetKit::UnloadBundle(assetName);
}

std::string DelvoConnectionManager::GetUrlByAssetBundleName(const std::string& assetBundleName) const {
  std::string url = AssetKit::ResourceUrl(assetBundleName);
  // An unknown name is logged, and the caller gets the empty address back.
  if (url.empty()) LogUtility::LogError(assetBundleName + " is not managed delvo.");
  return url;
}

std::set<std::string> DelvoConnectionManager::GetAssetBundleNamesByTags(const Names& tagNames,
                                                                        bool includeDependencies) const {
  Names names = AssetKit::BundleNamesByTags(tagNames, includeDependencies);
  // The set drops repeats and offers the quick lookup that Remove needs.
  return {names.begin(), names.end()};
}

std::set<std::string> DelvoConnectionManager::GetResourceNamesByTags(const Names& tagNames) const {
  Names names = AssetKit::ResourceNamesByTags(tagNames);
  return {names.begin(), names.end()};
}

DelvoConnectionManager::Names DelvoConnectionManager::GetNoCachedAssetBundleNamesByTags(const Names& tags) const {
  // Dependencies are included. Several bundles may share one, and Missing lists it once.
  return Missing(AssetKit::BundleNamesByTags(tags, true), AssetKit::IsBundleCached);
}

int DelvoConnectionManager::GetPreDownloadCount(const Names& tags) const {
  return static_cast<int>(GetNoCachedAssetBundleNamesByTags(tags).size());
}

int DelvoConnectionManager::GetAllPreDownloadCount(const std::vector<Names>& allTags) const {
  int count = 0;
  // Each group is counted by itself, so a bundle missing in two groups counts twice.
  // PreDownloadAssetByTagsGroupWithProgress starts its downloads in the same way, which makes this
  // sum the last number it reports if the cache has not changed in between.
  for (const Names& tags : allTags) count += GetPreDownloadCount(tags);
  return count;
}

bool DelvoConnectionManager::IsLatestAssetBundleCached(const std::string& name) const {
  return AssetKit::IsBundleCached(name);
}
bool DelvoConnectionManager::IsLatestResourceCached(const std::string& name) const {
  return AssetKit::IsResourceCached(name);
}
bool DelvoConnectionManager::ExistAssetFile(const std::string& targetAssetName) const {
  return AssetKit::HasBundle(targetAssetName);
}
bool DelvoConnectionManager::ExistResourceFile(const std::string& targetResourceName) const {
  return AssetKit::HasResource(targetResourceName);
}

int64_t DelvoConnectionManager::GetTotalAssetBundlesSize(const Names& names) const {
  return AssetKit::BytesToLoad(names, {});
}
int64_t DelvoConnectionManager::GetTotalResourcesSize(const Names& names) const {
  return AssetKit::BytesToLoad({}, names);
}
int64_t DelvoConnectionManager::GetTotalDownloadSize(const Names& assetList, const Names& resourceList) const {
  return AssetKit::BytesToLoad(assetList, resourceList);
}

engine::Routine DelvoConnectionManager::PreDownloadAssetBundlesEnumerator(Names assetBundleNames,
                                                                          NameProgress onDownloadProgress) {
  return PreDownload(AssetKind::Bundle, std::move(assetBundleNames), std::move(onDownloadProgress));
}
engine::Routine DelvoConnectionManager::PreDownloadResourcesEnumerator(Names resourceNames,
                                                                       NameProgress onDownloadProgress) {
  return PreDownload(AssetKind::Resource, std::move(resourceNames), std::move(onDownloadProgress));
}
engine::Routine DelvoConnectionManager::PreDownloadAssetBundleEnumerator(std::string assetBundleName) {
  return PreDownload(AssetKind::Bundle, {std::move(assetBundleName)}, {});
}
engine::Routine DelvoConnectionManager::PreDownloadResourceEnumerator(std::string resourceName) {
  return PreDownload(AssetKind::Resource, {std::move(resourceName)}, {});
}

// Goes through the names, waits, and repeats with those that failed until none is left. The limit
// is tested for equality: a negative one is never met, and 0 would be met even after a good pass.
engine::Routine DelvoConnectionManager::PreDownload(AssetKind kind, Names names, NameProgress onDownloadProgress,
                                                    int mostVainTries) {
  engine::RetryDelay delay;
  int vainTries = 0;
  while (!names.empty()) {  // the kit never ends a pass over nothing
    // Shared with both callbacks, so that a late one still finds its record if this routine has
    // been stopped.
    auto pass = std::make_shared<Pass>(Pass{.Kind = kind, .Progress = onDownloadProgress});
    AssetKit::NameDone each(
        *this, [=, this](const std::string& name, const AssetError& error) { FinishOne(*pass, name, error); });
    engine::Callback done(*this, [pass] { pass->IsDone = true; });
    AssetKit::PreDownload(kind, names, each, done);
    auto isDone = [pass] { return pass->IsDone; };
    co_await engine::Until(isDone);
    // A pass counts as vain if as many names failed as were asked for. Four failures out of ten
    // reset the count; the same four failing again make it 1.
    vainTries = pass->Failed.size() < names.size() ? 0 : vainTries + 1;
    // After any progress the waits start from their shortest again.
    if (vainTries == 0) delay = {};
    if (vainTries == mostVainTries) {
      Common::Server().ReturnTitleWithErrorPopup(DownloadStandsStill);
      // Ends this routine and those awaiting it, so nothing after the download runs as if it had
      // succeeded.
      throw engine::Abandoned();
    }
    names = pass->Failed;
    // Real seconds, so the retries go on while the game time is stopped.
    if (!names.empty()) co_await engine::UnscaledSeconds(delay.Next());
  }
}

void DelvoConnectionManager::FinishOne(Pass& pass, const std::string& name, const AssetError& error) {
  // Only an arrived name counts as progress.
  if (!error) return pass.Progress(name);
  if (error.Code == AssetError::StorageFull) {
    // All the others will say the same.
    if (!std::exchange(_isStorageFull, true)) Common::Server().ReturnTitleWithErrorPopup(NoSpaceLeftOnDevice);
    return;
  }
  std::string kind = pass.Kind == AssetKind::Bundle ? "AssetBundle" : "Resource";
  LogUtility::LogWarning("Failed PreDownload " + kind + ": code=" + error.Code + " message=" + error.Message +
                         " name=" + name);
  // A name that the index lacks would fail for ever.
  if (error.Code != AssetError::Unknown) pass.Failed.push_back(name);
}

engine::Stream<> DelvoConnectionManager::PreDownloadAsset(const std::string& assetName) {
  // Hands over a function that makes the routine rather than a running one, so the download starts
  // from the stream.
  return engine::FromRoutine(*this, [=, this] { return PreDownloadAssetBundleEnumerator(assetName); });
}

engine::Stream<> DelvoConnectionManager::PreDownloadAssetByTags(const Names& tags) {
  return engine::Stream<>([=, self = Ref(this)](const engine::Stream<>::Observer& down) {
    self->IsReadyAsObservable().Subscribe(*self, [=] {
      std::vector<engine::Stream<>> downloads;
      // Asked after the ready signal, because the index decides which names belong to the tags.
      for (const std::string& name : self->GetNoCachedAssetBundleNamesByTags(tags)) {
        downloads.push_back(self->PreDownloadAsset(name));
      }
      // With nothing to load, the value still comes, one frame later and not in the midst of
      // subscribing.
      engine::Stream<> all = downloads.empty() ? engine::NextFrame() : engine::WhenAll(downloads);
      all.Subscribe(*self, [down] { down->Next(); });
    });
  });
}

// Reports how many downloads have finished: three missing bundles give 1, 2, 3 and then the end.
// The tags are copied into the stream, since the caller's list may be gone when it is subscribed
// to.
engine::Stream<int> DelvoConnectionManager::PreDownloadAssetByTagsGroupWithProgress(const std::vector<Names>& allTags) {
  return engine::Stream<int>([=, self = Ref(this)](const engine::Stream<int>::Observer& down) {
    self->IsReadyAsObservable().Subscribe(*self, [=] {
      std::vector<engine::Stream<>> downloads;
      for (const Names& tags : allTags) {
        for (const std::string& name : self->GetNoCachedAssetBundleNamesByTags(tags)) {
          downloads.push_back(self->PreDownloadAsset(name));
        }
      }
      // Shared by all downloads, which may finish in any order; the numbers still rise one by one.
      auto finished = std::make_shared<int>(0);
      auto end = [down] { down->End(); };
      // With nothing missing, a single 0 and the end follow in the next frame, so a listener
      // waiting for a value is not left without one.
      if (downloads.empty())
        return (void)engine::NextFrame().Subscribe(
            *self, [down] { down->Next(0); }, {}, end);
      engine::Merge(downloads).Subscribe(
          *self, [=] { down->Next(++*finished); }, {}, end);
    });
  });
}

void DelvoConnectionManager::GetDownloadFileList(const Names& exclusionTags, const Names& exclusionKeyword,
                                                 engine::CallbackOf<const Names&, const Names&, int64_t> endCallback) {
  // Bundles both lists and their size, since the worker hands back one result.
  struct List {
    Names Bundles, Resources;
    int64_t Size = 0;
  };
  List list{AssetKit::BundleNames(), AssetKit::ResourceNames()};
  // The tags are resolved here, before the work moves to the worker. Dependencies of excluded
  // bundles are excluded too.
  Remove(list.Bundles, GetAssetBundleNamesByTags(exclusionTags, true));
  Remove(list.Resources, GetResourceNamesByTags(exclusionTags));
  // Works on its own copy of the lists, so the worker shares none of them with the caller.
  auto measure = [list, exclusionKeyword]() mutable {
    for (Names* names : {&list.Bundles, &list.Resources}) {
      std::erase_if(*names, [&](const std::string& name) { return IsLeftOut(name, exclusionKeyword); });
    }
    // Measured after the filtering, so the size covers exactly the lists that are handed out.
    list.Size = AssetKit::BytesToLoad(list.Bundles, list.Resources);
    return list;
  };
  engine::RunOnWorker(measure).Subscribe(
      *this, [endCallback](const List& list) { endCallback(list.Bundles, list.Resources, list.Size); });
}

engine::Routine DelvoConnectionManager::DownloadByFileList(Names assetFileList, Names resourceFileList,
                                                           engine::Subject<float> observer) {
  auto isHere = [](auto isKnown, auto isCached) {
    // A name that the index does not know counts as present. It could not be loaded, and in the
    // total it would keep the progress from reaching 1.
    return [=](const std::string& name) { return !isKnown(name) || isCached(name); };
  };
  Names bundles = Missing(assetFileList, isHere(AssetKit::HasBundle, AssetKit::IsBundleCached));
  Names resources = Missing(resourceFileList, isHere(AssetKit::HasResource, AssetKit::IsResourceCached));
  // May be 0, but then no name is downloaded and the division below does not take place.
  auto total = static_cast<float>(bundles.size() + resources.size());
  // Runs on across both lists: three bundles and one resource give 0.25, 0.5, 0.75 and 1.
  auto finished = std::make_shared<int>(0);
  NameProgress progress(*this,
                        [=](const std::string&) mutable { observer.Next(static_cast<float>(++*finished) / total); });
  // Holds the screen awake through both downloads and lets go when the routine ends or is
  // abandoned.
  KeepAwake awake;
  // Bundles go completely before resources. If this gives up, the exception skips the resources
  // and also the end of the observer.
  co_await PreDownload(AssetKind::Bundle, bundles, progress, MostVainTries);
  co_await PreDownload(AssetKind::Resource, resources, progress, MostVainTries);
  // Reached also when nothing was missing; the observer then gets an end without any value.
  observer.End();
}

void DelvoConnectionManager::CleanCache(engine::CallbackOf<bool> onComplete) {
  // Clearing the cache runs on a worker, so the frames go on meanwhile, and the result is handed
  // on as it comes.
  engine::RunOnWorker([] { return AssetKit::CleanCache(); }).Subscribe(*this, [onComplete](bool isClean) {
    onComplete(isClean);
  });
}

REGISTER(DelvoConnectionManager);

}  // namespace Corvane::Framework
