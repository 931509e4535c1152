#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class ILoginBonus;

// Collects the day's login bonus and stacks its boards on the notice board of home. Ready when they hang there.
class LoginBonusController : public ControllerBase {
public:
  void OnInitialization() override;
  // The topmost board, after a fade. Each goes on to the next by itself; after the last the data say that it is over.
  void Play();

private:
  engine::Routine SetUp();
  // One that cannot be loaded is left out.
  engine::Routine SetUpBoard(engine::Rec<CorvaneServer::LoginBonusListResponse> board, int order);
  void PlayNext();

  engine::Ref<FadeMask> _fadeMask;
  engine::Ref<engine::Canvas> _fadeMaskCanvas;
  engine::Ref<engine::Font> _fontAsset;  // of the titles
  engine::Ref<HomeWindow> _homeWindow;
  std::vector<engine::Ref<ILoginBonus>> _loginBonusList;  // still to be played
  engine::Ref<LoginBonusData> _loginBonusData;
  FIELDS_ON(ControllerBase, _fadeMask, _fadeMaskCanvas, _fontAsset)
};
