namespace Vesk.Duel;

/// <content>What the guide shows, and what the user may do then.</content>
sealed partial class DuelTutorial
{
    const double Patience = 6;

    double idleSince;

    /// <summary>First duel: hold a card until its ring is full, and let go in the green.</summary>
    async Task ShowThrow()
    {
        Deal(POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Blue, POWER_TYPE.Yellow);
        await Pause();
        var card = Cards.At(0)!;
        await Hold(card);
        await Pause();
        await Aim(card);
        await Pause();
        await Aim(card);
        await Pause();
        await Throw(card);
        await Pause();
    }

    void TryThrow()
    {
        Deal(POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Blue, POWER_TYPE.Yellow);
        var card = Cards.At(0)!;
        card.SelectDisable = card.HoldDisable = false;
        Board.PointAt(card);
        Cards.Aimed = _ => Board.Hide();
        Cards.Released = _ => Board.PointAt(card);
    }

    /// <summary>Second duel: cards of one colour stack.</summary>
    async Task ShowStacking()
    {
        Deal(POWER_TYPE.Red, POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow);
        await Pause();
        for (var i = 0; i < 2; i++)
        {
            await Draw(Cards.At(1)!, Cards.At(0)!);
            if (i == 0) Cards.Deal(1, POWER_TYPE.Red);
            await Own(DuelSys.Seconds(0.6));
        }
        var card = Cards.At(0)!;
        await Hold(card);
        await Aim(card);
        await Throw(card);
        Board.Mark(UI.Timer);
        await Pause();
        Board.Hide();
        await Pause();
    }

    void TryStacking()
    {
        Deal(POWER_TYPE.Red, POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow);
        Free(Cards.At(1)!);
        Cards.Next = Refill(1);
        Cards.Dealt = card =>
        {
            (card.HoldDisable, card.ReloadDisable) = (true, true);
            Free(card);
        };
        Cards.Stacked = card =>
        {
            // A card can be picked up and thrown from level 3 on.
            card.SelectDisable = card.Level < 3;
            card.HoldDisable = card.Level < 3;
            if (card.Level >= 3) Board.PointAt(card);
        };

        void Free(ThrowEnergy card)
        {
            card.SelectDisable = false;
            Board.PointAt(card, Cards.At(0));
        }
    }

    /// <summary>Third duel: red onto red, as high as it goes, without a word.</summary>
    void TryHighest()
    {
        // At first the cards are still there; after a throw, all are dealt again.
        if (Cards.Cards.Any(static card => card.State == CardState.Thrown)) DealForHighest();
        foreach (var card in Cards.Cards) card.SelectDisable = false;
        // Six red cards in all, one more than needed.
        Cards.Next = Refill(4);
        Cards.Dealt = static card => card.HoldDisable = card.ReloadDisable = true;
        Cards.Stacked = card =>
        {
            card.HoldDisable = !card.IsLevelMax;
            LeaveAlone();
        };
        LeaveAlone();
    }

    void DealForHighest() => Deal(POWER_TYPE.Red, POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow);

    /// <summary>Shows the next move after a long pause, until a card is touched.</summary>
    void HelpOut()
    {
        if (Cards.Held != null) LeaveAlone();
        else if (!Board.IsPointing && Time.Now > idleSince + Patience)
        {
            var full = Cards.Cards.FirstOrDefault(card => card.IsLevelMax);
            var next = full ?? Cards.Cards.FirstOrDefault(card => Cards.Cards.Any(card.Fits));
            if (next != null) Board.PointAt(next, full == null ? Cards.Cards.First(next.Fits) : null);
        }
    }

    void LeaveAlone()
    {
        idleSince = Time.Now;
        Board.Hide();
    }

    static Func<POWER_TYPE?> Refill(int count) => () => count-- > 0 ? POWER_TYPE.Red : null;

    async Task Hold(ThrowEnergy card)
    {
        Board.PointAt(card);
        await Own(DuelSys.Seconds(0.8));
        card.HoldDisable = false;
        Cards.Take(card);
        await Own(DuelSys.Until(() => Cards.IsRingFull));
    }

    /// <summary>Lets the circle close and freezes it in the green.</summary>
    async Task Aim(ThrowEnergy card)
    {
        Board.Hide();
        Cards.Aim(card);
        await Own(DuelSys.Until(() => Cards.Timing.IsInGreen));
        Cards.Timing.Freeze();
    }

    async Task Throw(ThrowEnergy card)
    {
        Cards.Thrown = static _ => true;
        Cards.Throw(card);
        await Own(DuelSys.Seconds(LookAtThrow));
    }

    async Task Draw(ThrowEnergy card, ThrowEnergy onto)
    {
        Board.PointAt(card, onto);
        await Own(DuelSys.Seconds(0.8));
        Cards.Take(card);
        var start = card.Position;
        await Own(Tweens.Play(card.Rect, 1, share => Cards.Drag(card, System.Numerics.Vector2.Lerp(start, onto.Position, share) - card.Position)).Over);
        Cards.Release(card);
        Board.Hide();
    }
}
