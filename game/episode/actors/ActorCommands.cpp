/*
 * Defines the script commands of the "actor" group and turns their parameters into calls on
 * ActorManager. Switches that need nothing but ids share SwitchCommand and are built by ForAll,
 * ForOne or ForEach, while commands with further parameters have a struct of their own. Execute
 * addresses the actors of the episode by id; ExecuteForRoom applies the effect directly to the one
 * client it is given and reads no ids. Motion commands download their clips before they play them,
 * and two commands hold the script until a callback has come. The table at the end ties names,
 * descriptions and types together.
 */
#include "game/core/StringExtensions.h"
#include "game/episode/actors/ActorManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

namespace Corvane::EpisodeEngine {
namespace {

constexpr const char* ActorIdText = "識別するためのID";
using RoomOperation = void (*)(ClientFacialPuppet&);

// One operation of the manager that needs nothing but ids.
struct SwitchCommand : EpisodeCommand {
  using Operation = std::function<void(ActorManager&, ActorManager::Ids)>;
  // The parameter name is an argument because the switches differ in it: some scripts write "Id",
  // others "Ids". Either way the value is a list and must be given.
  SwitchCommand(const char* parameter, Operation operation, RoomOperation inRoom)
      : Ids(Required(parameter, ActorIdText)), Apply(std::move(operation)), InRoom(inRoom) {}

  void Execute() override { Apply(Engine().Actor(), Ids.GetValue()); }
  void ExecuteForRoom(ClientFacialPuppet& puppet) override {
    // InRoom is null for a switch that has no counterpart in a room, and the command then does
    // nothing there.
    if (InRoom) InRoom(puppet);
  }

  StringListParameter Ids;
  Operation Apply;
  RoomOperation InRoom;
};

// Derives both names from one spelling: "ActorBlinkOn" gives the command "actorblinkon" and the
// label "ActorBlinkOnCommand". The label is set by hand because these commands share one C++ type.
// The arguments after the description go on to the constructor of SwitchCommand.
CommandInfo Switch(const std::string& name, const char* description, const char* parameter,
                   SwitchCommand::Operation operation, RoomOperation inRoom) {
  return CommandInfo::Of<SwitchCommand>("actor", StringExtensions::ToLower(name), description, parameter, operation,
                                        inRoom)
      .Called(name + "Command");
}

// Hands the whole list to the manager in one call. std::function takes the member pointer as it is
// and uses its first argument as the object. The parameter is spelled "Id" although it holds a
// list, and scripts depend on that spelling.
CommandInfo ForAll(const std::string& name, const char* description, void (ActorManager::*operation)(ActorManager::Ids),
                   RoomOperation inRoom = nullptr) {
  return Switch(name, description, "Id", operation, inRoom);
}

CommandInfo ForOne(const std::string& name, const char* description, void (ActorManager::*operation)(ActorManager::Id),
                   RoomOperation inRoom = nullptr) {
  // Only the first id counts; further ones are ignored. at() throws on an empty list.
  auto apply = [=](ActorManager& actors, ActorManager::Ids ids) { (actors.*operation)(ids.at(0)); };
  return Switch(name, description, "Id", apply, inRoom);
}

// Lets a manager method that takes a single id serve a list, in list order. The parameter is "Ids"
// here, unlike in ForAll and ForOne, and no room operation can be passed.
CommandInfo ForEach(const std::string& name, const char* description,
                    void (ActorManager::*operation)(ActorManager::Id)) {
  auto apply = [=](ActorManager& actors, ActorManager::Ids ids) {
    for (const std::string& id : ids) (actors.*operation)(id);
  };
  return Switch(name, description, "Ids", apply, nullptr);
}

// The flag is a template argument so that each state is a plain function, as RoomOperation
// requires. A lambda that captured the flag would not convert to a function pointer.
template <bool IsOn>
void BlushInRoom(ClientFacialPuppet& client) {
  if (auto face = client.Puppet->GetFacialSet()) face->Blush(IsOn);
}

// Base for commands whose manager method takes a list. The script still calls the parameter "Id".
struct GroupCommand : EpisodeCommand {
  StringListParameter Id = Required("Id", ActorIdText);
};

// Base for commands that address exactly one actor, so Id is a plain string here.
struct SoloCommand : EpisodeCommand {
  StringParameter Id = Required("Id", ActorIdText);
};

struct ActorComicOnCommand : GroupCommand {
  // Read as a float, but the manager takes an int, so both uses go through WholeOf.
  FloatParameter EyeNumber = Required("EyeNumber", "コミックアイの種類番号");

