namespace Vesk.Tutorial;

/// <content>Figure and better foot.</content>
public sealed partial class ProfileCreation
{
    GenderChoice? people;

    /// <param name="footOnly">The server has the figure already.</param>
    public async Task CreateAvatar(bool footOnly)
    {
        if (!footOnly) await CreateFigure();
        var page = FootPage.Build();
        Run(async () =>
        {
            // The guide isn't seen between the two.
            await Until(page.Window.IsOpen);
            people?.Panel.Actor.Destroy();
            people = null;
        });
        User?.Dominant = await AskPerson(page, Icons.Boot,
            foot => GameText.GetText("ApplyDominant", GameText.GetText("Word_" + foot)), foot => Server.CreateDominant(foot));
    }

    async Task CreateFigure()
    {
        var candidates = CallPeople();
        var panel = candidates.Panel;
        panel.Stage.IsShown = true;
        panel.Window.Open();
        do await Own(candidates.Ask());
        while (!await IsDressed(panel, candidates));
    }

    /// <summary>Prepares the figures early, so that they are dressed when the page opens.</summary>
    GenderChoice CallPeople()
    {
        if (people != null) return people;
        var panel = AvatarChangePanel.Build(AvatarParts.All).On(this);
        panel.Actor.SiblingIndex = 0;
        panel.Stage.IsShown = false;
        return people = GenderChoice.Build(panel);
    }

    /// <returns>False if the player would rather be the other figure.</returns>
    async Task<bool> IsDressed(AvatarChangePanel panel, GenderChoice candidates)
    {
        while (await Own(panel.Ask()))
            if (await IsSure(Icons.Shirt, GameText.GetText("ApplyAvatar")) && await Store(panel.AvatarIdValue)) return true;
        candidates.Remember();
        await Own(panel.CloseParts());
        return false;
    }

    async Task<bool> Store(UserAvatarIDValue look)
    {
        if (await Send(() => Server.CreateGender(look.Gender)) == null) return false;
        if (await Send(() => Server.SetTutorialUserAvatarIDValue(AVATAR_TYPE.User_V1, look)) is not { } answer) return false;
        if (User is not { } user) return true;
        user.Avatar = answer.Avatar;
        if (CaptureManager.Instance is not { } captures) return true;
        await Own(captures.Capture256x256(user));
        try
        {
            await Own(captures.SetTutorialUserThumbnailImage(user));
        }
        catch (ZRAPIConnectionError)
        {
            // The server draws one itself if it gets none.
        }
        return true;
    }
}
