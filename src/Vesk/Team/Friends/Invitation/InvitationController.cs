/*
 * Plays the arrival for the card that Doors holds for this scene, or for the user's card with the
 * highest MaxCp, then opens his detail page and removes the scene; without a master only the
 * removal happens.
 */
namespace Vesk.Team;

sealed class InvitationController : BaseSceneController
{
    public required Canvas Canvas { get; init; }
    public required UseInvitationTicket Ticket { get; init; }

    protected override void OnMenuStart() => Errand.Begin(Welcome);

    async Task Welcome()
    {
        var card = Doors.About<FriendPlayer>(SceneNames.Invitation) ?? await Own(Anybody());
        if (MasterDataManager.Instance!.GetPlayerMaster(card?.MasterId ?? 0) is { } master)
        {
            await Own(Ticket.Show(master));
            var visit = Doors.Visit(SceneNames.FriendDetail, new NewFriend(card!));
            // Closed after the visit has begun but before it is awaited, so both go on together.
            Ticket.InvitationEffectBG.Close();
            await Own(visit);
        }
        RemoveScene();
    }

    /// <summary>Stands in when the game starts directly in this scene.</summary>
    static async Task<FriendPlayer?> Anybody() => (await ZRConnectionManager.Instance!.GetFriendList())?.FriendList?.MaxBy(card => card.MaxCp);
}
