#pragma once
#include <string>

namespace CorvaneServer {
enum class TeamRoleKind;
}

namespace Define::Team {

namespace Screen {
inline constexpr const char* MemberTop = "team_member_top_screen";
inline constexpr const char* NonmemberTop = "team_nonmember_top_screen";
inline constexpr const char* MemberCandidate = "team_member_candidate_screen";
inline constexpr const char* CaptainMenu = "team_captain_menu_screen";
inline constexpr const char* ViceCaptainMenu = "team_vice_captain_menu_screen";
inline constexpr const char* TeamSearch = "team_team_search_screen";
inline constexpr const char* UserSearch = "team_user_search_screen";
}  // namespace Screen

namespace AssetName {
inline constexpr const char* TeamNonmemberBg = "ui--team--team_nonmember_bg";
}  // namespace AssetName

namespace Const {
inline constexpr float SwitchButtonInterval = 1.5f;  // seconds after a tap in which a switch ignores further ones
}  // namespace Const

// The user search filters by these.
namespace SabbathRankCategoryId {
inline constexpr const char* Beginner = "5";
inline constexpr const char* Normal = "4";
inline constexpr const char* Bronze = "3";
inline constexpr const char* Silver = "2";
inline constexpr const char* Gold = "1";
}  // namespace SabbathRankCategoryId

// A field takes as many characters as its limit; a text longer than its count is refused.
namespace Parameter {
inline constexpr int EditIntroductionCharacterLimit = 360;
inline constexpr int EditIntroductionMaxCount = 300;
inline constexpr int EditNotificationCharacterLimit = 360;
inline constexpr int EditNotificationMaxCount = 300;
inline constexpr int EditTeamNameCharacterLimit = 20;
inline constexpr int EditTeamNameMaxCount = 13;
inline constexpr int EditUserIdCharacterLimit = 20;
inline constexpr int EditUserIdMaxCount = 8;
}  // namespace Parameter

namespace ErrorText {
inline constexpr const char* TeamUnauthorized = "この操作はキャプテン・副キャプテンのみ行うことができます。";
inline constexpr const char* TeamTeamNotFound = "チームが見つかりません。";
inline constexpr const char* TeamMemberCountMax = "チームが満員です。";
inline constexpr const char* TeamAlreadyInTeam = "すでにチームに所属しています。";
inline constexpr const char* TeamAlreadyOutTeam = "チームに所属していません。";
inline constexpr const char* TeamViceCaptainCountMax = "副キャプテンは4人までしか任命できません。";
}  // namespace ErrorText

// Leaving or removing a member while a team raid runs.
namespace WarningText {
inline constexpr const char* InTeamRaidPeriodLeave =
    "深層協闘 darirevu開催期間中です。\nBFスタミナは0になります。\n\nチームを退団しますか？";
inline constexpr const char* InTeamRaidPeriodRemove =
    "深層協闘 darirevu開催期間中です。\n\nチームメンバーを退団させますか？";
}  // namespace WarningText

// What a player may do. `disableMessage` becomes the reason of a refusal, else "".
namespace Condition {

bool EnableScout(CorvaneServer::TeamRoleKind myRole, bool isMyTeamExists, bool isUserTeamExists,
                 std::string& disableMessage);
bool EnableJoinOffer(bool isMyTeamExists, int currentUserCount, int maxUserCount, std::string& disableMessage);
bool EnableApproveJoinOffer(bool isMyTeamExists, CorvaneServer::TeamRoleKind myRole, int currentUserCount,
                            int maxUserCount, std::string& disableMessage);
bool EnableRefuseJoinOffer(bool isMyTeamExists, CorvaneServer::TeamRoleKind myRole, std::string& disableMessage);

}  // namespace Condition

}  // namespace Define::Team
