/*
 * Plays the game with the keyboard through a Typist, once through the tutorial and once through a
 * whole evening: walking, a duel, a challenger, the menus, the chat and signing out. The steps of
 * the evening build on each other, and each has to leave the screen as the next one expects it,
 * mostly the uncovered map. Confirm presses Enter for the main button, Choose goes to a button by
 * its name or text, and Back presses Escape once the screen is ready. Waiting and pictures come
 * from Journey.
 */
using System.Numerics;
using Kiln;
using Vesk.Contract;
using Vesk.Duel;
using Vesk.Map;
using Vesk.Social;
using Vesk.Stadium;
using Vesk.Tutorial;

namespace Vesk.Journeys;

/// <summary>Mouse and finger rest: everything goes by keys.</summary>
public sealed class KeysAlone : TimedJourney
{
    /// <summary>
    /// Written into the chat and then searched for there; it also tells the player's own line from
    /// those of others.
    /// </summary>
    const string Words = "No mouse at all.";

    /// <summary>
    /// Made inside Play, because Play puts a new Visitor in place each time it starts the program.
    /// </summary>
    Typist keys = null!;
    /// <summary>
    /// Has to be set before Play, which reads SkipsTutorial while it launches the program.
    /// </summary>
    bool isNew;

    protected override bool SkipsTutorial => !isNew;

