namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>
    /// Hands out today's present, once. The list is missing if it was already taken. Clients ask whenever the map opens, even after
    /// midnight, so every day of play is counted here.
    /// </summary>
    public async Task<LoginBonusResponse?> CheckLoginBonus()
    {
        if (Read<LoginDays>().Last == Today) return new();
        var days = Edit<LoginDays>();
        days.Last = Today;
        var bonus = World.LoginBonuses.First(bonus => bonus.Repeats || days.Taken.GetValueOrDefault(bonus.BonusId) < bonus.PresentItemList.Length);
        var day = days.Taken.GetValueOrDefault(bonus.BonusId) % bonus.PresentItemList.Length;
        days.Taken[bonus.BonusId] = day + 1;

        var present = bonus.PresentItemList[day];
        Count(Deed.LoginBonus);
        Count(Deed.LoginDays);
        return new()
        {
            BonusList =
            [
                new()
                {
                    Title = bonus.Title,
                    LoginText = bonus.LoginText,
                    CompleteText = bonus.CompleteText,
                    Resource = bonus.Resource,
                    BonusDay = (short)(day + 1),
                    PresentItemList = bonus.PresentItemList,
                    GetItem = Give(present.Type, present.Id, present.Number),
                },
            ],
        };
    }
}
