/*
 * Checks the read requests that fill list screens. TestLists is the entry point: it reads the
 * user's own details first, then runs the mission, user, team and place groups one after another.
 * Each group announces itself with Judge.Begin and passes its server calls to Judge.Does, which
 * hands the reply back and takes a condition where the content matters. ListsOfPlaces depends on
 * _stadiumKey being set beforehand.
 */
namespace Vesk.DevTools;

/// <content>What screens ask for when they open.</content>
public sealed partial class APITest
{
    async Task TestLists()
    {
        await GetUserDetailSelfTest();
        await GetMissionProgressList();
        await ListsOfUser();
        await ListsOfTeams();
        await ListsOfPlaces();
    }

    async Task<MissionProgressValue[]> GetMissionProgressList()
    {
        // The condition demands the requested type and at least one mission, which is what the
        // null-forgiving return relies on.
        Judge.Begin(nameof(GetMissionProgressList));
        return (await Judge.Does(Server.GetMissionProgressList(MISSION_TYPE.Tutorial), list => list is { Type: MISSION_TYPE.Tutorial, MissionList.Length: > 0 })).MissionList!;
    }

    async Task ListsOfUser()
    {
        Judge.Begin(nameof(ListsOfUser));
        await Judge.Does(Server.GetUserAvatarIDValue(), avatar => avatar.AvatarIDValue != null);
        await Judge.Does(Server.GetEmblemList(EMBLEM_TYPE.None), list => list.EmblemList != null);
        await Judge.Does(Server.GetInformationUrl(), page => page.WebPageUrl is { Length: > 0 });
        await Judge.Does(Server.GetMuteUserSimpleInfoList());
        await Judge.Does(Server.CheckPopupEvent());
        await Judge.Does(Server.GetCheckinBoosterShopItemList(), shop => shop.CategoryItems is { Length: > 0 });
    }

    async Task ListsOfTeams()
    {
        Judge.Begin(nameof(ListsOfTeams));
        await Judge.Does(Server.GetFormationCardList(DECK_TYPE.Challenger), list => list.CardList != null);
        await Judge.Does(Server.GetGameDeckList(DECK_TYPE.Challenger), list => list.DeckList is { Length: > 0 });
        await Judge.Does(Server.GetChallengerDeckResultList());
        await Judge.Does(Server.GetChallengerGameBattleRecords());
        var albums = await Judge.Does(Server.GetPlayerDirectoryProgressList(), list => list.ProgressList is { Length: > 0 });
        // The first album supplies the id for the detail request, so the list must not be empty.
        // The detail has to carry the same id and at least one footballer.
        var album = albums.ProgressList![0].DirectoryId;
        await Judge.Does(Server.GetPlayerDirectoryProgressInfo(album), info => info is { ProgressInfo: { } progress, PlayerInfoList.Length: > 0 } && progress.DirectoryId == album);
    }

    async Task ListsOfPlaces()
    {
        Judge.Begin(nameof(ListsOfPlaces));
        // Home makes a judged request of its own, so it comes after Begin to count under this
        // name.
        var home = await Home();
        await Judge.Does(Server.GetCheckinStadiumList(), list => list.StadiumList != null);
        await Judge.Does(Server.GetNoEntryZoneList(home.Latitude, home.Longitude));
        await Judge.Does(Server.GetProvisionalStadiumContributionRanking(_stadiumKey));
    }
}
