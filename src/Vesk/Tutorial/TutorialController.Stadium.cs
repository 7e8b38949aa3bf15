namespace Vesk.Tutorial;

/// <content>The first stadium, and who drops in there.</content>
sealed partial class TutorialController
{
    TutorialPlayersResponse? opponents;

    /// <summary>The duel that comes next, from 1 to 3; 4 when all are won.</summary>
    int duel;

    /// <summary>Completes when the next opponent is ready to appear.</summary>
    Routine? arrival;

    async Task EnterStadium()
    {
        if (Stadium.IsShown) Script.NextTalk();
        else await Cover.Over(Color.Black, async () =>
        {
            await ShowStadium();
            Script.NextTalk();
        });
    }

    async Task ShowStadium()
    {
        await Own(Stadium.LoadStadium());
        BackGround.Hide();
        AwaitOpponent();
    }

    /// <summary>The opponent gets ready while the guide speaks.</summary>
    void AwaitOpponent()
    {
        if (duel > 3) return;
        arrival = Run(async () =>
        {
            opponents ??= await Ask(() => Server.GetTutorialPlayers(Place.Latitude, Place.Longitude, isLock: false));
            await Stadium.Invite(PrepareDuel(opponents));
        });
    }

    /// <summary>At the first one the guide explains what is to be seen; later it goes straight into the duel.</summary>
    async Task MeetOpponent()
    {
        await Own(duel == 1 ? Script.Guide.Fade(false) : Script.Close());
        await Until(() => arrival is { IsOver: true });
        Stadium.Welcome();
        if (duel == 1)
        {
            await IntroduceOpponent();
            return;
        }
        StadiumMenu.PlayerInfo.Open();
        Script.NextTalk();
        await PlayDuel();
    }

    /// <summary>The first one is seen before the guide speaks of him and his plate says who he is.</summary>
    async Task IntroduceOpponent()
    {
        await Seconds(1);
        Script.NextTalk();
        Script.Hold();
        await Seconds(1);
        StadiumMenu.PlayerInfo.Open();
        await Own(StadiumMenu.PlayerInfo.Ended);
        Script.GoOn();
    }

    async Task ExplainEnergy()
    {
        Script.NextTalk();
        StadiumMenu.EnergyBall.Open();
        await Script.Guide.Fade(true);
    }

    /// <summary>Four rows: two about the number that is marked, and two more.</summary>
    async Task ExplainStrength()
    {
        StadiumMenu.EnergyBall.Close();
        StadiumMenu.EmphasisCP.Panel.Open();
        await ReadNext();
        await ReadNext();
        StadiumMenu.EmphasisCP.Panel.Close();
        await ReadNext();
        await ReadNext();
        await Script.Close();
        Script.NextTalk();
        await PlayDuel();
    }

    Task ReadNext()
    {
        Script.NextTalk();
        return Script.Read();
    }
}
