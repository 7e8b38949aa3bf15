/*
 * Builds one place of a team and fills it; Show sets each part anew, with a substitute where there
 * is no player, so nothing of an earlier one remains.
 */
namespace Vesk.Social;

/// <summary>A place in somebody's team: who has it, how strong they are, and how good a friend.</summary>
sealed class FollowerTeamMember : Component
{
    public required Portrait Face { get; init; }
    public required Heart Heart { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Cp { get; init; }

    public static FollowerTeamMember Build()
    {
        var actor = Actor.WithRect("TeamMember", rect => rect.SizeDelta = new(304, 124));
        var face = Ui.Portrait(116).On(actor).Pin(Corner.Left);
        var heart = Ui.Heart(1, 62).On(face).Pin(Corner.BottomRight, 12, -10);
        var style = TextStyles.Row with { Size = 36, MinSize = TextStyles.Smallest, Wraps = true, ShrinksFirst = true, MaxLines = 2, LineHeight = 1 };
        // The text starts at 136, which is the portrait's 116 and a gap of 20. The name gets 60 of
        // the height of 124 and the strength stands below it.
        var name = Ui.Text(style, " ").On(actor).Fill(136, 2, 0, 62);
        var cp = Ui.Text(TextStyles.Row.InOneLine() with { Size = 42 }, " ", Palette.TextOnLightAccent).On(actor).Fill(136, 58, 0, 18);
        return actor.Add(new FollowerTeamMember { Face = face, Heart = heart, PlayerName = name, Cp = cp });
    }

    /// <summary>Null for a place that nobody has.</summary>
    public void Show(Footballer? player)
    {
        Face.Show(player?.Bust() ?? LoadAssetUtility.LoadSoccerPlayerImageFrontDummy());
        // Hidden for an empty place, and also for the user's own character, since the pattern
        // matches neither null nor IsUser true.
        Heart.Actor.ActiveSelf = player is { IsUser: false };
        Heart.Set(player?.Level ?? 0);
        PlayerName.SetText(player?.Name);
        Cp.Text = player?.Cp.Show() ?? "- - - - - -";
    }
}
