/*
 * Keeps the text ids that the client is known to ask for as one constant string, so that a test
 * can compare them with texts/texts.json. The theory Texts_that_the_game_names takes the string as
 * an attribute argument together with the category "Game", splits it at white space and subtracts
 * the ids of the rows in that category. Whatever remains is named in the failure. The comparison
 * runs one way only: a row of the category that isn't listed here passes unnoticed, and an id
 * listed twice counts once, because Except works on sets.
 */
namespace Vesk.Town.Tests.Data;

/// <summary>
/// The list is a const string because attribute arguments have to be compile-time constants. White
/// space is the only separator, so lines may be wrapped anywhere, "60" is an id like the others,
/// and AvatarChange_Parts_T-Shirt stays in one piece despite its hyphen. Ids are compared letter
/// for letter and with their case: Item_BuyMessasge, Word_lItemNotInventoryBuy and
/// presentBox_CantReceiveItem_limit need rows spelled exactly so, and tidying a spelling here makes
/// the test look for another id. A new id needs a row in the category "Game"; a row of the same id
/// under "System" doesn't satisfy it.
/// </summary>
static class AskedTexts
{
    /// <summary>Ids by which the client asks for texts of the category "Game". Their spelling is fixed.</summary>
    public const string Ids =
        """
        60 Achievement_Defeat Achievement_Victory Apple ApplyAvatar ApplyDominant ApplyName ApplyPosition
        AvatarChange_ChangeMessage AvatarChange_Finish AvatarChange_NotBuyMessage AvatarChange_Parts_Accessory
        AvatarChange_Parts_Beard AvatarChange_Parts_GoalPerformance AvatarChange_Parts_HairStyle AvatarChange_Parts_Hat
        AvatarChange_Parts_Pants AvatarChange_Parts_Pause AvatarChange_Parts_Shoes AvatarChange_Parts_Socks
        AvatarChange_Parts_T-Shirt AvatarFaceColor Award_ChangeFinish Award_ChangeMessage Battle Boost CAM CB CDM CF CM Cancel
        CantExpanded_Bag CantExpanded_Friend CantExpanded_MyTeam Cant_PracticeGame_Enemy ChallengerBattle_Round1
        ChallengerBattle_Round2 ChallengerBattle_Round3 ChangeHomeStadium Chat_NotificationButton Check_TeleportToFollowerStadium
        Check_TeleportToHomeStadium ChineseTraditional CpBoost CpBoosterUp CurrentValue_Over_MaxValue Delete
        DuelEnergyBallNoInventoryMessage DuelItemNoInventoryMessage DuelItem_NotInventory DuelItem_NotInventoryTapBuy
        EliteSupport_MultiplyValue EmptyStadiumName EnergyBall_BuyMessage EnergyBall_NoBuyMessage English Eye Facebook
        Follower_Add Follower_GameTitle Follower_Limit Follower_Refuse Follower_RemoveFinish Follower_RemoveMessage
        Follower_RequestCheck Follower_RequestFinish Follower_SearchError Follower_Topic_Player Follower_Topic_Skill French
        FriendLimitMessage GK German Google Home_ChangeConfirm Home_RegisterConfirm Home_Rename Home_Renamed Italian
        ItemBox_Delete Item_BuyCapacityOver Item_BuyMessasge Item_NoBuyZRMessage Item_NoBuyZRZCMessage Japanese LB LINE LM LW LWB
        LoginBonus_Receive LoginStatus_Day LoginStatus_Hour LoginStatus_Minute LowerBody Message_OpenElevenByFriend
        Message_OpenElevenByMission Mouth MovingCandy_AlreadyUse MovingCandy_GpsError MovingCandy_LostTime
        MovingCandy_StopExtension MuteList_CheckRemove MuteList_FinishRemove MyTeamEdit_Delete MyTeamEdit_Deleted
        MyTeamEdit_Editing MyTeamEdit_EditingYes MyTeamEdit_NameChange MyTeamEdit_NameChanged MyTeamEdit_NewTeam
        MyTeamEdit_NewTeamCreated MyTeamEdit_NonDelete MyTeamEdit_SetActiveDeck NgUserName NoEntryZone OK Percent Person
        Portuguese Present_DeadLine RB RM RW RWB Revenge_Cancel ST SameUserNameExists SendChatEmpty SendChatError
        SendChatInvalidChar SendChatNgWord SendChatTooLong Shop_BagExtensionFinish Shop_BagLimitMessage Shop_FriendExtensionFinish
        Shop_TeamExtensionFinish Skill_Has_NoSkill Spanish SpecialSkillSetting_ChangedSpecialSkill Stadium
        StadiumInformation_RankingPeriod StadiumInformation_StadiumModelGrade StadiumInformation_YourHome
        StadiumMenu_EliteSupportStop StadiumNameTooLong StadiumOutOfRange Stadium_CantTrainingDialog StreetBattle_CantBatle
        SupporterTeam_Check SupporterTeam_LeagueSelectMessage SupporterTeam_TeamSelectMessage SuppoterTeam_Finish TeamEdit_Alert
        TeamEdit_DubAlert TeamEdit_SaveError Title_FollowerList Title_FollowerRequest Training TrainingMiniGame_ShootCount
        TrainingMiniGame_ShootResult TrainingMiniGame_SkillGet Transfar_Check_One Transfer_Cant Transfer_Check Twitter UpperBody
        UserNameChange_Check UserNameChange_Finish UserNameEmpty UserNameHasInvalidChar UserNameTooLong Word_ActiveTeamTitle
        Word_AlreadyActivated Word_Blue Word_BoughtCount Word_Buy Word_Cancel Word_ChangeButton Word_ChangeCostume
        Word_CheckinBoostDisplayRate Word_CollectCount Word_ConvertedCount Word_DuelItemSelectCancel
        Word_DuelItemSelectConfirmation Word_FriendCapacity Word_Game11vs11 Word_InventryCapacity Word_Item Word_LeaveBattle
        Word_Left Word_Lengthen Word_Level Word_LocalDataInit Word_LoginStatus Word_MaintenanceMessage Word_MultiplyValue
        Word_NameZG Word_NameZR Word_NeedUpdateMasterData Word_NoInventoryGlobalItem Word_NoInventoryStadiumItem
        Word_NotUseBuyFlagMessage Word_NotUseMessage Word_PracticeGame Word_PurchasedMessage Word_RankUnit Word_RankingNumber
        Word_RankingOutOfRange Word_Red Word_Remove Word_Request Word_Return Word_Right Word_Select Word_SetItem
        Word_SpecialHeroEntryMagnification Word_SpecialSkill Word_SpecialSkillNone Word_StadiumPoint Word_StreetBattle Word_Sub
        Word_Subject Word_TeamCapacity Word_Termination Word_ThisBonusPackItemUseMessage Word_ThisFlagUseMessage
        Word_ThisItemUseMessage Word_Timing Word_Upgrade Word_Use Word_UsedCountMessage Word_UsedMessage Word_Using
        Word_UsingBonusPackItem Word_UsingBonusPackItemSelect Word_UsingFlagSelect Word_Warp Word_Yellow Word_ZantorGold
        Word_ZantorPoint Word_lItemNotInventoryBuy presentBox_CantReceiveItem_limit presentBox_CantReceiveItems_limit
        systemMessage_error_movingCandyLimitReturnToMap systemMessage_error_returnToTitle
        """;
}
