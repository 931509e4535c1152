/*
 * Keeps a tree of switches, one per feature, with groups for team, cards and other. All are on by
 * default, so a feature is off only where data says so. The home menu reads them to lock its
 * entries.
 */
#pragma once
#include "engine/files/Resources.h"

// Which features this build of the game offers. The server's word replaces it as soon as it is there.
class ProgressStatus : public engine::DataAsset {
public:
  struct TeamStatus {
    bool Root = true, GvgSetting = true, GvgLog = true, MemberCandidate = true, TeamCandidate = true;
    bool FindMember = true, FindTeam = true, TeamProfile = true;
    FIELDS(Root, GvgSetting, GvgLog, MemberCandidate, TeamCandidate, FindMember, FindTeam, TeamProfile)
  };
  // The home menu reads only Root from this group and from the other one below.
  struct CardStatus {
    bool Root = true, Enhancement = true, Exchange = true, QuestDeck = true, GvgDeck = true;
    FIELDS(Root, Enhancement, Exchange, QuestDeck, GvgDeck)
  };
  struct OtherStatus {
    bool Root = true, MemberProfile = true, Item = true, Album = true, Help = true;
    FIELDS(Root, MemberProfile, Item, Album, Help)
  };

  bool Gvg = true, Quest = true, Gacha = true, Shop = true, Episode = true, MyProfile = true, Chat = true;
  bool Mission = true, Gift = true, Information = true, Focus = true;
  TeamStatus Team;
  CardStatus Card;
  OtherStatus Other;
  // A new switch needs its place in this list as well as its declaration.
  FIELDS(Gvg, Quest, Gacha, Shop, Episode, MyProfile, Chat, Mission, Gift, Information, Focus, Team, Card, Other)
};