  void Execute() override { Engine().Actor().StartComic(Id.GetValue(), WholeOf(EyeNumber)); }
  void ExecuteForRoom(ClientFacialPuppet& client) override { client.Puppet->Comic(WholeOf(EyeNumber)); }
};

struct OmnisChangeEyeCommand : EpisodeCommand {
  // With no parameters at all the command addresses the actor entered under the id "Omnis" and
  // asks for eye 0.
  StringParameter Id = Optional("Id", ActorIdText, "Omnis");
  FloatParameter EyeNumber = Optional("EyeNumber", "目の種類番号", "0");

  void Execute() override { Engine().Actor().OmnisChangeEye(Id.GetValue("Omnis"), WholeOf(EyeNumber)); }
};

struct ActorFacialExpressionCommand : GroupCommand {
  // Leaving the name out selects the expression called "default", so the bare command can serve to
  // reset a face.
  StringParameter ExpressionName = Optional("ExpressionName", "表情名", "default");

  void Execute() override { Engine().Actor().FacialExpression(Id.GetValue(), ExpressionName.GetValue("default")); }
  void ExecuteForRoom(ClientFacialPuppet& client) override {
    client.ChangeFacialExpression(ExpressionName.GetValue("default"));
  }
};

struct ActorChangeHandCommand : GroupCommand {
  StringParameter Hand = Optional("Hand", "ハンドの種類", "Default");
  // This member hides the enum of the same name, which is why the type is written with
  // ActorManager:: inside this struct.
  EnumParameter<ActorManager::HandKind> HandKind = Optional("HandKind", "ハンドの識別", "Both");

  void Execute() override { Engine().Actor().ChangeHand(Id.GetValue(), Hand.GetValue("Default"), HandKind.GetValue()); }
  void ExecuteForRoom(ClientFacialPuppet& client) override {
    std::string hand = Hand.GetValue("Default");
    ActorManager::HandKind kind = HandKind.GetValue();
    // The two tests exclude the opposite hand instead of naming their own, so that Both passes
    // each of them: Both changes left and right, Left only the left, Right only the right. The
    // time is the manager's own, which keeps both paths alike.
    if (kind != ActorManager::HandKind::Right) client.Puppet->ChangeLeftHand(hand, ActorManager::HandSeconds);
    if (kind != ActorManager::HandKind::Left) client.Puppet->ChangeRightHand(hand, ActorManager::HandSeconds);
  }
};

// One body for body parts and hair parts: the manager method is a template argument, and any
// method with the same three parameters fits. IsVisible defaults to false, so a command with only
// an Id hides, and an empty PartsName makes the manager act on the full set of parts.
template <auto Operation>
struct PartsVisibleCommand : SoloCommand {
  StringParameter PartsName = Optional("PartsName", "対象パーツの名前(指定が無い場合すべてのパーツが対象)");
  BoolParameter IsVisible = Optional("IsVisible", "表示するかどうか", "false");

  void Execute() override { (Engine().Actor().*Operation)(Id.GetValue(), PartsName.GetValue(), IsVisible.GetValue()); }
};
struct ActorBodyPartsVisibleCommand : PartsVisibleCommand<&ActorManager::BodyPartsVisible> {};
struct ActorHairPartsVisibleCommand : PartsVisibleCommand<&ActorManager::HairPartsVisible> {};

struct ActorLookAtCommand : SoloCommand {
  StringParameter LookAtKind = Optional("LookAtKind", "種類", "Off");
  StringParameter LookAtDirection = Optional("LookAtDirection", "方向", "Front");
  FloatParameter Speed = Optional("Speed", "時間", "0.1");

  void Execute() override {
    // The fallbacks repeat the declared defaults: kind "Off", direction "Front", 0.1 seconds.
    // Change them in both places.
    Engine().Actor().Look(Id.GetValue(), LookAtKind.GetValue("Off"), LookAtDirection.GetValue("Front"),
                          SecondsOf(Speed, 0.1f));
  }
};

// The script goes on while the clips are fetched.
struct MotionCommand : SoloCommand {
  using Operation = decltype(&ActorManager::PlayMotion);
  // Derived commands choose the manager method to play with; the download before it is the same
  // for them.
  explicit MotionCommand(Operation operation) : Play(operation) {}

