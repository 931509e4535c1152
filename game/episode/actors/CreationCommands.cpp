/*
 * Script commands that create puppets and props in an episode and place them, plus one that places
 * an actor already there. A creation command asks the ActorManager for a stream through Create,
 * holds the script until the stream delivers, then calls Attach and last sets the placement. Some
 * commands prepare in PreExecute what Create uses later, so PreExecute has to run before Execute.
 * The table at the end ties the classes to the words that scripts use for them.
 */
#include "game/episode/actors/ActorManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/puppet/model/parts/PropSet.h"

namespace Corvane::EpisodeEngine {
namespace {

constexpr const char* IdText = "識別するためのID";

// Always sets all seven values.
struct StagingCommand : EpisodeCommand {
  FloatParameter X = Optional("X", "x座標値"), Y = Optional("Y", "y座標値"), Z = Optional("Z", "z座標値");
  FloatParameter Rx = Optional("Rx", "x軸の角度"), Ry = Optional("Ry", "y軸の角度"), Rz = Optional("Rz", "z軸の角度");
  FloatParameter Size = Optional("Size", "サイズ", "1");

  // The values are local, so they count from whatever parent the transform has at the moment of
  // the call.
  void Place(engine::Transform& place) const {
    place.SetLocalPosition({X.GetValue(), Y.GetValue(), Z.GetValue()});
    place.SetLocalEuler({Rx.GetValue(), Ry.GetValue(), Rz.GetValue()});
    // One Size serves all three axes: 0.5 gives (0.5, 0.5, 0.5), and an omitted one gives (1, 1,
    // 1).
    place.SetLocalScale(engine::Vec3(1, 1, 1) * Size.GetValue(1));
  }
};

struct ActorSettingCommand : StagingCommand {
  StringParameter Id = Required("Id", IdText);

  void Execute() override {
    // An id for which GetActor returns null leaves the command without effect, and the script goes
    // on.
    if (auto* actor = Engine().Actor().GetActor(Id.GetValue())) Place(*actor->PuppetScript->Transform());
  }
};

// Holds the script, also while it skips, until its thing is there. One that a skip interrupts is still placed.
template <class T>
struct CreationCommand : StagingCommand {
  // The stream may deliver null. That counts as an answer too: the script is released, and nothing
  // is attached or placed.
  virtual engine::Stream<engine::Ref<T>> Create(ActorManager& actors) = 0;
  // Runs once the thing is there and before it is placed, so it must not rely on the final
  // position.
  virtual void Attach() {}

  void Execute() override {
    // Must come before the subscription: if the stream delivers at once, a later reset would wipe
    // out the answer and the hold below would never end.
    IsComplete = false;
    Arrival.Subscribe(Create(Engine().Actor()), Engine(), [this](const engine::Ref<T>& thing) {
      // Set ahead of the null test, so that a failed creation does not hold the script forever.
      IsComplete = true;
      if (!thing) return;
      Attach();
      Place(*thing->Transform());
    });
    ExecutionRoutine = Engine().HoldUntil([this] { return IsComplete; });
  }

  engine::SubscriptionSlot Arrival;
  bool IsComplete = false;
};

struct SourcedCommand : CreationCommand<IPuppet> {
  explicit SourcedCommand(const char* source) : Src(Required("Src", source)) {}

  // The id falls back on the source: with Src "a" and no Id, later commands find the puppet under
  // "a".
  std::string IdOrSrc() const { return Id.GetValue(Src.GetValue()); }

  StringParameter Src;
  // The last text only describes the default in words, which is why IdOrSrc has to pass the real
  // fallback to GetValue.
  StringParameter Id = Optional("Id", IdText, "srcで指定した文字列");
};

struct CharacterCommand : SourcedCommand {
  CharacterCommand() : SourcedCommand("3Dモデル") {}

  // Used twice, as the default told to script writers and as the fallback handed to GetValue, so
  // the two cannot drift apart.
  static constexpr const char* DefaultCostume = "c_mag01";
  StringParameter Costume = Optional("Costume", "コスチューム", DefaultCostume);
  BoolParameter Weapon = Optional("Weapon", "武器を持つかどうか", "false");
};

struct ActorCommand : CharacterCommand {
  // Create reads this copy for the model and as the fallback id. Without PreExecute both would be
  // empty.
  void PreExecute() override { ActorId = Src.GetValue(); }
  ActorManager::Creation Create(ActorManager& actors) override {
    return actors.CreateActor(Id.GetValue(ActorId), ActorId, Costume.GetValue(DefaultCostume), Weapon.GetValue());
  }

  std::string ActorId;
};

struct ActorBurstCommand : CharacterCommand {
  BoolParameter IsZombie = Optional("IsZombie", "ゾンビかどうか", "false");

  ActorManager::Creation Create(ActorManager& actors) override {
    return actors.CreateBurstPuppet(IdOrSrc(), Src.GetValue(), Costume.GetValue(DefaultCostume), Weapon.GetValue(),
                                    IsZombie.GetValue());
  }
};

struct HumanoidEnemyPuppetCommand : SourcedCommand {
  HumanoidEnemyPuppetCommand() : SourcedCommand("プリセット名") {}

