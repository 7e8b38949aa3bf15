/*
 * Fetches the worn look, lets the user try on others and stores the result, then removes the
 * scene. Dress repeats the panel's question until the user leaves without a change, discards the
 * change on leaving, or has it stored. If the look can't be fetched, the scene closes at once.
 */
namespace Vesk.Profile;

/// <summary>Lets users change how they look. Their decision is stored before the screen closes, and shows in all their pictures.</summary>
sealed class AvatarChangeController : BaseSceneController
{
    public required AvatarChangePanel Panel { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    protected override void OnMenuStart() => Errand.Begin(async () =>
    {
        if (await this.Accept(Server.GetUserAvatarIDValue()) is { } answer) await Dress(answer.AvatarIDValue);
        RemoveScene();
    });

    async Task Dress(UserAvatarIDValue? worn)
    {
        // Users who have never chosen begin with the first look.
        var look = worn is { HairID: > 0 } ? worn : Wardrobe.FirstLook(worn?.Gender ?? World.UserDetail?.Avatar?.Gender ?? GENDER_ID.Male);
        Panel.Stage.Look(AvatarParts.Whole);
        Panel.Dress(Panel.Stage.Add(look.ToAvatar()), look);
        var isLeaving = false;
        while (!isLeaving)
        {
            isLeaving = !await Own(Panel.Ask());
            var isChanged = !Panel.AvatarIdValue.Equals(look);
            // Declining keeps the earlier answer: someone who was leaving goes without storing,
            // anyone else returns to the panel. If storing fails, even a leaving user returns,
            // with the choice still there.
            if (!isChanged) isLeaving = true;
            else if (await Own(Dialogs.Instance!.Ask(GameText.GetText("AvatarChange_ChangeMessage"), icon: Icons.Shirt, asker: this))) isLeaving = await Store(Panel.AvatarIdValue);
        }
        await Own(Panel.Close());
    }

    async Task<bool> Store(UserAvatarIDValue look)
    {
        if (await this.Accept(Server.SetUserAvatarIDValue(AVATAR_TYPE.User_V1, look)) == null) return false;
        // The look is already stored here, so without fresh details the old ones stay in World,
        // but it still counts as done.
        if (await Own(Server.GetUserDetail()) is { } user)
        {
            World.UserDetail = user;
            if (CaptureManager.Instance is { } captures) await Own(captures.Renew(user));
        }
        await Own(Dialogs.Instance!.Tell(GameText.GetText("AvatarChange_Finish"), icon: Icons.Shirt, sound: UiSound.Back));
        return true;
    }
}
