/*
 * Shows one side of a coming duel in the labels and pictures that DuelistCardBuilder has laid out.
 * Show fills everything from the player's data and resets the boost to 0, so ShowCp has to be
 * called after it to show what items add. ShowSkills then only switches between two groups that
 * are already filled.
 */
namespace Vesk;

/// <summary>One of the two players who are about to meet: who they are and how strong, or the skills they bring.</summary>
sealed class DuelistCard : Component
{
    public required Image Portrait { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Cp { get; init; }
    public required Label CpBoost { get; init; }
    public required Actor Status { get; init; }
    public required Label Position { get; init; }
    public required Label Foot { get; init; }
    public required CircleParameterUI Rings { get; init; }
    public required SkillRows Skills { get; init; }
    public required Image Rank { get; init; }
    public required Image Country { get; init; }
    public required Label Origin { get; init; }
    public required Chip Level { get; init; }

    public void Show(DuelPlayerData player)
    {
        var footballer = Footballer.Of(player);
        PlayerName.SetText(player.Name);
        Portrait.ShowBody(footballer.Body());
        ShowCp(player.EnergyParameter.TotalPower, 0);
        Position.Text = LocalPositionUtility.GetPositionName(player.Position);
        Foot.Text = player.Dominant switch
        {
            DOMINANT_ID.Both => GameText.GetText("Word_Left") + " / " + GameText.GetText("Word_Right"),
            DOMINANT_ID.Left => GameText.GetText("Word_Left"),
            DOMINANT_ID.Right => GameText.GetText("Word_Right"),
            _ => ""
        };
        Rings.Setup(red: player.EnergyParameter.RedRate, yellow: player.EnergyParameter.YellowRate, blue: player.EnergyParameter.BlueRate);
        // Filled even while hidden, so ShowSkills needs no player data.
        Skills.Show(player.SpecialParameter);
        // Users have a level, footballers a rank and a country.
        var isUser = player.MasterID == 0;
        // The rank's picture is cleared for a user, while country and origin are still set below
        // and merely hidden.
        Rank.Picture = isUser ? null : Draw.Rank(player.Ability);
        Rank.Actor.ActiveSelf = Country.Actor.ActiveSelf = Origin.Actor.ActiveSelf = !isUser;
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(player.Nationality);
        Origin.Text = MasterDataManager.Instance?.GetCountryMaster(player.Nationality)?.Names.ToLString() ?? "";
        Level.Actor.ActiveSelf = isUser;
        Level.Label.Text = GameText.GetText("Word_Level") + player.Lv;
    }

    /// <param name="boosted">What items add.</param>
    public void ShowCp(int cp, int boosted)
    {
        // The large number includes the boost: 5000 and 300 give 5300, with +300 beside it. At 0
        // or less the second label is emptied.
        Cp.Text = (cp + boosted).Show();
        CpBoost.Text = boosted > 0 ? "+" + boosted.Show() : "";
    }

    /// <summary>
    /// Leaves exactly one of the two active. Show doesn't touch this choice, so it outlasts a
    /// change of player.
    /// </summary>
    public void ShowSkills(bool isShown) => (Status.ActiveSelf, Skills.Actor.ActiveSelf) = (!isShown, isShown);
}
