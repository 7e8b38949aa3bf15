/*
 * Plays each particle effect on a stepped host and checks that it shows within a second and ends
 * when it should. Three lists of names, with "paper" added, feed Names. It supplies the cases of
 * the theory and is also compared with EffectAssets.Names, so a new effect has to be entered here
 * with its longest duration.
 */
using Kiln;
using Vesk.Content.Effects;

namespace Vesk.Content.Tests.Effects;

/// <summary>
/// xUnit doesn't run classes of one collection side by side, which matters because scenes and time
/// are static.
/// </summary>
[Collection("Host")]
public sealed class EffectTests : IDisposable
{
    /// <summary>What goes with a state: it ends when it is stopped.</summary>
    static readonly string[] endless =
    [
        "Eff_Hissastsu_Red", "Eff_Hissastsu_Blue", "Eff_Hissastsu_Yellow", "Waitting", "Eff_EliteSupport_bullet", "Eff_IconRay", "Eff_iconpulse_Flash",
        "Eff_HexagonZone", "Eff_HexagonZone_Rainbow", "PositionFlag",
        "EliteStone_White", "EliteStone_Bronze", "EliteStone_Silver", "EliteStone_Gold", "EliteStone_Rainbow",
        .. from rank in (string[])["Bronze", "Silver", "Gold", "Black", "Rainbow", "Universe"] select "Eff_CheckinBoost_" + rank
    ];

    static readonly string[] cutIns = ["Appearance_A", "Appearance_AA", "Appearance_AAA", "Appearance_S", "Appearance_SS", "Appearance_SSS"];

    /// <summary>
    /// The first line yields ten names, five grades by two parts, such as "bad_tapeff_vui".
    /// </summary>
    static readonly string[] moments =
    [
        .. from grade in (string[])["bad", "good", "great", "excellent", "perfect"] from part in (string[])["tapeff", "moji"] select $"{grade}_{part}_vui",
        "timeOver_moji_vui", "Appearance", "Eff_Exit_3D", "Eff_UseItem_3D", "Eff_UseItem_2D", "Eff_NameEffects", "Eff_FinalizedFlash", "Eff_EliteSupport_shot", "Eff_EliteSupport_Landing",
        "Eff_Nice", "Eff_Achievement", "Eff_SetStadium", "dust", "grass", "flame", "wave"
    ];

    readonly KilnHost host = new();

    /// <summary>
    /// xUnit creates the class anew for each case, so Register is called many times in one process
    /// and must bear that.
    /// </summary>
    public EffectTests() => EffectAssets.Register();

    /// <summary>Each with the seconds after which it is over.</summary>
    public static IEnumerable<object[]> Names =>
    [
        .. moments.Select(name => new object[] { name, 2.5 }), .. cutIns.Select(name => new object[] { name, 12.0 }), ["paper", 6.0], .. endless.Select(name => new object[] { name, double.PositiveInfinity })
    ];

    public void Dispose() => host.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void It_is_seen_at_once_and_ends(string name, double longest)
    {
        var effect = Assets.Load<Mold>("Effects/" + name)!.Instantiate(Scenes.Kept.Add(Actor.WithRect("Canvas")));
        // The list is fixed before the first step, so the same systems are followed to the end.
        var systems = effect.AllInChildren<ParticleSystem>().ToArray();
        var isSeen = false;
        // One second of game time, in which at least one system must have had a living particle.
        for (var time = 0.0; time < 1; time += Time.FrameLength) Step();
        Assert.True(isSeen);

        // The count goes on from the second already played, so a limit of 2.5 leaves another 1.5.
        if (double.IsFinite(longest))
            for (var time = 1.0; time < longest; time += Time.FrameLength) Step();
        else
        {
            // An endless effect must still be emitting after a second, or it belongs in a list
            // with a limit.
            Assert.Contains(systems, system => system.IsEmitting);
            // The array already holds the nested systems, so each is stopped by itself. The two
            // seconds after that let the last particles die.
            foreach (var system in systems) system.Stop(withChildren: false);
            for (var time = 0.0; time < 2; time += Time.FrameLength) Step();
        }
        Assert.All(systems, system => Assert.True(system.IsStopped));

        void Step()
        {
            host.Step();
            isSeen |= systems.Any(system => system.Count > 0);
        }
    }

    [Fact]
    public void Nothing_is_missing_or_left_over_and_undeclared_names_are_none()
    {
        // Sorted on both sides, so only a missing, surplus or doubled name makes a difference.
        Assert.Equal(Names.Select(row => row[0]).Order(), EffectAssets.Names.Order());
        Assert.Null(Assets.Load<Mold>("Effects/Eff_Nobody"));
        Assert.Null(Assets.Load<Mold>("Effects/"));
    }

    [Fact]
    public void The_flags_of_a_cut_in_take_the_pictures_of_a_footballer()
    {
        var effect = Assets.Load<Mold>("Effects/Appearance_S")!.Instantiate(Scenes.Kept.Add(new Actor("Stage")));
        var materials = ((string[])["First/Country", "Second/Country"]).Select(path => effect.Find(path)!.Get<Renderer>()!.Material!).ToArray();
        // With a shared material, the second country's picture would replace the first one's.
        Assert.NotSame(materials[0], materials[1]);
    }
}
