/*
 * Carries the texts and lists behind the help pages, the notices, the "Other" screen and the
 * unread badges. Help and notices are both read in two steps: a list reply gives short entries
 * with an id, and that id goes into the next request, CategoryId for the items of a help category
 * and Id for the text of a notice. The policy reply reuses HelpItemResponse for its single text.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Numbering starts at 1, so a value-initialised icon kind is 0 and matches no enumerator; a switch
// over it needs a path for that.
enum class InformationIconKind { Info = 1, Gacha = 2, Attention = 3, Event = 4, Bug = 5 };
ENUM_NAMES(InformationIconKind, Info, Gacha, Attention, Event, Bug)

struct HelpCategoryResponse {
  std::string CategoryId;
  std::string IconAssetName;
  std::string Name;
  FIELDS(CategoryId, IconAssetName, Name)
};

struct HelpGetCategoryListResponse {
  std::vector<Rec<HelpCategoryResponse>> CategoryList;
  FIELDS(CategoryList)
};

struct HelpGetItemListRequest {
  std::string CategoryId;
  FIELDS(CategoryId)
};

struct HelpGetItemListResponse {
  // Unlike notices, help items bring their Description along in the list.
  std::vector<Rec<HelpItemResponse>> ItemList;
  FIELDS(ItemList)
};

struct HelpGetUserPolicyRequest {
  ServerEnvironmentKind EnvironmentKind{};
  FIELDS(EnvironmentKind)
};

struct HelpGetUserPolicyResponse {
  Rec<HelpItemResponse> Item;
  // Kept as text, so comparing two versions with < would go character by character: "10" sorts
  // before "9".
  std::string Version;
  FIELDS(Item, Version)
};

struct HelpItemResponse {
  std::string ItemId;
  std::string Name;
  std::string Description;
  FIELDS(ItemId, Name, Description)
};

struct InformationGetInformationDescriptionByIdRequest {
  int Id = 0;
  // A string here, whereas the list request passes a ServerEnvironmentKind; one cannot be assigned
  // to the other.
  std::string PlatformKind;
  FIELDS(Id, PlatformKind)
};

struct InformationGetInformationDescriptionByIdResponse {
  std::string Description;
  FIELDS(Description)
};

struct InformationGetInformationListRequest {
  ServerEnvironmentKind EnvironmentKind{};
  FIELDS(EnvironmentKind)
};

struct InformationGetInformationListResponse {
  std::vector<Rec<InformationResponse>> InformationList;
  FIELDS(InformationList)
};

struct InformationResponse {
  int Id = 0;
  std::string Title;
  // Qualified since the member hides the enum of the same name.
  CorvaneServer::InformationIconKind InformationIconKind{};
  FIELDS(Id, Title, InformationIconKind)
};

struct OtherFirstScreenInformationResponse {
  // The initial 0 is neither of the two kinds.
  int ListKind = 0;  // 1 regular button, 2 banner
  std::string BannerAssetName;
  Rec<CommonButtonResponse> Button;
  FIELDS(ListKind, BannerAssetName, Button)
};

// Answers "Other".
struct OtherFirstScreenResponse {
  std::vector<Rec<OtherFirstScreenInformationResponse>> OtherInformationList;
  bool HasSocialConnect = false;  // the account is linked already
  FIELDS(OtherInformationList, HasSocialConnect)
};

struct SubContentsGetSubContentsUnreadCountResponse {
  // Text and not int, which lets "no badge" be told apart from a count of "0".
  std::string MiscUnreadCount;    // empty: no badge
  std::string BannerUnreadCount;  // empty: no badge
  FIELDS(MiscUnreadCount, BannerUnreadCount)
};

struct SubContentsReadSubContentsRequest {
  std::string SubContentsTab;
  FIELDS(SubContentsTab)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::HelpCategoryResponse);
EXTERN_RECORD(CorvaneServer::HelpGetCategoryListResponse);
EXTERN_RECORD(CorvaneServer::HelpGetItemListRequest);
EXTERN_RECORD(CorvaneServer::HelpGetItemListResponse);
EXTERN_RECORD(CorvaneServer::HelpGetUserPolicyRequest);
EXTERN_RECORD(CorvaneServer::HelpGetUserPolicyResponse);
EXTERN_RECORD(CorvaneServer::HelpItemResponse);
EXTERN_RECORD(CorvaneServer::InformationGetInformationDescriptionByIdRequest);
EXTERN_RECORD(CorvaneServer::InformationGetInformationDescriptionByIdResponse);
EXTERN_RECORD(CorvaneServer::InformationGetInformationListRequest);
EXTERN_RECORD(CorvaneServer::InformationGetInformationListResponse);
EXTERN_RECORD(CorvaneServer::InformationResponse);
EXTERN_RECORD(CorvaneServer::OtherFirstScreenInformationResponse);
EXTERN_RECORD(CorvaneServer::OtherFirstScreenResponse);
EXTERN_RECORD(CorvaneServer::SubContentsGetSubContentsUnreadCountResponse);
EXTERN_RECORD(CorvaneServer::SubContentsReadSubContentsRequest);
