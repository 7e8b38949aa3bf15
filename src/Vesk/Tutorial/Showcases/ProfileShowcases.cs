/*
 * Shows a single step of the profile creation by itself, as a showcase page. The shared Fill puts
 * up the guide and a ProfileCreation, then runs three things in turn: the server reset, the step
 * that the subclass picks in Show, and the unloading of the page's own scene.
 */
namespace Vesk.Tutorial;

/// <summary>One step of <see cref="ProfileCreation"/>, for a user who is sent back to their first day.</summary>
abstract class ProfileShowcase(string name) : GameShowcase(name)
{
    protected sealed override void Fill(Actor page)
    {
        var guide = Ui.Picture(Draw.Guide(GuidePose.Waves)).On(page).Pin(Corner.Bottom, 0, 560);
        // The guide is only decoration here, so he must not catch touches meant for the profile
        // pages.
        guide.TakesTouches = false;
        var profile = ProfileCreation.On(page.Canvas!);
        profile.Run(async () =>
        {
            // Awaited before the step begins, so that the step meets a user already reset.
            await profile.Own(ZRConnectionManager.Instance!.TestUserResetSetup(ZRConnectionManager.Instance.GetUserKey()));
            await Show(profile);
            await KilnSceneManager.Instance.UnloadScene(page.Scene!.Name);
        });
    }

    /// <summary>
    /// The scene is unloaded as soon as this task completes, so it must last until the step is
    /// over.
    /// </summary>
    protected abstract Task Show(ProfileCreation profile);
}

sealed class ProfileNameShowcase() : ProfileShowcase("ProfileName")
{
    protected override Task Show(ProfileCreation profile) => profile.CreateName();
}

sealed class ProfileAvatarShowcase() : ProfileShowcase("ProfileAvatar")
{
    protected override Task Show(ProfileCreation profile) => profile.CreateAvatar(footOnly: false);
}

sealed class ProfileFootShowcase() : ProfileShowcase("ProfileFoot")
{
    protected override Task Show(ProfileCreation profile) => profile.CreateAvatar(footOnly: true);
}

sealed class ProfilePositionShowcase() : ProfileShowcase("ProfilePosition")
{
    protected override Task Show(ProfileCreation profile) => profile.CreatePosition();
}

sealed class ProfileTeamShowcase() : ProfileShowcase("ProfileTeam")
{
    protected override Task Show(ProfileCreation profile) => profile.CreateSupporterTeam();
}
