/*
 * Fills the page of one card from a FriendPlayerDetail and the user's heart count, and decides
 * which of its buttons can be pressed. Show can run again while the page is open: it writes the
 * widgets anew and opens the window only if it is closed. Card is the shared state: Show sets it,
 * Close clears it, and the asynchronous end of Close reads it once more.
 */
namespace Vesk.Team;

/// <summary>One card: who he is, how close he is to the user, and what he can be given.</summary>
sealed class FriendDetail : Component
{
    public required TweenableUI Window { get; init; }
    public required PersonPage Page { get; init; }
    public required UserFigure Figure { get; init; }
    public required SimplePressButtonPane Favorite { get; init; }
    public required SimpleFlickGesture Flick { get; init; }
    public required Image Rank { get; init; }
    public required Image Country { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Position { get; init; }
    public required Label Cp { get; init; }
    public required Label MaxCp { get; init; }
    public required Heart Level { get; init; }
    public required Gauge Exp { get; init; }
    public required SkillRows Skills { get; init; }
    public required CircleParameterUI Rings { get; init; }

    /// <summary>Hearts that the footballer's ticket costs. Pressed when there are enough.</summary>
    public required SimplePressButtonPane Relation { get; init; }

    public required Image TicketIcon { get; init; }
    public required Gauge TicketHearts { get; init; }
    public required SimplePressButtonPane Delete { get; init; }

    /// <summary>Gives hearts; at a limit, breaks it.</summary>
    public required SimplePressButtonPane FriendShipUp { get; init; }

    /// <summary>Null while the page is closed.</summary>
    public FriendPlayerDetail? Card { get; private set; }

    /// <summary>
    /// Both the item and its count must be set: item 5 with count 0 gives false, and Show then
    /// offers hearts instead of a limit break.
    /// </summary>
    public static bool IsAtLimit(FriendPlayerDetail card) => card is { LimitBreakItemId: not 0, LimitBreakItemCount: not 0 };

    public void Show(FriendPlayerDetail card, int hearts)
    {
        // Read before Card is overwritten. After Close it is null, so opening the same card again
        // shows the figure anew, while a mere refresh of an open card leaves the figure alone.
        var before = Card?.MasterId;
        Card = card;
        var player = Footballer.Of(card);
        var master = player.Master;
        if (before != card.MasterId) Figure.Show(master?.Avatar, player.Position);
        Rank.Picture = master == null ? null : Draw.Rank(master.Ability);
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(player.CountryId);
        PlayerName.SetText(player.Name);
        Position.Text = LocalPositionUtility.GetPositionName(player.Position);
        (Cp.Text, MaxCp.Text) = (card.Cp.Show(), "/ " + card.MaxCp.Show());
        Level.Set(card.BondsLevel);
        Exp.Show(card.Exp ?? new(), card.Exp?.Point ?? 0);
        Skills.Show(card.SpecialSkills);
        Rings.Setup((int)player.Rates.RateRed, (int)player.Rates.RateYellow, (int)player.Rates.RateBlue);
        Favorite.RoundFace().Kind = card.Locked ? RoundButtonKind.Turf : RoundButtonKind.Dark;

        Relation.Actor.ActiveSelf = master is { InvitationTicketId: not 0 };
        TicketIcon.Picture = LoadAssetUtility.LoadItemIcon(master?.InvitationTicketId ?? 0);
        TicketHearts.Set(hearts, master?.InvitationHeart ?? 0);
        // Without a master the comparison with null is false, so the button stays disabled.
        Relation.Interactable = hearts >= master?.InvitationHeart;
        Relation.SetDot(Relation.Interactable);
        Delete.Interactable = !card.InDeck && !card.Locked;
        var isAtLimit = IsAtLimit(card);
        var face = FriendShipUp.Face();
        (face.Text, face.Icon) = isAtLimit ? (GameText.GetText("Label_Friend_LimitButton"), Icons.Boost) : (GameText.GetText("Label_Friend_LevelUp"), Icons.Heart);
        // At a limit the button works with 0 hearts too, since the break is counted in items, not
        // in hearts.
        FriendShipUp.Interactable = isAtLimit || hearts > 0;

        Figure.IsShown = true;
        if (!Window.IsOpen()) Window.Open();
    }

    public void Close()
    {
        Card = null;
        Run(async () =>
        {
            Window.Close();
            await Own(Window.Ended);
            // Show may have set a new card while the window was closing; hiding the figure then
            // would leave that card without it.
            if (Card == null) Figure.IsShown = false;
        });
    }
}
