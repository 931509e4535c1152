#pragma once
#include <string>

#include "game/net/records/Kinds.h"

// What the puppet service is asked for.

struct HumanoidPuppetOptions {
  std::string Preset;  // a character set
  std::string Costume;
  bool Equip = false;    // with her weapons
  bool IsEnemy = false;  // the character set is one of the humanoid enemies
  std::string Element;   // a key of a colour set, or empty
  bool IsWhiteIn = false;
  bool IsZombie = false;  // the ex look of a burst puppet
};

struct UniquePuppetOptions {
  std::string Type;     // "siren", "arachne", "drake" or "bit", in any letter case
  std::string Preset;   // a character set, which brings the motions; may be empty
  std::string Costume;  // a skin; empty: the usual one of the type
  std::string Element;
};

struct ClientFacialPuppetOptions {
  CorvaneServer::CharacterKind Character = CorvaneServer::CharacterKind::Iroha;
  std::string CostumeId;
  bool Equip = false;
  bool IsEnemy = false;
  std::string Element;
  bool IsWhiteIn = false;
  int Arousal = 0;  // limit breaks: 1 to 4 show an aura
  bool IsFight = false;
  std::string CardId;  // for the card's own stance; may be empty
};

struct ClientBattlePuppetOptions {
  std::string UnifiedName;  // finds the motions
  std::string CostumeId;
  std::string PuppetName;  // a label of Define::Puppet::PuppetKind
  bool Equip = false;
  bool IsEnemy = false;
  std::string Preset;
  CorvaneServer::ElementKind Element = CorvaneServer::ElementKind::Neutral;
};
