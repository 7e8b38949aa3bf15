/*
 * Drives the screens around a duel with a test pointer and reads the labels, figures and sounds
 * they produce. Tests of the result and reward screens first set up a finished duel through
 * DuelSample, then load the scene and put its question. Begin does this and returns the pending
 * answer, Ask also runs 400 steps, and AskOffer waits for the offer to open. The duel must be
 * prepared before the scene is loaded, and the returned task shows whether the player's presses
 * have answered the question.
 */
using Kiln;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Duel;
using Vesk.Tests.Screens;

namespace Vesk.Tests.Duel;

/// <summary>The screens before, between and after duels.</summary>
public sealed class AroundDuelTests : ScreenTest
{
    /// <summary>
    /// Runs before each test, as xUnit builds a new instance for each one; this is the inherited
    /// Begin without arguments.
    /// </summary>
    public AroundDuelTests() => Begin();

    [Fact]
    public void A_flick_leaves_the_items_and_the_whole_preparation()
    {
        var menu = Open<DuelPreparingController>(SceneNames.DuelPreparing);
        Press(menu.DuelNextButton);
        StepUntil(() => menu.Items.Window.IsOpen());
        var finger = new TestPointer(() => Step());
        finger.Press(menu.Items.DuelItems.Bag);
        // A quick drag that starts on the bag itself: it has to close the items and the
        // preparation scene behind them, not scroll or choose something.
        finger.MoveBy(new(0, -300), steps: 4);
        finger.Release();
        StepUntil(() => !Scenes.IsLoaded(SceneNames.DuelPreparing));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_look_at_the_skills_keeps_the_strength_of_a_rematch()
    {
        Assert.True(Await(SeededDuel.Prepare(SceneNames.DuelPreparing)));
        // A figure set by hand, so that a team loaded afresh on the way back from the skills would
        // show up as another number. It is set before the menu opens.
        WorldManager.DuelInformation.MyTeamData.Members[0].EnergyParameter = new(805, 1, 1, 1);
        var menu = Open<DuelPreparingController>(SceneNames.DuelPreparing);
        Press(menu.ChangeButton);
        Press(menu.EditButton);
        StepUntil(() => Scenes.IsLoaded(SceneNames.SpecialSkillSetting));
        Scenes.Find(SceneNames.SpecialSkillSetting)!.All<BaseSceneController>().First().RemoveScene();
        // The screen is gone before the menu has finished its work on the return, so the strength
        // is compared only after the errand ends.
        StepUntil(() => !menu.Errand.IsBusy);
        Assert.Equal(805, WorldManager.DuelInformation.MyTeamData.Members[0].EnergyParameter.BaseCP);
        Assert.Contains(menu.Mine.Actor.AllInChildren<Label>(), label => label.Text == "805");
    }

    [Fact]
    public void Who_has_no_room_for_a_teammate_and_buys_none_chooses_again()
    {
        var menu = Open<DuelPreparingController>(SceneNames.DuelPreparing);
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), LocalItemUtility.ENERGY_BALL, 60));
        // The menu was opened before the balls were given, so its items have to be read again.
        Await(menu.Items.DuelItems.GetDuelItemsInfo());
        var (most, cards) = (Await(Connection.GetUserDetail())!.UserState!.FriendPlayerMax, MasterDataManager.Instance!.PlayerMasterList);
        // Fills the team up to the user's own limit, so that the start button runs into the
        // message about a full team.
        for (var i = 0; i < most; i++) Await(Connection.TestAddFriendPlayer(Connection.GetUserKey(), cards[i].MasterId));
        var full = GameText.GetText("FriendLimitMessage");
        Press(menu.StartButton);
        StepUntil(() => Front()?.Text.Text == full);
        Press(Front()!.Buttons.AllInChildren<SimplePressButton>().Last());
        // Waits for another dialog than the first, since for some steps the old one may still be
        // in front.
        StepUntil(() => Front() is { } offer && offer.Text.Text != full);
        Press(Front()!.CloseButton!);
        // Closing the offer without buying leads back to the same message, and closing that one
        // leads back to the menu with nothing started.
        StepUntil(() => Front()?.Text.Text == full);
        Press(Front()!.CloseButton!);
        StepUntil(() => Front() == null && !menu.Errand.IsBusy);
        Assert.True(Scenes.IsLoaded(SceneNames.DuelPreparing));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Street_battles_are_played_anywhere_at_the_hour_of_their_stadium()
    {
        HashSet<ASSOCIATION_AREA> areas = [];
        // The area may differ from one opening to the next, so the menu is opened twelve times and
        // more than one area must turn up. The hour, in contrast, must match the current stadium
        // at each opening.
        for (var i = 0; i < 12; i++)
        {
            var menu = Open<ChallengerBattleMenu>(SceneNames.ChallengerBattleMenu);
            StepUntil(() => menu.IsInitialized);
            Assert.Equal((DuelMode.Challenge, WorldManager.GetCurrentStadiumInfo().DayNight), (WorldManager.DuelInformation.Mode, WorldManager.DuelInformation.DuelDayNight));
            areas.Add(WorldManager.DuelInformation.DuelArea);
            menu.RemoveScene();
            StepUntil(() => !Scenes.IsLoaded(SceneNames.ChallengerBattleMenu));
        }
        Assert.True(areas.Count > 1);
    }

    [Fact]
    public void The_member_pressed_last_stands_before_a_street_battle_and_moves_only_while_seen()
    {
        var menu = Open<ChallengerBattleMenu>(SceneNames.ChallengerBattleMenu);
        var (figure, faces) = (menu.Opponent.Figure, menu.Opponent.Team.Member);
        var finger = new TestPointer(() => Step());
        var shirt = Shirt();
        Assert.NotNull(shirt);
        finger.Click(faces[0]);
        StepUntil(() => Shirt() is { } other && other != shirt);
        // Three presses without waiting in between: the models may arrive in any order, yet the
        // one pressed last, at place 1, has to stay. It wears the shirt seen at the start.
        foreach (var place in (int[])[2, 0, 1]) finger.Click(faces[place]);
        StepUntil(() => Shirt() == shirt);
        // Gives models that are still loading the time to arrive; none may replace the figure or
        // stand beside it.
        Step(60);
        Assert.Same(shirt, Shirt());
        Assert.Single(figure.Place.Children);

        Press(menu.NextButton);
        StepUntil(() => menu.Items.Window.IsOpen() && !figure.IsShown);
        Press(menu.Items.Frame.Close);
        StepUntil(() => !menu.Errand.IsBusy && figure.IsShown);
        Press(menu.PlayerTeamInfo.EditButton);
        StepUntil(() => Scenes.IsLoaded(SceneNames.MyTeamEdit) && !figure.IsShown);
        Scenes.Find(SceneNames.MyTeamEdit)!.All<BaseSceneController>().First().RemoveScene();
        StepUntil(() => !menu.Errand.IsBusy && figure.IsShown);
        // Closing right after a press leaves a model on its way, which must not appear once the
        // scene is gone. The search below therefore includes inactive ones.
        finger.Click(faces[2]);
        Press(menu.Menu.Frame.Close);
        StepUntil(() => !Scenes.IsLoaded(SceneNames.ChallengerBattleMenu));
        Step(60);
        Assert.Empty(Scenes.All<SoccerPlayer>(alsoInactive: true));
        Assert.Empty(Errors);

        // Null while nobody can be seen.
        Texture? Shirt() => figure.SoccerModel is { Actor.Layer: Layers.Person } model
            ? model.modelObj.AllInChildren<SkinnedMeshRenderer>().First(static part => part.Actor.Name == "Tops").Materials[0]!.Texture : null;
    }

    [Theory]
    [InlineData(38, "37 Next: level 38, 38 Next: level 39, 38! Next: level 39, 38 Next: level 39")]
    [InlineData(39, "37 Next: level 38, 38 Next: level 39, 38! Next: level 39, 38 Next: level 39, 39 Next: level 40, 39! Next: level 40, 39 Next: level 40")]
    public void Each_level_is_celebrated_when_it_is_reached_and_the_line_below_names_the_next(int reached, string expected)
    {
        DuelSample.Begin(DuelMode.Single, 1, isWon: true).GameResultValue!.AfterExp!.Level = reached;
        List<string> shown = [];
        var answer = Ask(DuelScreenNames.SingleReward, () =>
        {
            if (Scenes.First<RewardExpGauge>() is not { } gauge) return;
            // Sums up what is seen in one step; "!" marks the moment at which the plate is
            // enlarged.
            var now = $"{gauge.Level.Text}{(gauge.Plate.Transform.LocalScale.X > 1.1f ? "!" : "")} {gauge.Next!.Text}";
            // Only changes are noted, so a level that stands for many steps appears once. Going
            // from 37 to 38 gives "37", "38", "38!" and "38" again as the plate shrinks back.
            if (shown.LastOrDefault() != now) shown.Add(now);
        });
        Assert.Equal(expected, string.Join(", ", shown));
        Assert.False(answer.IsCompleted);
    }

    [Fact]
    public void Two_friends_who_come_closer_are_heard_as_one()
    {
        DuelSample.Befriend(DuelSample.Begin(DuelMode.Challenge, 3, isWon: true));
        var most = 0;
        // Keeps the highest number of looping sounds that played at the same moment; 1 rules out
        // both silence and a doubled sound.
        Ask(DuelScreenNames.Reward, () => most = Math.Max(most, SoundManager.Instance!.SourceSeList.Count(static source => source is { IsPlaying: true, Loop: true })));
        Assert.Equal(1, most);
    }

    [Fact]
    public void Small_reasons_have_room_for_their_words_in_every_language()
    {
        var match = DuelSample.Begin(DuelMode.Single, 1, isWon: true).MatchResults[0];
        foreach (var language in Enum.GetValues<LANG_CODE>())
        {
            Language.SetGameLanguage(language);
            // Leaves out the first three reasons, so the card holds the rest: position, time left,
            // role and skill. It is built anew after the language is set.
            var card = ReasonCard.Build([.. Reason.Of(match).Skip(3)]);
            Assert.DoesNotContain(card.Actor.AllInChildren<Label>(), static label => label.IsCut || label.PreferredWidth > label.Rect.Width);
        }
    }

    [Theory]
    [InlineData(false, "103% : 112%", "12:50 · 12:50"), InlineData(true, "-- : --", null)]
    public void Each_share_has_its_own_place_and_no_time_counts_in_lessons(bool isLesson, string share, string? time)
    {
        var (you, vs) = DuelSample.Begin(DuelMode.Single, 1, isWon: true).MatchResults[0];
        // Both sides get a throw with 12.5 seconds, which the card writes as 12:50.
        var reasons = Reason.Of(new(Thrown(you), Thrown(vs)));
        Assert.Equal(["EnergyLevel", "Timing", "Colour", "Position", "TimeLeft", "Role", "Skill"], reasons.Select(reason => reason.TextID["Label_Result_".Length..]));
        var texts = ReasonCard.Build([reasons[4]]).Actor.AllInChildren<Label>().Select(label => label.ShownText).ToArray();
        // The time is the third label; in a lesson there is none, so ElementAtOrDefault gives
        // null, as expected there.
        Assert.Equal((share, time), (texts[1], texts.ElementAtOrDefault(2)));

        EnergyBattleResultData Thrown(EnergyBattleResultData side) =>
            side with { Battle = side.Battle with { IsTutorialMode = isLesson, Throw = side.Battle.Throw with { Time = 12.5f } } };
    }

    /// <summary>
    /// The floats nearest to 1.05 and 1.15 lie slightly below them, so cutting off the exact
    /// product would give 104 and 114. The expected 105 and 115 require that this error is
    /// absorbed, while 1.067 still becomes 106 and 0.999 becomes 99.
    /// </summary>
    [Theory]
    [InlineData(1.067f, 106), InlineData(1.05f, 105), InlineData(1.15f, 115), InlineData(0.999f, 99)]
    public void Shares_are_rounded_down(float share, int percent) => Assert.Equal(percent, Reason.Percent(share));

    [Theory]
    [InlineData(1), InlineData(4), InlineData(7)]
    public void No_gift_is_left_out_and_a_lone_one_has_its_name(int count)
    {
        // The gifts are the same item in the numbers 1, 2, 3 and so on, so a gift that is missing
        // or out of order can be told by its "×" label.
        BonusItemValue[] gifts = [.. Enumerable.Range(1, count).Select(number => new BonusItemValue { Type = PRESENT_TYPE.Item, Id = LocalItemUtility.ENERGY_BALL, Number = number })];
        var texts = Gift.Strip(Gift.Of(new() { BonusItems = gifts })).Actor.AllInChildren<Label>().Select(label => label.Text).ToArray();
        Assert.Equal(gifts.Select(gift => "×" + gift.Number), texts.Where(text => text.StartsWith('×')));
        Assert.Equal(count == 1, texts.Contains(MasterDataManager.Instance!.GetItemMaster(LocalItemUtility.ENERGY_BALL)!.Names.ToLString()));
    }

    [Fact]
    public void Whoever_presses_all_the_time_sees_a_single_duel_counted_to_its_end()
    {
        DuelSample.Begin(DuelMode.Single, 1, isWon: true);
        List<string> heard = [];
        var answer = Begin(DuelScreenNames.SingleResult);
        // Listens only after the scene is open, so sounds of the opening are not counted, and lets
        // go below because the event is static and would outlast the test.
        UiSound.Player += heard.Add;
        var finger = new TestPointer(() => Step());
        var presses = 0;
        // The limit ends the loop if the question is never answered, and the assertion after it
        // then fails.
        for (; !answer.IsCompleted && presses < 400; presses++) Click(finger, 40, 500);
        UiSound.Player -= heard.Add;
        Assert.True(answer.IsCompleted);
        // Though there are many presses, only one is heard, and the points have reached their
        // final value instead of stopping halfway.
        Assert.Equal((1, "4,412"), (heard.Count(static sound => sound == UiSound.Press), Scenes.First<MatchStats>()!.Sides.You.Points.Text));
    }

    [Fact]
    public void Matches_go_round_and_only_a_giant_killing_keeps_one_from_going_on()
    {
        DuelSample.Begin(DuelMode.Challenge, 3, isWon: true);
        var answer = Ask(DuelScreenNames.Result);
        var pages = Scenes.First<SnapScrollRect>()!;
        var finger = new TestPointer(() => Step());
        for (var i = 0; i < 2; i++)
        {
            finger.Press(pages);
            finger.MoveBy(new(200, 0), steps: 3);
            finger.Release();
            // The first swipe leads to index 2; the second goes the same way, but the page stays
            // there, and the celebration is on screen afterwards.
            Assert.Equal(2, pages.XIndex);
        }
        Assert.True(IsCelebrated);
        // A press during the celebration must not answer the question; 30 more steps show that it
        // has no late effect either.
        Click(finger, 40, 500);
        Step(30);
        Assert.False(answer.IsCompleted);
        StepUntil(() => !IsCelebrated);
        Press(Scenes.First<TapPrompt>()!);
        Assert.True(answer.IsCompleted);
    }

    [Theory]
    [InlineData(DuelScreenNames.SingleReward, DuelMode.Single, UiSound.Back), InlineData(DuelScreenNames.Reward, DuelMode.Challenge, UiSound.Press)]
    public void Rewards_close_with_a_press_anywhere_once_all_of_them_are_seen(string scene, DuelMode mode, string sound)
    {
        DuelSample.Begin(mode, mode == DuelMode.Single ? 1 : 3, isWon: true);
        List<string> heard = [];
        var answer = Begin(scene);
        UiSound.Player += heard.Add;
        // The gauge is fetched before the presses, because its text is read after the question is
        // answered.
        var (finger, gauge) = (new TestPointer(() => Step()), Scenes.First<RewardExpGauge>()!);
        for (var presses = 0; !answer.IsCompleted && presses < 600; presses++)
        {
            // Its button lies on the same ground.
            if (mode == DuelMode.Challenge && Scenes.All<Label>().FirstOrDefault(static label => label.Text == "Continue") is { } button) finger.Click(button);
            else Click(finger, 40, 500);
        }
        UiSound.Player -= heard.Add;
        // The whole list is compared, so a press that only hurries the show along must be silent,
        // and the closing sound, which depends on the scene, comes once and last.
        Assert.Equal(["Battle_LvUp", "Coin", "Coin", "Coin", sound], heard);
        Assert.Equal(("+1,120", 1), (gauge.Gained.Text, gauge.Gained.Alpha));
    }

    [Fact]
    public void A_training_s_result_names_the_skill_and_closes_at_any_moment()
    {
        // The language is set before the scene loads, and the skill is then looked for by its
        // Portuguese name.
        SystemSetting.SetSystemLangCodeForLangCode(LANG_CODE.PT_BR);
        SystemSetting.LoadKeys();
        DuelSample.Train();
        var answer = Begin(DuelScreenNames.TrainingResult);
        Step(20);
        Assert.Contains(Scenes.All<Label>(), static label => label.Text == "Comboio de carga");
        Press(Scenes.All<Label>().First(static label => label.Text == "Close"));
        Assert.True(answer.IsCompleted);
        // Closing after 20 steps cuts the show short; whatever still runs has 600 steps in which
        // to fail.
        Step(600);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_developer_can_look_at_every_screen_that_only_a_duel_opens()
    {
        // Reads the names by reflection, so a constant added to DuelScreenNames is tested without
        // a change here. GetValue takes null because constants have no instance.
        foreach (var screen in typeof(DuelScreenNames).GetFields().Select(field => (string)field.GetValue(null)!))
        {
            var prepared = DuelScreens.Prepared(screen);
            Assert.NotEqual(screen, prepared);
            Assert.True(Scenes.Knows(prepared), $"{prepared} for {screen}");
        }
    }

    [Fact]
    public void Whoever_joins_pops_up_whole_on_his_album_page_and_no_face_lies_below_the_bar()
    {
        DuelSample.Join(DuelSample.Begin(DuelMode.Single, 1, isWon: true), hasAlbum: true);
        var (hasPopped, faults) = (false, new List<string>());
        Ask(DuelScreenNames.PlayerGet, Look);
        // The pop may come after the 400 steps of Ask, so the look goes on at each step until it
        // has been seen.
        StepUntil(() =>
        {
            Look();
            return hasPopped;
        });
        Assert.Empty(faults);

        void Look()
        {
            foreach (var face in Scenes.All<PlayerDirectoryFirendMold>())
            {
                var list = face.Actor.GetInParents<ScrollView>()!;
                // Faces and list each have their own coordinates, so the edges are compared on the
                // screen.
                var (left, right) = (Edge(face.Rect, face.Rect.Bounds.Left), Edge(face.Rect, face.Rect.Bounds.Right));
                if (left < Edge(list.Rect, list.Rect.Bounds.Left)) faults.Add($"{face.PlayerName.Text} is cut.");
                if (right > Edge(list.VerticalBar!.Rect, list.VerticalBar.Rect.Bounds.Left)) faults.Add($"The bar lies over {face.PlayerName.Text}.");
                var (top, bottom) = (Top(face.Rect, face.Rect.Bounds.Top), Top(face.Rect, face.Rect.Bounds.Bottom));
                var edge = Top(list.Rect, list.Rect.Bounds.Top);
                // A face that straddles the upper edge of the list shows only in part. The 0.1
                // absorbs rounding, and the check ends with the pop, where an enlarged face may
                // reach over the edge.
                if (!hasPopped && top > edge && bottom < edge - 0.1f) faults.Add($"{face.PlayerName.Text} peeps out at the top.");
                hasPopped |= face.Transform.LocalScale.X > 1.1f;
            }
        }

        static float Edge(RectTransform rect, float x) => rect.ToScreen(new(x, 0)).X;

        static float Top(RectTransform rect, float y) => rect.ToScreen(new(0, y)).Y;
    }

    [Fact]
    public void Boosters_of_the_last_round_are_not_chosen_for_the_next()
    {
        var duel = DuelSample.Begin(DuelMode.Single, 1, isWon: false);
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), LocalItemUtility.ENERGY_BALL, 60));
        // Set before the scene opens, so that the card shows the 2 from the start.
        duel.SetGameRoundUseItem(LocalItemUtility.CP_BOOSTER, 2);
        AskOffer(DuelScreenNames.Retry);
        var card = Scenes.First<DuelItemsUI>(alsoInactive: true)!.Cards[DuelItem.CPBooster];
        Assert.Contains(card.Actor.AllInChildren<Label>(), label => label.Text == "2");
        // Takes the boosters out of the duel; the card is compared only after its items are read
        // again.
        duel.TakeGameRoundUseItems();
        Await(Scenes.First<DuelItemsUI>(alsoInactive: true)!.GetDuelItemsInfo());
        Assert.DoesNotContain(card.Actor.AllInChildren<Label>(), label => label.Text == "2");
    }

    [Fact]
    public void Between_matches_one_sees_how_it_stands()
    {
        DuelSample.Pause();
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), LocalItemUtility.ENERGY_BALL, 60));
        AskOffer(DuelScreenNames.Giveup);
        var board = Scenes.First<DuelRoundResultController>()!;
        // Blanks are dropped, so only the digits and the colon count, not their spacing.
        Assert.Equal("1:1", string.Concat(board.Score.ShownText.Where(letter => letter != ' ')));
    }

    /// <summary>
    /// Needs the result scene to be loaded, since Find is taken to give a scene.
    /// </summary>
    static bool IsCelebrated => Scenes.Find(DuelScreenNames.Result)!.All<CanvasGroup>().Any(static group => group.Actor.Name == "GiantKilling");

    static void Click(TestPointer finger, float x, float y)
    {
        finger.Press(new System.Numerics.Vector2(x, y));
        finger.Release();
    }

    void AskOffer(string scene)
    {
        Ask(scene);
        // The 400 steps of Ask are not relied on here; the offer must really be open before a test
        // reads it.
        StepUntil(() => Scenes.First<DuelRetryController>()!.Offer.IsOpen());
    }

    /// <summary>Opens a question and lets it show itself for a while.</summary>
    Task<bool> Ask(string scene, Action? look = null)
    {
        var answer = Begin(scene);
        // Runs all the steps even if the question is answered earlier, and calls look after each
        // one, so that look sees states that last a single step.
        for (var i = 0; i < 400; i++)
        {
            Step();
            look?.Invoke();
        }
        return answer;
    }

    Task<bool> Begin(string scene)
    {
        KilnSceneManager.Instance.LoadScene(scene);
        // Asks only when the scene is loaded and no lock is held any more.
        StepUntil(() => Scenes.IsLoaded(scene) && Locks == 0);
        // The question may sit on an inactive actor. The task is returned without waiting, because
        // the test itself has to step the game and press until it is answered.
        return Scenes.Find(scene)!.All<IQuestion<bool>>(alsoInactive: true).First().Ask();
    }
}
