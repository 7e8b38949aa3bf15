/*
 * Shows one card of a footballer and keeps it in Card, from which FriendDetailController takes the
 * values for its deeds. Show serves the first look, a refresh and a turn to another card: it
 * compares the new card with the one held before, redraws the person if the key differs and
 * animates growth if it is the same. LockButtons and OnlyContinue alter buttons that Show has set,
 * so they come after it. AddHearts expects that Show was given the number without the hearts just
 * won.
 */
using Vesk.Content.People;
using Vesk.Effects;

namespace Vesk.Team;

/// <summary>One card: who he is, how close he is to the user, and what he can be given.</summary>
sealed class FriendDetail : Component
{
    const double CountSeconds = 0.8;

    public required TweenableUI Window { get; init; }
    public required PersonPage Page { get; init; }
    public required UserFigure Figure { get; init; }
    public required SimplePressButtonPane Favorite { get; init; }
    public required Image Rank { get; init; }
    public required Image Country { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Position { get; init; }
    public required Label Profile { get; init; }
    public required Label Cp { get; init; }
    public required Label MaxCp { get; init; }
    public required OtherCards OtherCards { get; init; }
    public required Heart Level { get; init; }
    public required Gauge Exp { get; init; }
    public required SkillRows Skills { get; init; }
    public required CircleParameterUI Rings { get; init; }

    /// <summary>The hearts that the footballer's ticket costs. Can be pressed once there are enough.</summary>
    public required SimplePressButtonPane Relation { get; init; }

    public required Image TicketIcon { get; init; }
    public required Label TicketDescription { get; init; }
    public required Gauge TicketHearts { get; init; }

    /// <summary>Rises over the hearts when some more have come.</summary>
    public required Label AddHeart { get; init; }

    public required Image Foot { get; init; }
    public required SimplePressButtonPane Delete { get; init; }

    public required SimplePressButtonPane FriendShipUp { get; init; }

    /// <summary>There only at a limit, where no heart helps.</summary>
    public required SimplePressButtonPane BreakThrough { get; init; }

    /// <summary>Null until somebody is shown.</summary>
    public FriendPlayerDetail? Card { get; private set; }

    /// <summary>
    /// Both values must be nonzero: with an item id but a count of 0 the card is not at a limit,
    /// and hearts can be given unless AreBestFriends holds.
    /// </summary>
    public static bool IsAtLimit(FriendPlayerDetail card) => card is { LimitBreakItemId: not 0, LimitBreakItemCount: not 0 };

    /// <summary>No heart can bring them closer, and no item either.</summary>
    public static bool AreBestFriends(FriendPlayerDetail card) => !IsAtLimit(card) && card.BondsLevel > 0 && card.BondsLevel >= card.BondsLevelNextLimit;

    /// <summary>If the card is shown already and has grown stronger, that is animated.</summary>
    public void Show(FriendPlayerDetail card, int hearts)
    {
        // Kept before Card is overwritten, because the comparisons below need the old key,
        // strength and level. ShowHearts already reads the new Card.
        var before = Card;
        Card = card;
        if (before?.FriendKey != card.FriendKey) ShowPerson(card);
        // Another card passes its own strength as the old one, so ShowStrength finds no growth and
        // doesn't animate.
        ShowStrength(card, before?.FriendKey == card.FriendKey ? before.Cp : card.Cp);
        Level.Set(card.BondsLevel);
        if (before?.FriendKey == card.FriendKey && card.BondsLevel > before.BondsLevel) Level.Transform.PunchScale(new(0.2f), 0.4);
        // With level 10, limit 10 and next limit 15 the hint appears. At level 15 of 15 and
        // without an item they are best friends: the usual caption stays and the gauge is full.
        Exp.Caption.Text = GameText.GetText(card.BondsLevel >= card.BondsLevelLimit && !AreBestFriends(card) ? "Label_Friend_LimitHint" : "Label_Friend_Friendship");
        if (AreBestFriends(card)) Exp.SetFull(card.Exp?.Point ?? 0);
        else Exp.Show(card.Exp ?? new(), card.Exp?.Point ?? 0);
        ShowHearts(hearts);
        Favorite.RoundButtonFace().IconColor = card.Locked ? Palette.Gold400 : Palette.TextOnDarkSecond;
        Delete.Face().SetEnabled(!card.InDeck && !card.Locked);
        FriendShipUp.Face().Text = GameText.GetText(AreBestFriends(card) ? "Label_Friend_Max" : hearts >= new HeartGift(card).ForNextLevel ? "Label_Friend_LevelUp" : "Label_Friend_HeartsTitle");
        // At a limit hearts are refused even if there are plenty; BreakThrough, shown below, is
        // the way on.
        FriendShipUp.Face().SetEnabled(hearts > 0 && !IsAtLimit(card) && !AreBestFriends(card));
        BreakThrough.Actor.ActiveSelf = IsAtLimit(card);
        PartFoot(IsAtLimit(card));
    }

    /// <summary>For a newcomer, whom the user can only look at.</summary>
    /// <param name="hidesButtons">Otherwise they are shown greyed out.</param>
    public void LockButtons(bool hidesButtons)
    {
        // The next Show would enable these again according to the card, so this has to follow it.
        foreach (var button in new[] { Delete, FriendShipUp, BreakThrough }) button.Face().SetEnabled(false);
        Favorite.RoundButtonFace().SetEnabled(false);
        Relation.Interactable = false;
        Relation.SetDot(false);
        Foot.Actor.ActiveSelf = Favorite.Actor.ActiveSelf = !hidesButtons;
    }

    /// <summary>After a duel: one button, which leads on.</summary>
    public SimplePressButtonPane OnlyContinue()
    {
        foreach (var button in new[] { Delete, FriendShipUp, BreakThrough }) button.Actor.ActiveSelf = false;
        // LockButtons may have hidden the foot, and the new button lies on it. Each call adds
        // another button.
        Foot.Actor.ActiveSelf = true;
        return Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Common_Continue")).On(Foot).Pin(Corner.Middle, 0, 0, 984, 124);
    }

    /// <summary>Shows how many hearts have been won, then updates the number.</summary>
    public async Task AddHearts(int before, int won)
    {
        AddHeart.Text = "+" + won.Show();
        // Remembered so that the label can be put back at the end; otherwise each call would start
        // 35 higher.
        var place = AddHeart.Rect.AnchoredPosition;
        AddHeart.Actor.ActiveSelf = true;
        AddHeart.Alpha = 0;
        // Not awaited, so that it fades in while it rises; both take 0.4 seconds.
        _ = AddHeart.FadeTo(1, 0.4);
        await Own(AddHeart.Rect.AnchoredMoveTo(place with { Y = place.Y + 35 }, 0.4).Over);
        await Seconds(0.25);
        EffectManager.Instance?.EffectPlay("Eff_Nice", TicketIcon.Actor);
        // Max is still the price that ShowHearts has set; just the number changes.
        TicketHearts.Set(before + won, TicketHearts.Max);
        await Seconds(1);
        await Own(AddHeart.FadeTo(0, 0.2).Over);
        AddHeart.Actor.ActiveSelf = false;
        AddHeart.Rect.AnchoredPosition = place;
    }

    /// <summary>The main button is the widest.</summary>
    void PartFoot(bool isAtLimit)
    {
        const float gap = 20;
        // The borders between the buttons as shares of the foot. At a limit the three get 28, 33
        // and 39 percent; otherwise two get 40 and 60, and the hidden BreakThrough has no width.
        var (first, second) = isAtLimit ? (0.28f, 0.61f) : (0.4f, 1);
        Ui.SpreadOut(Delete.Rect, 0, first, gap);
        Ui.SpreadOut(FriendShipUp.Rect, first, second, gap);
        Ui.SpreadOut(BreakThrough.Rect, second, 1, gap);
    }

    void ShowPerson(FriendPlayerDetail card)
    {
        var player = Footballer.Of(card);
        // Figure, ground, number and rank need the master data. Without it they are left alone,
        // while the lines below still fill in name, country and skills.
        if (player.Master is { } master)
        {
            var look = FootballerLook.Of(master);
            Figure.Dress(look).Forget();
            Page.Ground.Picture = Draw.PersonPage(textOnLeft: true, Palette.LightOf(master.Ability));
            // A number of 0 or less leaves the shirt number empty.
            Page.Number.Text = look.Clothes.Print.Number is > 0 and var number ? number.Show() : "";
            Rank.Picture = Draw.Rank(master.Ability);
        }
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(player.CountryId);
        PlayerName.SetText(player.Name);
        Position.Text = LocalPositionUtility.GetPositionWord(player.Position);
        Profile.Text = player.Profile;
        Skills.Show(card.SpecialSkills);
        Rings.Setup((int)player.Rates.RateRed, (int)player.Rates.RateYellow, (int)player.Rates.RateBlue);
    }

    void ShowStrength(FriendPlayerDetail card, int before)
    {
        // A count still running for the previous value would go on writing over the new text.
        Tweens.Kill(Cp);
        MaxCp.Text = "/ " + card.MaxCp.Show();
        Cp.Text = card.Cp.Show();
        if (card.Cp <= before) return;
        // Moves the effect from the label's middle to that of left-aligned text: 100 wide in a
        // label of 300 gives -100.
        EffectManager.Instance?.EffectPlay("Eff_UseItem_2D", Cp.Actor, new((Cp.PreferredWidth - Cp.Rect.Width) / 2, 0, 0));
        // From 1000 to 1200, a share of 0.5 shows 1100. The cast drops fractions, and a share of 1
        // gives exactly the new strength.
        var counting = Tweens.Play(Cp, CountSeconds, share => Cp.Text = (before + (int)((card.Cp - before) * share)).Show());
        Run(() => Count(counting.OnComplete(() => Cp.Transform.PunchScale(new(0.12f), 0.3))));
    }

    async Task Count(Tween numbers)
    {
        // Disposed when the method ends, also if the wait is broken off, so the sound doesn't
        // outlast the counting.
        using var ticking = SoundManager.Instance?.Loop("23");
        await Own(numbers.Ease(Ease.OutCubic).Over);
    }

    void ShowHearts(int hearts)
    {
        var master = MasterDataManager.Instance?.GetPlayerMaster(Card!.MasterId);
        Relation.Actor.ActiveSelf = master is { InvitationTicketId: not 0 };
        var ticket = MasterDataManager.Instance?.GetItemMaster(master?.InvitationTicketId ?? 0);
        TicketIcon.Picture = LoadAssetUtility.LoadItemIcon(ticket?.ItemId ?? 0);
        (TicketHearts.Caption.Text, TicketDescription.Text) = (ticket?.Names.ToLString() ?? "", ticket?.Descriptions.ToLString() ?? "");
        TicketHearts.Set(hearts, master?.InvitationHeart ?? 0);
        // Without a master the price is null and the comparison false, so the button can't be
        // pressed. Having exactly the price is enough.
        Relation.Interactable = hearts >= master?.InvitationHeart;
        Relation.SetDot(Relation.Interactable);
    }
}
