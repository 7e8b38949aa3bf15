using Kiln;
using Vesk.Contract;
using Vesk.Map;

namespace Vesk.Tests.Map;

/// <summary>What the map tells of things around the user, and of himself.</summary>
public sealed class SurroundingsTests : UserTest
{
    [Theory]
    [InlineData(0, "0m")]
    [InlineData(5.5, "5.5m")]
    [InlineData(12.3, "12m")]
    [InlineData(1050, "1km")]
    [InlineData(1234, "1.2km")]
    [InlineData(1500000, "999km")]
    public void Distances_are_short(double metres, string text) => Assert.Equal(text, LocationUtility.GetDistanceStringMeter(metres).Replace(',', '.'));

    [Theory]
    [InlineData(4.9, false)]
    [InlineData(5.1, true)]
    public void Whoever_moves_faster_than_18_kilometres_an_hour_does_not_walk(double speed, bool isTooFast)
    {
        var speedometer = new Speedometer();
        var warnings = 0;
        for (var frame = 0; frame < 600; frame++)
            if (speedometer.IsTooFast(new(50 + speed * frame / 60 / 111195, 179.9999), frame / 60.0)) warnings++;
        Assert.Equal(isTooFast, warnings > 0);
    }

    [Fact]
    public void The_best_footballer_is_shown_and_a_clock_that_is_set_back_ends_the_game()
    {
        Doors.SkipsNotices = true;
        SignIn(SceneNames.Map);
        StepUntil(() => ZRMapMain.Instance is { IsMapInitializeLoad: true });
        KilnSceneManager.Instance.Adopt(SceneNames.Map);

        var masters = MasterDataManager.Instance!.PlayerMasterList;
        var good = masters.Where(player => player.Ability == ABILITY_ID.S).ToArray();
        Assert.Equal(good.Max(player => player.DuelParameter!.MaxCp), RarePlayerIcon.BestOf(masters.Where(player => player.Ability <= ABILITY_ID.S).Select(Present))!.DuelParameter!.MaxCp);
        Assert.Null(RarePlayerIcon.BestOf(masters.Where(player => player.Ability <= ABILITY_ID.CCC).Select(Present)));

        Clock.Ahead = TimeSpan.FromSeconds(-20);
        var message = GameText.GetText("systemMessage_error_returnToTitle");
        StepUntil(() => Dialogs.Instance!.Actor.AllInChildren<Label>().Any(label => label.Text == message));

        static SimpleStadiumPlayer Present(MD_PlayerMaster player) => new() { MasterId = player.MasterId, Ability = player.Ability };
    }
}