  // The clips that must be there before MotionName can play. PreExecute and Download both ask
  // here, so an override changes what is registered and what is fetched together.
  virtual std::vector<std::string> Clips() const { return {MotionName.GetValue()}; }
  void PreExecute() override {
    for (const std::string& clip : Clips()) Engine().Resource().Register(clip, clip);
  }
  void Execute() override { Begin(); }
  // Plays once the clips have been fetched, then calls then, if there is one. An empty then is the
  // normal case for Execute.
  void Begin(engine::Action then = {}) {
    ActorManager& actors = Engine().Actor();
    // Id and name are copied into the callback because it may run after Execute has returned. Only
    // the manager is held by reference, so it has to outlive the download.
    Download(actors, [&actors, then, play = Play, id = Id.GetValue(), name = MotionName.GetValue()] {
      (actors.*play)(id, name);
      if (then) then();
    });
  }
  void Download(engine::Component& owner, engine::Action then) const {
    // The error text is dropped, so then runs after a failed download too. The manager skips a
    // clip that it cannot pick up, and a script waiting on then still goes on.
    Common::Puppet().DownloadMotion(Clips(), {owner, [then](const std::string&) { then(); }});
  }

  StringParameter MotionName = Required("MotionName", "モーション名");
  Operation Play;
};

struct ActorIdleMotionCommand : MotionCommand {
  ActorIdleMotionCommand() : MotionCommand(&ActorManager::PlayIdleMotion) {}
};

struct ActorMotionCommand : MotionCommand {
  ActorMotionCommand() : MotionCommand(&ActorManager::PlayMotion) {}

  void ExecuteForRoom(ClientFacialPuppet& client) override {
    // The captured shared pointer keeps the client alive until the clip has arrived.
    Download(*client.Puppet,
             [her = client.shared_from_this(), name = MotionName.GetValue()] { her->PlayOneShotMotion(name); });
  }
};

// The script waits until it has begun: the next command may move it on.
struct ActorSequentialMotionCommand : MotionCommand {
  ActorSequentialMotionCommand() : MotionCommand(&ActorManager::PlaySequentialMotion) {}

  void Execute() override {
    // Shared by the callback that sets it and the condition that reads it, since both outlive this
    // call.
    auto hasBegun = std::make_shared<bool>(false);
    Begin([hasBegun] { *hasBegun = true; });
    // The flag is set after the play call, even when the id names nobody, so a wrong id does not
    // stop the script here.
    ExecutionRoutine = Engine().HoldUntil([hasBegun] { return *hasBegun; });
  }
  std::vector<std::string> Clips() const override {
    // MotionName names a sequence, not a clip, so the clips of its steps are looked up and fetched
    // instead.
    return Common::Puppet().GetMotionBySequentialMotion(MotionName.GetValue());
  }
  void ExecuteForRoom(ClientFacialPuppet& client) override {
    Download(*client.Puppet,
             [her = client.shared_from_this(), name = MotionName.GetValue()] { her->PlaySequentialMotion(name); });
  }
};

// Goes on as soon as the first has changed.
struct ActorMetamorphosisCommand : GroupCommand {
  StringParameter Costume = Required("Costume", "コスチューム");

  void Execute() override {
    auto isComplete = std::make_shared<bool>(false);
    // The callback ignores its text, so a failure releases the script as well. With two ids of
    // which one is unknown, the manager answers for the unknown one at once and the wait ends
    // without the other.
    Engine().Actor().Metamorphosis(Id.GetValue(), Costume.GetValue(),
                                   {Engine(), [=](const std::string&) { *isComplete = true; }});
    ExecutionRoutine = Engine().HoldUntil([=] { return *isComplete; });
  }
};

// Built during static initialization; the entries only store functions and texts, and the manager
// is first reached in Execute. Lambdas given as room operations must not capture, or they no
// longer convert to RoomOperation. The names passed to CommandInfo::Of directly are written in
// lower case by hand, as Switch does for the others.
const EpisodeCommands actorCommands({
    ForAll("ActorBlinkOn", "3Dモデルの目パチ開始", &ActorManager::StartBlink, [](auto& her) { her.StartBlink(); }),
    ForAll("ActorBlinkOff", "3Dモデルの目パチ終了", &ActorManager::EndBlink, [](auto& her) { her.StopBlink(); }),
    ForAll("ActorBlushOn", "3Dモデルの赤面開始", &ActorManager::StartBlush, BlushInRoom<true>),
    ForAll("ActorBlushOff", "3Dモデルの赤面終了", &ActorManager::EndBlush, BlushInRoom<false>),
    ForAll("ActorPalenessOn", "3Dモデルの青ざめ開始", &ActorManager::StartPaleness),
    ForAll("ActorPalenessOff", "3Dモデルの青ざめ終了", &ActorManager::EndPaleness),
    ForAll("ActorTearsOn", "3Dモデルの涙開始", &ActorManager::StartTears),
    ForAll("ActorTearsOff", "3Dモデルの涙終了", &ActorManager::EndTears),
    ForAll("ActorQuakeHighlightOn", "3Dモデルのハイライトゆれ開始", &ActorManager::StartQuakeHighlight),
    ForAll("ActorQuakeHighlightOff", "3Dモデルのハイライトゆれ終了", &ActorManager::EndQuakeHighlight),
    ForAll("ActorQuakeIrisOn", "3Dモデルの瞳ゆれ開始", &ActorManager::StartQuakeIris),
    ForAll("ActorQuakeIrisOff", "3Dモデルの瞳ゆれ終了", &ActorManager::EndQuakeIris),
    ForAll("ActorLifelessEyeOn", "3Dモデルのうつろな目開始", &ActorManager::StartLifelessEye),
    ForAll("ActorLifelessEyeOff", "3Dモデルのうつろな目終了", &ActorManager::EndLifelessEye),
    ForAll("ActorFightModeOn", "3Dモデルの戦闘モード開始", &ActorManager::StartFightMode),
    ForAll("ActorFightModeOff", "3Dモデルの戦闘モード終了", &ActorManager::EndFightMode),
    ForAll("ActorComicOff", "3Dモデルのコミックモード終了", &ActorManager::EndComic,
           [](auto& her) { her.Puppet->Realistic(); }),
    ForAll("ActorEquipWeapon", "武器を装備", &ActorManager::EquipWeapon),
    ForAll("ActorEquipPhone", "スマートフォンを装備", &ActorManager::EquipPhone,
           [](auto& her) { her.Puppet->EquipPhoneFromPreset(); }),
    ForAll("ActorRemoveWeapon", "武器、スマートフォンを削除", &ActorManager::RemoveWeapon,
           [](auto& her) { her.Puppet->RemoveWeapon(); }),
    ForOne("ActorSpeakOn", "3Dモデルの口パク開始", &ActorManager::StartSpeak),
    ForOne("ActorSpeakOff", "3Dモデルの口パク終了", &ActorManager::EndSpeak),
    ForOne("ActorMotionNext", "3Dモデルのモーションループを進める", &ActorManager::SequentialLoopNext,
           [](auto& her) { her.SequentialLoopNext(); }),
    ForOne("ActorMotionPause", "3Dモデルのモーション停止", &ActorManager::PauseAnimation),
    ForOne("ActorMotionRestart", "3Dモデルのモーション再開", &ActorManager::RestartAnimation),
    ForOne("ActorRemove", "3Dモデルの削除", &ActorManager::RemoveActor),
    ForEach("ActorShow", "3Dモデルの表示", &ActorManager::ShowActor),
    ForEach("ActorHide", "3Dモデルの非表示", &ActorManager::HideActor),
    ForEach("PropShow", "プロップ/プロップの再表示", &ActorManager::ShowProp),
    ForEach("PropHide", "プロップ/プロップの非表示", &ActorManager::HideProp),
    ForEach("PropRemove", "プロップ/プロップの削除", &ActorManager::RemoveProp),
    CommandInfo::Of<ActorBodyPartsVisibleCommand>("actor", "actorbodypartsvisible",
                                                  "パーツ制御/3Dモデルの体パーツの表示切り替え"),
    CommandInfo::Of<ActorHairPartsVisibleCommand>("actor", "actorhairpartsvisible",
                                                  "パーツ制御/3Dモデルの頭部パーツの表示切り替え"),
    CommandInfo::Of<ActorChangeHandCommand>("actor", "actorchangehand", "3Dモデルのハンドを変更する"),
    CommandInfo::Of<ActorComicOnCommand>("actor", "actorcomicon", "3Dモデルのコミックモード開始"),
    CommandInfo::Of<ActorFacialExpressionCommand>("actor", "actorfacialexpression", "3Dモデルの表情変更"),
    CommandInfo::Of<ActorIdleMotionCommand>("actor", "actoridlemotion", "3Dモデルのアイドルモーション変更"),
    CommandInfo::Of<ActorLookAtCommand>("actor", "actorlookat", "3Dモデルのルックアット"),
    CommandInfo::Of<ActorMetamorphosisCommand>("actor", "actormetamorphosis", "3Dモデルの変身"),
    CommandInfo::Of<ActorMotionCommand>("actor", "actormotion", "3Dモデルのモーション再生"),
    CommandInfo::Of<ActorSequentialMotionCommand>("actor", "actorsequentialmotion",
                                                  "3Dモデルのシーケンシャルモーション再生"),
    CommandInfo::Of<OmnisChangeEyeCommand>("actor", "omnischangeeye", "その他のモデル/Omnisの目を変更する"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine
