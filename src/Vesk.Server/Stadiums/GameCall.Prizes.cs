namespace Vesk.Server;

/// <content>What a week's points at the home stadium earn: presents along the way, and gold for a high place.</content>
sealed partial class GameCall
{
    const int GoldCoin = 2;

    void PayPresents(int points)
    {
        var pay = Documents.Read<WeeklyPay>(WeeklyPay.KeyOf(User, Week));

        // This week hasn't ended yet, whatever a clock that ran ahead may have said.
        if (pay.HasPrize) Documents.Edit<WeeklyPay>(WeeklyPay.KeyOf(User, Week)).HasPrize = false;
        var due = World.Rules.WeeklyPresents.Where(present => present.StadiumPoint > pay.Points && present.StadiumPoint <= points).ToArray();
        if (due.Length == 0) return;
        Documents.Edit<WeeklyPay>(WeeklyPay.KeyOf(User, Week)).Points = points;
        foreach (var present in due)
            GiveGoods(present);
    }

    /// <summary>Puts the prizes of older weeks into the present box of a user who hasn't been home for over a week.</summary>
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

    /// <summary>Pays last week's prizes.</summary>
    void PayPrize(Ulid home)
    {
        foreach (var prize in TakePrizes(home, Week - 1))
            GiveGoods(prize);
    }

    /// <summary>The prizes for a week at home, handed out once.</summary>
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

    /// <summary>The ranking grants the right only for the following week. Users who learn of it later keep it until used.</summary>
    void KeepNamingRight(Ulid stadium, long week)
    {
        if (week < Week - 1 && Documents.Read<StadiumState>(stadium).RenamedInWeek != week + 1)
            Documents.Edit<NamingRight>(Acquaintance.KeyOf(stadium, User)).Given = Now;
    }

    bool WaitsForResult(Ulid stadium) => WaitsForResult(stadium, Week - 1);

    /// <summary>Whether the user earned points at home in that week and hasn't seen the result yet.</summary>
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

    /// <summary>Coins are listed as items, too.</summary>
    PRESENT_TYPE KindOf(ItemNumberValue goods) => Master.Items.Find(goods.ItemId)?.ItemType switch
    {
        ITEM_TYPE.FreeCoin => PRESENT_TYPE.FreeCoin,
        ITEM_TYPE.PaidCoin => PRESENT_TYPE.PaidCoin,
        _ => PRESENT_TYPE.Item,
    };
}
