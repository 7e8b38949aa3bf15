/*
 * Keeps the user's name, level, experience, coins and home stadium at hand; Import overwrites them
 * from the server's user detail, skipping the groups that are null in it.
 */
namespace Vesk;

/// <summary>What the user has reached in the game.</summary>
public sealed class UserGame
{
    public string Name { get; set; } = "";
    public int Level { get; set; }
    public int Exp { get; set; }

    /// <summary>The share of each colour in the user's combat power.</summary>
    public int PowerRed { get; set; }
    public int PowerBlue { get; set; }
    public int PowerYellow { get; set; }

    public Ulid HomeStadiumID { get; set; }
    public string HomeStadiumName { get; set; } = "";
    public int FreeCoin { get; set; }
    public int PaidCoin { get; set; }

    internal void Import(UserDetail userDetail)
    {
        (Name, Level) = (userDetail.Name ?? "", userDetail.Level);
        if (userDetail.DuelParameter is { } duel) (PowerRed, PowerBlue, PowerYellow) = ((int)duel.RateRed, (int)duel.RateBlue, (int)duel.RateYellow);
        if (userDetail.HomeStadium is { } home) (HomeStadiumID, HomeStadiumName) = (home.StadiumKey, home.Name ?? "");
        // Experience without a record counts as 0, but without a user state experience and coins
        // keep their earlier values.
        if (userDetail.UserState is { } state) (Exp, FreeCoin, PaidCoin) = (state.Exp?.Point ?? 0, state.FreeCoin, state.PaidCoin);
    }
}
