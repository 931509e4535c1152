#pragma once
#include <memory>

#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/script/fwd.h"

class CommonMessagePanel;
class OutGame3dWorld;

// One character in front of a picture, who answers taps with a line and a motion. The template is
// "Prefab/puppet/out_game_3d_controller". Ready once she stands, or has turned out not to come.
class OutGame3dController : public ControllerBase {
public:
  using Action = engine::Rec<CorvaneServer::CommonCharacterActionResponse>;
  using Actions = std::vector<Action>;

  // None before CreatePuppet.
  std::shared_ptr<ClientFacialPuppet> FacialPuppet;

  void OnInitialization() override;
  void OnClose() override;

  // Shows what she says; may be left out.
  OutGame3dController& SetMessagePanel(const engine::Ref<CommonMessagePanel>& panel);
  OutGame3dController& SetHeadActions(const Actions& actions);
  OutGame3dController& SetBustActions(const Actions& actions);
  OutGame3dController& SetBodyActions(const Actions& actions);
  OutGame3dController& SetIkWeight(const LookAtWeight& weight);
  // From the end of a voice to the end of its action.
  OutGame3dController& SetVoiceEndWaitTime(float seconds);
  OutGame3dController& SetBackgroundSprite(const engine::Ref<engine::Sprite>& sprite);

  void CreateWorld();
  void SetBackgroundVisible(bool isVisible);
  // Empty in a window that has no such camera.
  std::string GetCameraName() const;

  // In place of the present one; without a costume in her everyday clothes.
  void CreatePuppet(CorvaneServer::CharacterKind character, const std::string& costume3DId,
                    engine::Callback callback = {});
  void DestroyPuppet();
  void UpdatePuppetClickedAction() { SubscribePuppetClickAction(FacialPuppet); }
  void SubscribePuppetClickAction(const std::shared_ptr<ClientFacialPuppet>& puppet);

  // Ignored while another one plays.
  void PlayCharacterAction(const Action& action, engine::Callback callBack = {});
  // One of the list, by chance.
  void PlayHeadAction() { PlayAny(_headActions); }
  void PlayBustAction() { PlayAny(_bustActions); }
  void PlayBodyAction() { PlayAny(_bodyActions); }
  // Speaks when the voice has ended, or its speaker has gone.
  engine::Stream<> PlayVoice(const CorvaneServer::CommonVoiceResponse& voice);
  // Downloads its motion script and plays that.
  engine::Routine PlayMotion(Action characterAction);
  // Command after command, for as long as she is there.
  engine::Routine PlayMotionScript(std::string script);

  // An effect behind her, in place of the last; none for an empty name.
  void CreateOptionEffect(const std::string& assetName);
  void ReleaseOptionEffect();

private:
  void TakePuppet(const std::shared_ptr<ClientFacialPuppet>& puppet);
  void TakeClick(const ClientFacialPuppet& puppet, const engine::Hit& hit);
  void PlayAny(const Actions& actions);
  engine::Routine RunAction(Action action, engine::Callback callBack);

  engine::Ref<OutGame3dWorld> _worldTemplate;
  engine::Ref<ScriptEngine::Engine> _episodeEngineTemplate;  // knows the commands of motion scripts
  float _voiceEndWaitSeconds = 2;
  LookAtWeight _ikLookAtWeight;

  engine::Ref<OutGame3dWorld> _world;
  engine::Ref<ScriptEngine::Engine> _episodeEngine;
  engine::Ref<engine::SceneObject> _optionEffect;
  engine::Ref<CommonMessagePanel> _messagePanel;
  Actions _headActions, _bustActions, _bodyActions;
  engine::Run _action;
  engine::SubscriptionSlot _onClickPuppetDisposable, _optionEffectLoad;
  int _puppetTurn = 0;  // only the latest creation counts
  FIELDS_ON(ControllerBase, _worldTemplate, _episodeEngineTemplate, _voiceEndWaitSeconds, _ikLookAtWeight)
};
