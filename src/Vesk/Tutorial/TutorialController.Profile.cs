namespace Vesk.Tutorial;

/// <content>Creates the player's profile.</content>
sealed partial class TutorialController
{
    /// <summary>Where the card for the name begins, from the foot of the screen.</summary>
    const float NameCardTop = 1060;

    async Task CreateName()
    {
        Script.Big.ShowCard(false);
        Script.Guide.StandOn(NameCardTop);
        var name = await Own(Profile.CreateName());
        Script.Guide.StandOn(null);
        Script.Big.ShowCard(true);
        TakeUser();
        Script.NextTalk(name);
    }

    /// <summary>Players who left between figure and foot resume with the foot.</summary>
    async Task CreateAvatar()
    {
        var done = (await Ask(Server.GetTutorialState)).Status;
        await Become(() => Profile.CreateAvatar(footOnly: done.HasFlag(TUTORIAL_STATE.Avatar)));
    }

    /// <summary>Meanwhile builds the stadium that the guide visits next.</summary>
    Task CreateSupporterTeam()
    {
        Stadium.Prepare().Forget();
        return Become(Profile.CreateSupporterTeam);
    }

    async Task Become(Func<Task> step)
    {
        await Own(step());
        TakeUser();
        Script.NextTalk();
    }
}
