namespace Vesk.Tutorial;

/// <content>The player's home stadium: one that is near, or one they build. The map leads through the choice.</content>
sealed partial class TutorialController
{
    /// <summary>The player has built the stadium, so it is their home already.</summary>
    bool isFounded;

    async Task OpenMap()
    {
        Overlays.OpenFlickeringPrevention(CoverTime, true);
        await Seconds(CoverTime);
        await Script.Close();
        Stadium.Actor.ActiveSelf = false;
        var hooks = TutorialHooks.Current;
        hooks.StadiumSearch = LookAround;
        hooks.IsSelectStadium = TellWhatIsNear;
        hooks.CreateStadiumName = AskForName;
        hooks.StadiumSelectAction = OfferHome;
        hooks.APIErrorAction = Recover;
        await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(SceneNames.Map));
    }

    /// <summary>The map has opened.</summary>
    async Task LookAround()
    {
        Script.NextTalk();
        await Script.Read(Script.Big);
        await Script.Close();
        Script.NextTalk();
    }

    /// <summary>Where there is something to choose from, the map says so itself.</summary>
    async Task TellWhatIsNear(bool isNear)
    {
        isFounded = false;
        // After a second look around the words of the first may still stand there.
        if (!isNear) await Script.Read(Script.Big);
        await Script.Close();
    }

    async Task<string?> AskForName(LatLng place)
    {
        var name = await Own(Dialogs.AskName(Icons.Stadium, GameText.GetText("Label_Home_NameTitle"), "", "", GameText.GetText("OK"), TextLengths.StadiumName,
            async wanted => NameDialog.ReasonOf(await Server.CheckCanBuildStadium(wanted, place.Latitude, place.Longitude)), sound: UiSound.Confirm));
        await Own(Dialogs.Close());
        isFounded = name != null;
        return name;
    }

    /// <summary>Completes only if the player declines.</summary>
    async Task OfferHome(StadiumInfomation stadium)
    {
        var (visits, fans) = await LookUp(stadium.StadiumKey);
        StadiumDetail.Open(stadium, visits, fans, canLeave: !isFounded);
        while (await StadiumDetail.Ask())
        {
            if (!await IsSure(stadium) || !isFounded && !await MoveIn(stadium.StadiumKey)) continue;
            await Own(Dialogs.Tell(GameText.GetText("ChangeHomeStadium", stadium.Name), icon: Icons.Home, sound: UiSound.Press));
            await GoOnAtHome();
        }
        await StadiumDetail.Close();
    }

    /// <summary>Nobody has to do without a home because a number is missing.</summary>
    async Task<(StadiumCheckinInfo Visits, int Fans)> LookUp(Ulid stadium)
    {
        try
        {
            var (visits, fans) = (Server.TutorialGetStadiumCheckinInfo(stadium), Server.TutorialGetStadiumUserCount(stadium));
            await Own(Task.WhenAll(visits, fans));
            return (visits.Outcome() ?? new(), fans.Outcome());
        }
        catch (ZRAPIConnectionError e)
        {
            Log.Warn($"The tutorial got no answer: {e.Message}");
            return (new(), 0);
        }
    }

    async Task<bool> IsSure(StadiumInfomation stadium)
    {
        var isSure = await Own(Dialogs.Confirm(Icons.Home, GameText.GetText("Home_RegisterConfirm", stadium.Name)));
        await Own(Dialogs.Close());
        return isSure;
    }

    async Task<bool> MoveIn(Ulid stadium)
    {
        try
        {
            if (await Own(Server.SelectHomeStadium(stadium)) is { Ok: true }) return true;
        }
        catch (ZRAPIConnectionError e)
        {
            Log.Warn($"The tutorial got no answer: {e.Message}");
        }
        await Own(Dialogs.Tell(GameText.GetText("Label_Common_Failed")));
        await Own(Dialogs.Close());
        return false;
    }

    /// <summary>Looking around or building went wrong, or only the answer got lost. Whoever has no home yet tries again.</summary>
    async Task Recover(ERROR_CODE code)
    {
        Log.Warn($"The search for a home was interrupted: {code}");
        await Own(Dialogs.Tell(GameText.GetText("Label_Tutorial_ErrorText"), icon: Icons.Pass));
        await Own(Dialogs.Close());
        var done = (await Ask(Server.GetTutorialState)).Status;
        if (done.HasFlag(TUTORIAL_STATE.HomeStadium)) await GoOnAtHome();
    }

    /// <summary>Leaves the map for the stadium, where the guide waits. Never completes.</summary>
    async Task GoOnAtHome()
    {
        Overlays.OpenFlickeringPrevention(CoverTime, true);
        await Seconds(CoverTime);
        KilnSceneManager.Instance.LoadScene(SceneNames.Tutorial, isAdditive: false);
        await Until(() => false);
    }
}
