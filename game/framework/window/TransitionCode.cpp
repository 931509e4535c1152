/*
 * Turns a code such as "gacha/12" into the kind of window to open, its parameters and the flags
 * that tell how to open it. The constructor does all the work: it splits the text, takes the first
 * piece as the window's name and looks that name up in a fixed table. What is left of the pieces
 * becomes the parameters, and their number helps to decide whether the window opens over the
 * present one. The steps build on one another, so their order matters.
 */
#include "game/framework/window/TransitionCode.h"

#include <map>

#include "game/core/LogUtility.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Transition.h"

namespace {

using Define::Window::WindowKind;
namespace Root = Define::TransitionCode::Root;

// Names must match exactly: "home" is found, "Home" is not. The tutorial shares the kind of home,
// so the kind alone cannot tell them apart; HasTutorial does.
const std::map<std::string, WindowKind> kinds{{Root::Home, WindowKind::Home},
                                              {Root::Room, WindowKind::Room},
                                              {Root::Quest, WindowKind::QuestSelect},
                                              {Root::Card, WindowKind::Card},
                                              {Root::CardCatalog, WindowKind::CardCatalog},
                                              {Root::CardExchange, WindowKind::CardExchange},
                                              {Root::Deck, WindowKind::Deck},
                                              {Root::Shop, WindowKind::Shop},
                                              {Root::MyProfile, WindowKind::MyProfile},
                                              {Root::Character, WindowKind::Character},
                                              {Root::Episode, WindowKind::EpisodeSelect},
                                              {Root::Gacha, WindowKind::Gacha},
                                              {Root::Team, WindowKind::Team},
                                              {Root::Result, WindowKind::Result},
                                              {Root::Information, WindowKind::Information},
                                              {Root::Help, WindowKind::Help},
                                              {Root::ExchangeShop, WindowKind::ExchangeShop},
                                              {Root::Mission, WindowKind::Mission},
                                              {Root::RuneExchange, WindowKind::RuneExchange},
                                              {Root::Sabbath, WindowKind::Sabbath},
                                              {Root::Movie, WindowKind::Movie},
                                              {Root::Other, WindowKind::Other},
                                              {Root::Lottery, WindowKind::Lottery},
                                              {Root::CardFirst, WindowKind::CardFirst},
                                              {Root::NymphEvent, WindowKind::NymphEvent},
                                              {Root::RuneEvent, WindowKind::RuneEvent},
                                              {Root::TowerEvent, WindowKind::TowerEvent},
                                              {Root::TeamRaid, WindowKind::TeamRaid},
                                              {Root::BoxGachaEvent, WindowKind::BoxGachaEvent},
                                              {Root::CardContainer, WindowKind::CardContainer},
                                              {Root::Inventory, WindowKind::Inventory},
                                              {Root::RuneCraft, WindowKind::RuneCraft},
                                              {Root::Tutorial, WindowKind::Home}};

// paramCount leaves out the window's name but counts empty parameters.
bool OpensOver(WindowKind kind, size_t paramCount) {
  switch (kind) {
    case WindowKind::Help:
    case WindowKind::Information:
    case WindowKind::Lottery:
    case WindowKind::Mission:
    case WindowKind::ExchangeShop:
    case WindowKind::CardContainer:
    case WindowKind::Inventory:
      return true;
    // The shop alone depends on its parameters: "shop/1" has one and replaces the present window,
    // "shop/1/2" has two and lies over it.
    case WindowKind::Shop:
      return paramCount >= 2;
    default:
      return false;
  }
}

}  // namespace

// The empty code is replaced before the split, so Raw() gives home's name and not an empty text.
TransitionCode::TransitionCode(const std::string& code) : _raw(code.empty() ? Root::Home : code) {
  Params = StringExtensions::Split(_raw, Define::TransitionCode::Delimiter);
  // This must be a copy, as the next line erases the element it comes from. "/quest" gives an
  // empty name here and leaves "quest" as a parameter.
  std::string name = Params.front();
  Params.erase(Params.begin());
  HasTutorial = name == Root::Tutorial;
  auto kind = kinds.find(name);
  HasError = kind == kinds.end();
  if (HasError) {
    LogUtility::LogError("Undefined transition code : " + name, "undefined");
  } else {
    // An unknown name skips this, so the kind keeps its zero value. That has to be Home for the
    // fallback to work; the parameters stay as they were.
    _windowKind = kind->second;
  }
  // This has to wait until the kind is known and the name is out of Params, or "shop/1" would
  // count two.
  AddingWindow = OpensOver(_windowKind, Params.size());
  // Battles and episodes have scenes of their own that no code names.
  SceneName = Define::Scene::Home;
}