    [Fact]
    public void A_new_player_follows_the_guide_without_a_mouse()
    {
        isNew = true;
        Play(async () =>
        {
            await TurnOn();
            keys = new(Visitor);
            await JoinInByKeys();
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void The_evening_of_somebody_without_a_mouse()
    {
        Play(async () =>
        {
            await TurnOn();
            keys = new(Visitor);
            await JoinInByKeys();
            await Walk();
            await PlayAtStadium();
            await MeetChallenger();
            await LookAround();
            await Talk();
            await SignOutByKeys();
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>Answers what the guide asks, by what stands on the buttons.</summary>
    async Task FollowGuideByKeys()
    {
        // What a question covers can still be read.
        List<string> answers = ["Yes", "That’s me", "Centre-back", "Left", "Holunder 09", "Morgenrot-Liga", "Germany", "Europe", "OK"];
        // Each pass looks at the screen afresh and does one thing, so the order of the branches
        // decides when several would fit. The half second of rest also follows a pass that ends
        // with continue. The limit of four minutes is by the wall clock, not by the game's time.
        for (var end = DateTime.UtcNow.AddMinutes(4); !IsOnMap; await Visitor.Rests(0.5))
        {
            Assert.True(DateTime.UtcNow < end, "The guide doesn't lead on.");
            var script = Scenes.First<ScriptPlayer>();
            if (Scenes.First<DuelSystem>() != null && !Scenes.IsLoaded(SceneNames.FriendDetail) && script is not { Small.IsShown: true })
            {
                var picture = Time.UnscaledNow + 3;
                // The condition itself plays: each time it is asked, the keys act once, until
                // three seconds have passed and a picture is due.
                await Visitor.Waits(() =>
                {
                    keys.PlayDuel();
                    return Time.UnscaledNow > picture;
                });
                Keep("Lesson");
            }
            else if (Locks > 0 || script is { NextButton.Actor.ActiveSelf: true }) await keys.Press(Key.Enter);
            else if (Scenes.First<MapTutorialController>() is { SelectHomeStadiumText.ActiveSelf: true })
            {
                await keys.Mark("MapTarget");
                // Kept between the mark and Enter, while the choice is still open.
                Keep("Home");
                await keys.Press(Key.Enter);
            }
            else if (Scenes.All<TextField>().FirstOrDefault(field => field.Text.Length == 0 && field.Rect.IsInReach()) is { } field)
            {
                // Only an empty field leads here, so once the name is written the next pass goes
                // on to another branch.
                await keys.Mark(field.Actor.Name);
                await keys.Write("Lena");
            }
            else if (Scenes.First<GenderChoice>() is { Window.State: UIState.Idle, GenderId: default(GENDER_ID) } people)
            {
                // Choose needs something to look for, so the button is given a name first.
                people.MaleButton.Actor.Name = "He";
                await keys.Choose("He");
            }
            else if (answers.Find(Vesk.Desktop.Visitor.CanPress) is { } answer)
            {
                // It may just be closing.
                if (!await keys.Finds(answer, [])) continue;
                Keep(answer);
                await keys.Press(Key.Enter);
                // Later it stands on cards.
                if (answer is not ("Yes" or "OK")) answers.Remove(answer);
            }
            else await keys.Press(Scenes.IsLoaded(SceneNames.FriendDetail) ? Key.Escape : Key.Enter);
        }
    }

    async Task JoinInByKeys()
    {
        foreach (var button in new[] { "Tap to kick off", "Accept", "OK", "Play on this computer" }) await Confirm(button);
        // Without the tutorial the map comes straight after the last button.
        if (!SkipsTutorial) await FollowGuideByKeys();
        await See("Menu");
        await ReadNoticesByKeys();
    }

    async Task ReadNoticesByKeys()
    {
        await HearMap();
        // Stops as soon as the map lets the user walk. Forty passes are the limit, so a notice
        // that ignores Enter fails the journey instead of holding it forever.
        for (var i = 0; !Walks; i++)
        {
            Assert.True(i < 40, "Enter doesn't close a notice.");
            await Visitor.Rests(0.8);
            // Another press would enter the gate.
            if (!Walks) await keys.Press(Key.Enter);
        }
        await IsFree();
        await Visitor.Rests();
    }

    async Task Walk()
    {
        // Any change of place will do; neither direction nor distance is checked.
        var before = ZRMapMain.Instance!.LatLng;
        await keys.Hold(Key.Up, 1);
        await Visitor.Rests();
        Assert.NotEqual(before, ZRMapMain.Instance.LatLng);
    }

    async Task PlayAtStadium()
    {
        var gate = (await Gate.Nearest(Visitor)).Place;
        // The device is carried there by code, as a real one would be by its owner. The gate
        // itself is then opened with Enter.
        DeviceLocation.Walker.MoveTo(gate.Latitude, gate.Longitude);
        Assert.True(await Visitor.Waits(() => ZRMapMain.Instance!.Stadiums.Icons.Any(icon => icon.IsStadiumEnterable)), "No gate opens.");
        await Visitor.Rests(2);
        await keys.Press(Key.Enter);
        await See("Check-in bonus");
        await Confirm("Close");
        await StandInStadium();

        // Two places on, the ring may show an empty one, so it is turned further until there is
        // somebody to play.
        await keys.Press(Key.Right, Key.Right);
        await Visitor.Rests();
        await TurnToSomebody();
        Keep("Ring");
        await keys.Press(Key.E);
        await Visitor.Rests(1);
        Keep("Next page");
        await keys.Press(Key.Q);
        await Visitor.Rests(1);
        await keys.Choose("Start duel");
        // Waits until the screen is ready and no longer busy, since a busy one would swallow the
        // Escape that follows.
        Assert.True(await Visitor.Waits(() => Scenes.First<DuelPreparingController>() is { IsInitialized: true, Errand.IsBusy: false }), "The duel can't be prepared.");
        await Visitor.Rests(1);
        await keys.Press(Key.Escape);
        await StandInStadium();
        // The mark is still where he was.
        await keys.Choose("Start duel");
        await See("Choose items");
        await Confirm("Start duel");
        // The stadium has to be gone first. The loop below ends when its menu is there, so it
        // would otherwise stop before the duel had begun.
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() == null), "No duel begins.");
        for (var end = DateTime.UtcNow.AddMinutes(3); Scenes.First<StadiumMenuController>() == null;)
        {
            Assert.True(DateTime.UtcNow < end, "The duel has no end.");
            var picture = Time.UnscaledNow + 3;
            await Visitor.Waits(() =>
            {
                keys.PlayDuel();
                // Ends the wait early when the stadium is back, so that no key for the duel is
                // pressed there.
                return Scenes.First<StadiumMenuController>() != null || Time.UnscaledNow > picture;
            });
            Keep("Duel");
        }
        await StandInStadium();
        await keys.Press(Key.Escape);
        await See("Menu");
        // The map opens anew after the stadium and has its notices to show again.
        await ReadNoticesByKeys();
    }

    /// <summary>Whoever stands on the map is found as buttons are.</summary>
    async Task MeetChallenger()
    {
        Assert.True(await Visitor.Waits(() => Scenes.First<MapStreetBattleController>() != null), "Nobody waits in the street.");
        await Visitor.Rests(2);
        // Tab goes from one target to the next; how many lie before the challenger isn't known, so
        // the mark is checked before each press.
        for (var i = 0; !IsMarked(Scenes.First<MapStreetBattleController>()!); i++)
        {
            Assert.True(i < 40, "No key leads to whoever waits in the street.");
            await keys.Press(Key.Tab);
        }
        Keep("Somebody waits");
        await keys.Press(Key.Enter);
        await See("Edit team");
        await Back();
        Assert.True(await Visitor.Waits(() => !Scenes.First<MapUIController>()!.IsCovered), "There is no way back from him.");
        await IsFree();

        static bool IsMarked(Component thing)
        {
            // The same point that Gate touches, four units above the thing's position. A mark
            // counts when its centre is less than 20 from there on the screen: 9 across and 12
            // down make 15 and count, 12 and 16 make exactly 20 and don't.
            var place = ZRMapMain.Instance!.MapOrbit.MainCamera.WorldToScreen(thing.Transform.Position + new Vector3(0, 4, 0));
            return KeyFocus.Button is MapTarget target && Vector2.Distance(target.Rect.ScreenCenter(), new(place.X, place.Y)) < 20;
        }
    }

    async Task StandInStadium()
    {
        // Shown figures are asked for only after the ring has been turned to somebody; before that
        // it is enough that the stadium isn't busy.
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() is { Errand.IsBusy: false }), "The stadium stays busy.");
        await Visitor.Rests(1);
        await TurnToSomebody();
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() is { Figures.IsShown: true, Errand.IsBusy: false }), "Nobody stands there.");
        await Visitor.Rests(1);
        Keep("Stadium");
    }

    /// <summary>Turns the ring until there is somebody to play: some of its places are empty.</summary>
    async Task TurnToSomebody()
    {
        // Gives up after eight turns without failing, so a caller finds out at its next step. If
        // somebody is there already, no key is pressed.
        for (var turns = 0; turns < 8 && !Vesk.Desktop.Visitor.CanPress("Start duel"); turns++)
        {
            await keys.Press(Key.Right);
            await Visitor.Rests(1);
        }
    }

    async Task LookAround()
    {
        // Every screen opened from here on has to be closed again by a Back or its own button,
        // because the next entry is looked for on the screen below. The check at the end notices
        // when one Back is missing.
        await Open("Missions", "First steps");
        await Confirm("Receive all");
        await Confirm("Close");
        await Back();
        await Open("Presents", "Presents");
        await Back();

        await Open("Menu", "Shop");
        await Open("Shop", "Sets");
        await keys.Choose("Items");
        await Visitor.Rests(0.6);
        await keys.Choose("CP booster");
        await keys.Choose("60");
        await Confirm("Buy");
        await Confirm("Close");
        await Visitor.Rests();
        Keep("Bought");
        await Back();
        await Open("Bag", "Training");
        // Goes by position instead of by name, so it depends on how the page is laid out.
        await keys.Press(Key.Down, Key.Right);
        Keep("Bag");
        await keys.Press(Key.Enter);
        await See("Discard");
        await Back();
        await Back();
        await Open("Teammates", "Sort and filter");
        await keys.Press(Key.Down, Key.Right, Key.Enter);
        await Visitor.Rests(1);
        Keep("Cards");
        await keys.Press(Key.Down, Key.Enter);
        await See("Friendship");
        await Back();
        await Back();
        await Back();
        await Open("Teams", "Street team");
        await keys.Press(Key.Enter);
        await See("Save team");
        await Visitor.Rests(1);
        // This player has to be among those offered on the page of the team.
        await keys.Choose("Zeca Palmital");
        await Confirm("Choose");
        await Visitor.Rests(1);
        Keep("Changed team");
        await keys.Choose("Save team");
        await See("Team saved. Looks good on paper.");
        await Confirm("Close");
        await Back();
        await Back();
        await Open("Followers", "Requests");
        await Back();
        await Back();
        // The chat and the options are opened from the map next, so nothing may lie over it.
        Assert.False(Scenes.First<MapUIController>()!.IsCovered, "One step back too few.");
    }

    /// <summary>The main button, which needs no mark.</summary>
    async Task Confirm(string button)
    {
        await See(button);
        // Enter goes to whatever the main button is at that moment. The text must therefore be on
        // a button that can be pressed, with no lock left, before the key goes down.
        Assert.True(await Visitor.Waits(() => Locks == 0 && Vesk.Desktop.Visitor.CanPress(button)), $"\"{button}\" can't be reached.");
        await Visitor.Rests(0.4);
        await keys.Press(Key.Enter);
    }

    async Task Open(string entry, string answer)
    {
        await keys.Choose(entry);
        // The text belongs to the screen that should open, so seeing it shows that the entry led
        // there.
        await See(answer);
    }

    /// <summary>Goes back one step. A busy screen would swallow the key, but one that waits for an answer counts as busy, too.</summary>
    async Task Back()
    {
        // For three seconds, the first rest included, a busy screen is waited for. After that only
        // the locks count, so a screen that is busy because it waits for an answer can still be
        // left. The result of the wait isn't checked: Escape is pressed in either case.
        var end = Time.UnscaledNow + 3;
        await Visitor.Rests(0.5);
        await Visitor.Waits(() => Locks == 0 && (Time.UnscaledNow > end || !Scenes.All<BaseSceneController>().Any(screen => screen is { IsCovered: false, Errand.IsBusy: true })));
        await keys.Press(Key.Escape);
        await Visitor.Rests(1);
    }

    async Task Talk()
    {
        // The button and the field get names here so that Choose and Mark can find them.
        var chat = Scenes.First<ChatController>()!;
        (chat.Bar.OpenButton.Actor.Name, chat.Form.MessageInput.Actor.Name) = ("Talk", "Message");
        await keys.Choose("Talk");
        Assert.True(await Visitor.Waits(() => chat.Form.Window.IsOpen()), "The chat stays closed.");
        await Visitor.Rests(1);
        await keys.Choose("Home");
        await keys.Mark("Message");
        await keys.Write(Words);
        Keep("Written");
        await keys.Press(Key.Enter);
        // The text has to come back as a bubble in the list; standing in the field isn't enough.
        Assert.True(await Visitor.Waits(() => chat.Form.List.Actor.AllInChildren<Bubble>().Any(bubble => bubble.Text == Words)), "What was written isn't there.");
        await LookAtTalker(chat);
        // Out of the field, then out of the chat.
        await Back();
        await Back();
        Assert.True(await Visitor.Waits(() => chat.Form.Window.IsClose()), "The chat stays open.");
    }

    async Task LookAtTalker(ChatController chat)
    {
        // The last message with a bubble that says something else, so the line just written is
        // passed over. Last throws if nobody else has spoken.
        var line = chat.Form.List.Actor.AllInChildren<ChatMessage>().Last(line => line.Actor.AllInChildren<Bubble>().Any(bubble => bubble.Text != Words));
        line.Button!.Actor.Name = "Somebody";
        await keys.Choose("Somebody");
        await See("Nice");
        await Back();
        // Talk goes back two more steps after this, which count from the chat, so the page has to
        // be gone first.
        Assert.True(await Visitor.Waits(() => !Scenes.IsLoaded(SceneNames.OtherUserPage)), "His page stays open.");
    }

    async Task SignOutByKeys()
    {
        // The text that proves one screen is the entry to the next.
        await Open("Menu", "Options");
        await Open("Options", "Your account");
        await Open("Your account", "Sign out");
        await keys.Choose("Sign out");
        await See("Sign out here? Your player waits where you left off.");
        // The same words twice: the first press brings up the question, this one answers it. The
        // title then shows that the user is signed out.
        await keys.Choose("Sign out");
        await See("Tap to kick off");
    }
}