  StringParameter Costume = Optional("Costume", "コスチューム");
  StringParameter Attribute = Optional("Attribute", "属性");

  ActorManager::Creation Create(ActorManager& actors) override {
    return actors.CreateSimplePuppet(IdOrSrc(), Src.GetValue(), Costume.GetValue(), Attribute.GetValue());
  }
};

// One class for several kinds of puppet. Kind and unified name are fixed by the table, while Src
// carries the costume, so a puppet without an Id goes by the name of its costume.
struct UniquePuppetCommand : SourcedCommand {
  UniquePuppetCommand(const char* kind, const char* unifiedName)
      : SourcedCommand("コスチューム"), Kind(kind), UnifiedName(unifiedName) {}

  StringParameter Attribute = Optional("Attribute", "属性");

  ActorManager::Creation Create(ActorManager& actors) override {
    return actors.CreateUniquePuppet(IdOrSrc(), UnifiedName, Kind, Src.GetValue(), Attribute.GetValue());
  }

  // Bare pointers: the strings must outlive the command, as the literals in the table do.
  const char *Kind, *UnifiedName;
};

// Serves both mascots; a pointer to a method of the manager decides which one is made. Operation
// takes its type from CreateOmnis, so another method fits only if it has the same signature.
struct MascotCommand : CreationCommand<IPuppet> {
  using Operation = decltype(&ActorManager::CreateOmnis);
  MascotCommand(Operation operation, const char* id, const char* skin)
      : Make(operation), DefaultId(id), DefaultSkin(skin) {}

  ActorManager::Creation Create(ActorManager& actors) override {
    return (actors.*Make)(Id.GetValue(DefaultId), Skin.GetValue(DefaultSkin));
  }

  Operation Make;
  const char *DefaultId, *DefaultSkin;
  // Must stay below DefaultId and DefaultSkin: members are initialised in the order of their
  // declaration, and these two read both pointers.
  StringParameter Id = Optional("Id", IdText, DefaultId), Skin = Optional("Skin", "スキン", DefaultSkin);
};

struct PropCommand : CreationCommand<PropSet> {
  StringParameter Prop = Required("Prop", "Propモデル"), PropId = Required("PropId", "Propを識別するためのID");

  // Asks for the model ahead of Create, which names the same one.
  void PreExecute() override { Engine().Actor().DownloadProp(Prop.GetValue()); }
  engine::Stream<engine::Ref<PropSet>> Create(ActorManager& actors) override {
    return actors.CreateProp(Prop.GetValue(), PropId.GetValue());
  }
};

struct ActorPropCommand : PropCommand {
  StringParameter ActorId = Required("ActorId", "3Dモデルを識別するためのID");
  EnumParameter<ActorManager::AttachJoint> AttachJoint = Required("AttachJoint", "3Dモデルのアタッチジョイント");

  // Since this comes before Place, the script's coordinates are written to the prop after the
  // attaching and are not overwritten by it.
  void Attach() override {
    Engine().Actor().AttachProp2Actor(PropId.GetValue(), ActorId.GetValue(), AttachJoint.GetValue());
  }
};

// Builds an entry from its name and kind: "Siren" and "siren" give the script word "sirenpuppet"
// and the class name "SirenPuppetCommand".
CommandInfo Unique(const std::string& name, const char* kind, const char* unifiedName) {
  // The literal is made a std::string because two character pointers cannot be added.
  return CommandInfo::Of<UniquePuppetCommand>("actor", kind + std::string("puppet"),
                                              "その他のモデル/" + name + "の定義", kind, unifiedName)
      .Called(name + "PuppetCommand");
}

// Arguments after the description go to the constructor of the command. Where one class stands for
// several commands, Called gives each entry a name of its own.
const EpisodeCommands creationCommands({
    CommandInfo::Of<ActorCommand>("actor", "actor", "3Dモデルの定義"),
    CommandInfo::Of<ActorBurstCommand>("actor", "actorburst", "バーストパペットの生成"),
    CommandInfo::Of<ActorSettingCommand>("actor", "actorsetting", "3Dモデルの操作"),
    CommandInfo::Of<HumanoidEnemyPuppetCommand>("actor", "humanoudenemypuppet",
                                                "その他のモデル/人型エネミーパぺットの定義"),
    Unique("Siren", "siren", "21020101"),
    Unique("Arachne", "arachne", "21010101"),
    Unique("Drake", "drake", "21030101"),
    Unique("Bit", "bit", "24010101"),
    CommandInfo::Of<MascotCommand>("actor", "omnispuppet", "その他のモデル/Omnisの定義", &ActorManager::CreateOmnis,
                                   "Omnis", "mb01")
        .Called("OmnisPuppetCommand"),
    CommandInfo::Of<MascotCommand>("actor", "awabipuppet", "その他のモデル/Awabiの定義", &ActorManager::CreateAwabi,
                                   "Awabi", "mb04")
        .Called("AwabiPuppetCommand"),
    CommandInfo::Of<PropCommand>("actor", "prop", "プロップ/プロップの生成"),
    CommandInfo::Of<ActorPropCommand>("actor", "actorprop", "プロップ/パペットに紐づくプロップの生成"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine
