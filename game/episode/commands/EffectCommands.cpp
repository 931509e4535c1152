/*
 * Script commands that start and stop effects. Playing takes two steps: PreExecute registers the
 * asset by name, and Execute fetches it and starts it under an id, by which a later command can
 * stop it.
 */
#include "game/episode/commands/Scattered.h"
#include "game/episode/managers/EpisodeEffectManager.h"
#include "game/episode/managers/ResourceManager.h"

namespace Corvane::EpisodeEngine {
namespace {

struct EffectPlayCommand : Scattered<EpisodeCommand> {
  // Stores the name and registers it in one go; Execute relies on the stored name, so this must
  // run first.
  void PreExecute() override { Engine().Resource().Register(EffectName = Src.GetValue()); }
  void Execute() override {
    auto effect = Engine().Resource().GetAsset<engine::SceneObject>(EffectName);
    if (!effect) return;
    // Without an Id the effect goes by the name of its asset, and effectstop must then use that
    // name.
    Engine().Effect().PlayEffect(Id.GetValue(EffectName), effect,
                                 {Between(MinX, MaxX), Between(MinY, MaxY), Between(MinZ, MaxZ)});
  }

  std::string EffectName;
};

struct EffectStopCommand : EpisodeCommand {
  StringParameter Id = Optional("Id", "対象のID(省略した場合は全てのエフェクト)");
  BoolParameter Immediately = Optional("Immediately", "即時に停止するかどうか");  // it always is

  void Execute() override {
    // Asks whether an Id was given at all, since leaving it out means every effect.
    Id.HasValue() ? Engine().Effect().StopEffect(Id.GetValue()) : Engine().Effect().StopEffectAll();
  }
};

// Scripts may say it; effects stay where they were started.
struct EffectTransformCommand : EpisodeCommand {
  // The parameters are declared, but there is no Execute here that reads them.
  StringParameter Id = Required("Id", "対象のID");
  FloatParameter X = Optional("X", "x座標値"), Y = Optional("Y", "y座標値"), Z = Optional("Z", "z座標値");
};

const EpisodeCommands effectCommands({
    CommandInfo::Of<EffectPlayCommand>("effect", "effectplay", "エフェクトの再生"),
    CommandInfo::Of<EffectStopCommand>("effect", "effectstop", "エフェクトの停止"),
    CommandInfo::Of<EffectTransformCommand>("effect", "effecttransform", "エフェクトの位置を再設定"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine
