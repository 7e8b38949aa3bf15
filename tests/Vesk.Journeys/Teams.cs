/*
 * Puts together both kinds of team. The first journey swaps a newcomer into the street team and
 * proves by a battle that the saved team is the one that plays. The second fills an eleven place
 * by place, sends someone to the bench, swaps two positions and looks at the saved result.
 * Footballers and the unlocking of elevens are set up by WinEverybody and OpenElevens, which need
 * the top page of the teams to be open, as they show the squad there.
 */
using System.Numerics;
using Kiln;
using Vesk.Api;
using Vesk.Team;

namespace Vesk.Journeys;

/// <summary>From four footballers to a street team and an eleven.</summary>
public sealed class Teams : Journey
{
    protected override bool IsDeveloper => true;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    [Fact]
    public void The_changed_street_team_plays_the_next_street_battle()
    {
        Play(async () =>
        {
            await JoinIn();
            await Press("Menu");
            await Press("Teams");
            await See("Street team");
            await Visitor.Rests(1.5);
            Keep("Top");
            await Press("Street team");
            await See("Save team");
            await Visitor.Rests(1.5);
            Keep("Street team");
            await PressIcon("people");
            await See("New team");
            await Visitor.Rests(1);
            Keep("All street teams");
            await PressIcon("close");
            await Visitor.Rests();
            // Found by the English short name, which is the same in whatever language the game
            // runs. What is pressed and looked for is the name in the language shown.
            var newcomer = MasterDataManager.Instance!.PlayerMasterList.First(player => player.ShortNames?.EN == "Palmital");
            await TakeIntoTeam(newcomer.Names.ToLString());
            await PressIcon("close");
            await See("Street team");

            await FightWithThem(newcomer.Names.ToLString());
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void An_eleven_is_put_together_player_by_player()
    {
        Play(async () =>
        {
            await JoinIn();
            await Press("Menu");
            await Press("Teams");
            await See("Street team");
            // Has to come before "Eleven-a-side" is pressed, since it both unlocks elevens and
            // wins the footballers to fill one.
            await WinEverybody();
            await Press("Eleven-a-side");
            await See("New team");
            await Visitor.Rests(1);
            Keep("No eleven");
            await Press("New team");
            await See("Choose");
            await Visitor.Rests(1);
            Keep("Formations");
            await Press("Choose");
            await See("Save team");
            await Visitor.Rests(1);
            Keep("New eleven");
            await FillEleven();
            Keep("Whole eleven");
            await Press("Save team");
            await See("Team saved. Looks good on paper.");
            await Press("Close");
            await Press("Substitutes");
            await Visitor.Rests(1);
            Keep("Bench");
            // FillEleven takes places 0 to 10, so 12 is one of the substitutes that were just
            // brought up.
            await PressPlace(12);
            await See("Choose player");
            await Press("Choose player");
            await See("Sort and filter");
            await Visitor.Rests(1.5);
            Keep("All");
            await Visitor.Touches(FirstFree(Scenes.First<PlayerSelectController>()!));
            await See("Choose");
            await Visitor.Rests(1);
            Keep("Whose cards");
            await Press("Choose");
            await Visitor.Rests(1);
            await PressPlace(2);
            await See("Change position");
            await Visitor.Rests(1);
            Keep("A defender");
            await Press("Change position");
            await Visitor.Rests(1);
            Keep("Changing");
            // While a position is being changed, touching a place names the partner: here the
            // players of places 2 and 3 are compared and then swapped.
            await PressPlace(3);
            await See("Swap these two?");
            await Visitor.Rests(1);
            Keep("Compared");
            await Press("Change position");
            await Visitor.Rests(1);
            Keep("Changed");
            await Press("Save team");
            await See("Team saved. Looks good on paper.");
            await Press("Close");
            await Visitor.Rests();
            await PressIcon("close");
            await See("Your elevens");
            await Visitor.Rests(1);
            Keep("Elevens");
            await PressIcon("close");
            // Loads the squad again after the saving, so the top page shows what the server has
            // kept and not what the editor had in hand.
            await OpenElevens();
            await Visitor.Rests(1);
            Keep("Both teams");
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>
    /// The place is an index into the deck's icons, counted from 0. The icon's position is read at
    /// the moment of the touch, so it must be on the screen by then.
    /// </summary>
    Task PressPlace(int place) => Visitor.Touches(Scenes.First<FormationEditController>()!.Deck.Icons[place].Button.Rect.ScreenCenter());

    async Task FillEleven()
    {
        var edit = Scenes.First<FormationEditController>()!;
        for (var place = 0; place < 11; place++)
        {
            var icon = edit.Deck.Icons[place];
            // Places that already show a player are left as they are. For the others the list is
            // opened, a free footballer taken, and the list closed again.
            if (icon.Player.Actor.ActiveSelf) continue;
            // The list is still on its way out.
            await Visitor.Rests();
            await Visitor.Touches(icon.Rect.ScreenCenter());
            if (place == 0) await See("Choose player");
            await Press("Choose player");
            var players = Scenes.First<PlayerSelectController>()!;
            // The list is the source of the next touch, so its window has to be open before a cell
            // is looked for. At the end of the round it has to be closed, or the next place would
            // be touched through it.
            Assert.True(await Visitor.Waits(() => players.Page.Window.IsOpen()));
            await Visitor.Rests(0.4);
            if (place == 0) Keep("Candidates");
            await Visitor.Touches(FirstFree(players));
            await Press("Choose");
            Assert.True(await Visitor.Waits(() => players.Page.Window.IsClose()));
        }
    }

    /// <summary>The list also shows those who are in the team.</summary>
    static Vector2 FirstFree(PlayerSelectController players) =>
        players.Players.List.ItemList.First(cell => !cell.Get<PlayerBustShotWindow>()!.Mark.Actor.ActiveSelf).Rect.ScreenCenter();

    /// <summary>Against whoever stands at a stadium.</summary>
    async Task FightWithThem(string newcomer)
    {
        // Goes straight to the battle menu, without walking to a stadium.
        KilnSceneManager.Instance.LoadScene(SceneNames.ChallengerBattleMenu);
        await See("Edit team");
        Assert.True(await Visitor.Sees(newcomer), "The old team stands there.");
        await Press("Start duel");
        // Taken after the press on "Start duel". The wait then looks again and again at the
        // members of this one team until the newcomer is among them.
        var team = WorldManager.DuelInformation.MyTeamData;
        Assert.True(await Visitor.Waits(() => team.Members.Any(player => player.Name.Contains(newcomer))), "The old team plays.");
        await Visitor.Rests(1);
        Keep("Battle");
    }

    /// <summary>This takes users weeks, and so do the first steps that unlock elevens.</summary>
    static async Task WinEverybody()
    {
        var user = Server.GetUserKey();
        // One request after another for each player in the master list. The squad is loaded only
        // after the last one, so that it holds them all.
        foreach (var player in MasterDataManager.Instance!.PlayerMasterList) await Server.TestAddFriendPlayer(user, player.MasterId);
        await OpenElevens();
    }

    static async Task OpenElevens()
    {
        var squad = WorldManager.Instance!.Squad = await Squad.Load();
        // Set only in the squad just loaded; nothing is sent to the server here. Each new load
        // needs it again, which is why the journey calls this method a second time after saving.
        squad.User.UserState!.IsEnabledGame11 = true;
        Scenes.First<TopController>()!.Show(squad);
    }
}
