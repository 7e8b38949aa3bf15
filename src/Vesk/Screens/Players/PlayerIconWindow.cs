namespace Vesk;

/// <summary>A member of a team: a face in a ring, with name and combat power on a plate below it.</summary>
public sealed class PlayerIconWindow : Component
{
    /// <summary>Plate widths as multiples of the face's; the second is for long names.</summary>
    public const float PlateWidth = 1.1f, WidePlateWidth = 1.4f;

    /// <summary>The widest plate for a full name.</summary>
    const float WholeNameWidth = 268;

    public required SimplePressButtonPane Button { get; init; }
    public required Image Face { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Cp { get; init; }

    /// <summary>Below name and combat power.</summary>
    public required Image Plate { get; init; }

    /// <summary>Friendship or level.</summary>
    public required Heart Heart { get; init; }

    /// <summary>Whether there is no room for a wider plate.</summary>
    public bool IsTight { get; set; }

    /// <summary>The colour of ring and plate; null for a white ring and a dark plate.</summary>
    public Fill? Ring
    {
        get;
        set
        {
            field = value;
            Plate.Picture = Draw.Plate(value ?? Palette.Ink800, 14, shadow: false);
            PlayerName.Color = value == null ? Palette.TextOnDark : Palette.TextOnTurf;
            Cp.Color = value == null ? Palette.TextOnDarkAccent : Palette.TextOnTurf;
        }
    }

    /// <summary>Null for a place that nobody has taken.</summary>
    /// <param name="onClick">Without it the icon can't be pressed.</param>
    public void Setup(Footballer? player, Action? onClick = null) => Show(player, player?.Name, MathF.Max(WholeNameWidth, Face.Rect.Width * WidePlateWidth), onClick);

    /// <summary>Shows the short name that fits on a pitch. The icon can't be pressed.</summary>
    public void SetupShortName(Footballer player) => Show(player, player.ShortName, Face.Rect.Width * (IsTight ? PlateWidth : WidePlateWidth), null);

    void Show(Footballer? player, string? name, float widest, Action? onClick)
    {
        PlayerName.SetText(name ?? "");
        Cp.Text = player?.Cp.Show() ?? "- - - - - -";
        Plate.Rect.Width = Math.Clamp(PlayerName.PreferredWidth + 24, Face.Rect.Width * PlateWidth, widest);
        Face.ShowFace(player?.Bust() ?? LoadAssetUtility.LoadSoccerPlayerImageFrontDummy(), Ring);
        CancelHeart();
        Button.Interactable = onClick != null;
        Button.OnReactionComplete = _ => onClick?.Invoke();
    }

    public void SetupHeart(int number)
    {
        Heart.Set(number);
        Heart.Actor.ActiveSelf = true;
    }

    public void CancelHeart() => Heart.Actor.ActiveSelf = false;
}
