namespace Vesk.Server;

/// <content>What a week's points bring at the home stadium: presents on the way, and gold for a good place.</content>
sealed partial class GameCall
{
    const int GoldCoin = 2;

    void PayPresents(int points)
    {
        var pay = Documents.Read<WeeklyPay>(WeeklyPay.KeyOf(User, Week));

        // This week has not ended yet, whatever a clock that was ahead has told.
        if (pay.HasPrize) Documents.Edit<WeeklyPay>(WeeklyPay.KeyOf(User, Week)).HasPrize = false;
        var due = World.Rules.WeeklyPresents.Where(present => present.StadiumPoint > pay.Points && present.StadiumPoint <= points).ToArray();
        if (due.Length == 0) return;
        Documents.Edit<WeeklyPay>(WeeklyPay.KeyOf(User, Week)).Points = points;
        foreach (var present in due)
            GiveGoods(present);
    }

    /// <summary>Whoever has not come home for longer than a week finds the prizes of older weeks among the presents.</summary>
    public void SendPrizes()
    {
        var (home, last) = (Read<Profile>().HomeStadium, World.Calendar.WeekOf(Read<Presence>().LastSeen));
        if (Read<Profile>().IsComputer || TryFindStadium(home) is null) return;

        // The game may have stayed open for weeks, and may have been killed after midnight.
        for (var week = last - GameWorld.WeeksKept; week <= last + 1 && week < Week - 1; week++)
        {
            if (!WaitsForResult(home, week)) continue;
            foreach (var prize in TakePrizes(home, week))
                SendPresent(KindOf(prize), prize.ItemId, prize.Number, World.ServerTexts.Write("Present_WeekPrize", Calendar.FirstDayOf(week)));
        }
    }

    /// <summary>Last week's.</summary>
    void PayPrize(Ulid home)
    {
        foreach (var prize in TakePrizes(home, Week - 1))
            GiveGoods(prize);
    }

    /// <summary>What a week has brought at home, once.</summary>
    ItemNumberValue[] TakePrizes(Ulid home, long week)
    {
        Documents.Edit<WeeklyPay>(WeeklyPay.KeyOf(User, week)).HasPrize = true;
        var place = RankingIn(home, week).MyRanking;
        if (place == 1)
        {
            Count(Deed.RankingFirst);
            KeepNamingRight(home, week);
        }

        return PrizesFor(place);
    }

    /// <summary>The ranking gives the right only for the week after it. Whoever hears of it later has it from then on.</summary>
    void KeepNamingRight(Ulid stadium, long week)
    {
        if (week < Week - 1 && Documents.Read<StadiumState>(stadium).RenamedInWeek != week + 1)
            Documents.Edit<NamingRight>(Acquaintance.KeyOf(stadium, User)).Given = Now;
    }

    bool WaitsForResult(Ulid stadium) => WaitsForResult(stadium, Week - 1);

    /// <summary>The week brought a place at the user's home stadium, and the user has not been told.</summary>
    bool WaitsForResult(Ulid stadium, long week) =>
        stadium == Read<Profile>().HomeStadium
        && !Documents.Read<WeeklyPay>(WeeklyPay.KeyOf(User, week)).HasPrize
        && PointsIn(stadium, week) > 0;

    ItemNumberValue[] PrizesFor(int place)
    {
        var prizes = World.Growth.Income.RankingPaidCoins;
        return place >= 1 && place <= prizes.Length ? [new() { ItemId = GoldCoin, Number = prizes[place - 1] }] : [];
    }

    void GiveGoods(ItemNumberValue goods) => Give(KindOf(goods), goods.ItemId, goods.Number);

    /// <summary>Among items, coins are items too.</summary>
    PRESENT_TYPE KindOf(ItemNumberValue goods) => Master.Items.Find(goods.ItemId)?.ItemType switch
    {
        ITEM_TYPE.FreeCoin => PRESENT_TYPE.FreeCoin,
        ITEM_TYPE.PaidCoin => PRESENT_TYPE.PaidCoin,
        _ => PRESENT_TYPE.Item,
    };
}
