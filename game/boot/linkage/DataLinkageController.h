#pragma once
#include "game/boot/linkage/CoordinationApi.h"
#include "game/boot/linkage/SocialConnectApi.h"
#include "game/framework/component/ControllerBase.h"

// Every window with a DataLinkagePopupScreen has one.
class DataLinkageController : public ControllerBase {
public:
  using Profile = engine::Rec<CorvaneServer::UserProfileResponse>;

  static constexpr const char* CompletionText =
      "ゲームデータの連携が完了しました。\n引き続きルミヴェルをお楽しみください。";

  ApiCall<> Register(const std::string& password);
  ApiCall<CorvaneServer::SocialConnectRegisterResponse> Link(const std::string& socialId);
  ApiCall<> Unlink();

  // These two speak with the account that would be taken over, or fail as calls do.
  engine::Stream<Profile> Verify(const std::string& userId, const std::string& password);
  engine::Stream<Profile> Confirm(const std::string& socialId);
  // By the platform account if there is one, else by the password.
  ApiCall<> Submit(const std::string& userId, const std::string& password, const std::string& socialId);
  static void ChangeUserData(const std::string& newUserId);

private:
  CoordinationApi _coordinationApi;
  SocialConnectApi _socialConnectApi;
  FIELDS_ON(ControllerBase)
};
