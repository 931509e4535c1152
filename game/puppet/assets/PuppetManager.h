#pragma once
#include <functional>
#include <memory>

#include "game/core/define/Puppet.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/puppet/assets/PuppetOptions.h"
#include "game/puppet/assets/RackTypes.h"
#include "game/puppet/model/fwd.h"

class ClientFacialPuppet;
class ClientSimplePuppet;
class ClientUniquePuppet;
class IClientPuppet;

// Makes the 3D characters, and removes them when the window changes. Ready once the racks are filled.
//
// A creation runs whether or not somebody listens, and never ends inside the call. Its stream gives one value, which is
// none when the puppet cannot be made; it ends without one when the puppet was removed while it was being dressed. A
// puppet whose costume did not come is delivered unbuilt and unseen.
class PuppetManager : public CorvaneSingletonBehaviour<PuppetManager> {
public:
  using Names = std::vector<std::string>;
  using ProgressCallback = Corvane::Core3d::ProgressCallback;
  template <class T>
  using Puppets = engine::Stream<engine::Ref<T>>;
  template <class T>
  using Clients = engine::Stream<std::shared_ptr<T>>;

  // The idles of the actors of episodes.
  static constexpr const char* HumanEpisodeIdleMotion = "ch@em-idle_l";
  static constexpr const char* OmnisIdleMotion = "mb01@om-idle01_l";
  static constexpr const char* AwabiIdleMotion = "mb04@04-idle01_l";
  static constexpr const char* SirenIdleMotion = "eu01@battle-idle_l";
  static constexpr const char* ArachneIdleMotion = "eu02@battle-idle_l";
  static constexpr const char* DrakeIdleMotion = "eu03@battle-idle_l";
  static constexpr const char* BitIdleMotion = "eu04@battle-idle_l";

  void OnInitialization() override;

  // Waits for the downloads and the tables, then loads the presets and, outside of the tutorial, the motions of the
  // menus. It is not ready meanwhile, also when it was before.
  void StartUp();
  // The error of a start-up that fails from now on. Creations deliver none until the next one.
  engine::Stream<std::string> StartUpFailedAsObservable() const { return _startUpFailed; }

  static ::Dresser& Dresser();
  bool IsLocal() const;
  void SetIsLocal(bool isLocal);

  // T = FacialPuppet, BurstPuppet or SimplePuppet.
  template <class T>
  Puppets<T> CreateHumanoidPuppet(const HumanoidPuppetOptions& options);
  Puppets<UniquePuppet> CreateUniquePuppet(const UniquePuppetOptions& options);
  // At once and without a skin.
  engine::Ref<UniquePuppet> InstantiateUniquePuppet(const std::string& type);
  // From the costume alone, without a character.
  Puppets<SimplePuppet> CreateSimplePuppet(const std::string& costume);
  // These two outlive a change of windows.
  Puppets<OmnisPuppet> CreateOmnisPuppet(const std::string& costume);
  Puppets<AwabiPuppet> CreateAwabiPuppet(const std::string& costume);

  // Its owner calls its Initialization.
  Clients<ClientFacialPuppet> CreateClientFacialPuppet(const ClientFacialPuppetOptions& options);
  Clients<ClientSimplePuppet> CreateClientSimplePuppet(const ClientBattlePuppetOptions& options);
  Clients<ClientUniquePuppet> CreateClientUniquePuppet(const ClientBattlePuppetOptions& options);
  // Of the kind that the puppet name says; none for a burst puppet.
  Clients<IClientPuppet> CreateClientBattlePuppet(const ClientBattlePuppetOptions& options);
  // Downloads the idles of battles first.
  Clients<IClientPuppet> CreateClientBattlePuppetWithMotionDownload(const ClientBattlePuppetOptions& options);

  // Burst for an empty name, simple with an error line for an unknown one.
  static Define::Puppet::PuppetKind GetPuppetKind(const std::string& puppetName);
  // The key of its colour set.
  static std::string GetElement(CorvaneServer::ElementKind elementKind);
  // The name of her character set and of her motions.
  static std::string GetPresetName(CorvaneServer::CharacterKind characterKind);
  // Her everyday clothes.
  static std::string GetDefaultCostume(CorvaneServer::CharacterKind characterKind);

  // Empty names are skipped. A failure is logged, and the callback gets its text all the same.
  void DownloadMotion(const std::string& motion, ErrorCallback callback, ProgressCallback progress = {});
  void DownloadMotion(const Names& motionList, ErrorCallback callback);
  // A repeated name counts each time.
  void DownloadMotion(const Names& motionList, ErrorCallback callback, ProgressCallback progress);
  void DownloadSequentialMotion(const Names& motionList, ErrorCallback callback, ProgressCallback progress = {});
  // The names of its clips.
  Names GetMotionBySequentialMotion(const std::string& motion) const;

  void UnloadPuppet(const engine::Ref<engine::SceneObject>& puppet);
  void UnloadAllPuppets();

private:
  enum class State { Starting, Loaded, Failed };
  // How a kind is made.
  template <class T>
  struct Recipe;

  void Load();
  void FinishStartUp(const std::string& error);
  ErrorCallback WithLogError(ErrorCallback callback);
  template <class T>
  Puppets<T> Create(Recipe<T> recipe);
  template <class T>
  engine::Ref<T> Instantiate(const Recipe<T>& recipe);
  // Does its work whether or not somebody listens to the result.
  template <class Client, class T, class F>
  Clients<Client> Wrap(const engine::Stream<T>& source, F wrap);

  bool _isLocal = false;
  State _state = State::Starting;
  engine::SubscriptionSlot _startUp;
  engine::Subject<std::string> _startUpFailed;
  std::vector<engine::Ref<engine::SceneObject>> _puppetList;
  FIELDS_ON(SingletonBehaviour, _isLocal)
};
