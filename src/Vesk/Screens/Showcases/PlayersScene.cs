/*
 * Shows footballers in each of their forms, from busts and whole bodies to icons, with skills and
 * energy tabs below. Unlike the showcases that ask MasterDataManager, it reads the player and
 * skill tables straight from the installed game data. The loop index picks both the player and the
 * variant, so neighbouring pieces differ.
 */
using Vesk.Town;

namespace Vesk;

/// <summary>Footballers as lists, teams and dialogs show them.</summary>
public sealed class PlayersScene : ShowcasePage
{
    public override string Name => "Players";

    /// <summary>Enough for the portraits to load.</summary>
    public override double Seconds => 20;

    protected override void Build(Actor page)
    {
        // The largest index used below is 2 * 7 + 3 = 17, so at least 18 different players are
        // needed.
        var people = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json").DistinctBy(player => player.BaseId).Select(Footballer.Of).ToArray();
        for (var i = 0; i < 3; i++)
        {
            var bust = Ui.PlayerBustShot().On(page).At(36 + i * 344, 30);
            // Whole-number division gives 0, 2499 and 4999.
            bust.Setup(people[i * 7], i * 4999 / 2);
            if (i == 0) bust.SetChosen(true);
            if (i == 1) bust.SetMark(Draw.Tick(TickState.Learned));
            if (i == 2) bust.SetBadge("!");
            var body = Ui.PlayerWholeBody().On(page).At(36 + i * 344, 450);
            body.Setup(people[i * 7 + 3], people[i], i == 1, () => { }, () => { });
        }
        var dark = Ui.Picture(Draw.SideCard(opponent: false)).On(page).At(36, 1090, 1008, 300);
        for (var i = 0; i < 4; i++)
        {
            var icon = Ui.PlayerIcon(i == 0 ? Palette.Turf400 : null, 150).On(dark).At(30 + i * 246, 24);
            // The last icon gets no player, to show the empty state.
            icon.Setup(i == 3 ? null : people[i * 5]);
            if (i == 1) icon.SetupHeart(9);
        }
        var skills = GameData.Installed.Read<MD_SpecialSkillBaseMaster[]>("master/specialSkillBase.json");
        // Progress runs through 0, 0.5 and 1 while the state goes from 0 to 2; only the first has
        // a tick.
        for (var i = 0; i < 3; i++)
            Ui.SkillObject().On(page).At(36 + i * 344, 1420).Setup((POWER_TYPE)(i + 1), skills[i * 5], i * 0.5f, (SkillState)i, i == 0 ? TickState.Learned : null);
        Ui.EnergyTabs().On(page).At(36, 1780);
    }
}
