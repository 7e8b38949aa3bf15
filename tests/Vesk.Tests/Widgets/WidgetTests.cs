/*
 * Checks single controls, each built on the canvas by its own test: dropdowns, running names,
 * gauges, late pictures, booster toggles and the window for a learned skill, and beside them the
 * rule for which side a skill helps. Callbacks write into local lists or counters, so a test sees
 * how often something was told as well as what is shown. Opening and closing take time, which is
 * why steps stand between input and check. Choose and Digits serve several tests or cases.
 */
using System.Text.RegularExpressions;
using Kiln;
using Vesk.Content;
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class WidgetTests : UiTest
{
    [Fact]
    public void A_dropdown_opened_again_has_its_new_options_only()
    {
        var picked = new List<int>();
        var dropdown = Ui.Dropdown("1", "2", "3").On(Canvas.Actor).Pin(Corner.Middle);
        dropdown.OnSelected = picked.Add;
        Step();
        Choose(dropdown, 2);
        Assert.Equal(("3", false), (dropdown.SelectLabelText.Text, dropdown.IsListShow));

        dropdown.ClearOptions();
        Assert.Equal("", dropdown.SelectLabelText.Text);
        dropdown.Add("50", "100");
        Choose(dropdown, 0);
        // Only the two choices are told; clearing the options in between empties the label without
        // a call.
        Assert.Equal([2, 0], picked);
        // The rows of the three old options must be gone, or the new ones would stand behind them
        // and index 0 would pick "1".
        Assert.Equal(2, dropdown.View.Content.Actor.Children.Count);
        Assert.Equal("50", dropdown.SelectLabelText.Text);
    }

    [Fact]
    public void A_press_outside_an_open_dropdown_or_escape_only_closes_it()
    {
        var pressed = 0;
        // At the lower edge there is no room beneath, so the list has to open upwards. Heights on
        // the screen grow upwards.
        var dropdown = Ui.Dropdown("1", "2").On(Canvas.Actor).Pin(Corner.Bottom);
        var other = Ui.CloseButton().On(Canvas.Actor).Pin(Corner.Top);
        other.OnReactionComplete = _ => pressed++;
        Step();
        Finger.Click(dropdown.DropdownButton);
        StepSeconds(0.5);
        Assert.True(dropdown.Card.Rect.ScreenCenter().Y > dropdown.Rect.ScreenCenter().Y, "The list would open below the screen.");
        // The open list uses up this click, so the button under the finger must not react.
        Finger.Click(other);
        Assert.Equal((0, false), (pressed, dropdown.IsListShow));

        StepSeconds(0.5);
        dropdown.Show();
        StepSeconds(0.5);
        Host.Input.KeyDown(Key.Escape);
        StepSeconds(0.5);
        Assert.Equal((0, false, 0), (pressed, dropdown.IsListShow, dropdown.Value));

        dropdown.Show();
        // Hiding an open dropdown closes its list, so it does not come back open.
        dropdown.Actor.ActiveSelf = false;
        dropdown.Actor.ActiveSelf = true;
        Assert.False(dropdown.IsListShow);
    }

    [Fact]
    public void Arrows_and_enter_choose_in_an_open_dropdown()
    {
        var picked = new List<int>();
        var dropdown = Ui.Dropdown([.. Enumerable.Range(1, 20).Select(i => i.ToString())]).On(Canvas.Actor).Pin(Corner.Middle);
        dropdown.OnSelected = picked.Add;
        Step();
        // Pressed while the list is closed and must choose nothing, as must the last Enter.
        Press(Key.Down);
        dropdown.Show();
        StepSeconds(0.5);
        // End goes to index 19 and Up to 18, whose text is "19", so whatever the two Downs reached
        // does not matter.
        foreach (var key in new[] { Key.Down, Key.Down, Key.End, Key.Up, Key.Enter }) Press(key);
        Assert.Equal(("19", false), (dropdown.SelectLabelText.Text, dropdown.IsListShow));
        Press(Key.Enter);
        Assert.Equal([18], picked);
    }

    [Fact]
    public void A_rank_without_cells_says_so()
    {
        var block = Ui.RankBlock(ABILITY_ID.CC, "Nothing here yet").On(Canvas.Actor);
        Step(2);
        var empty = block.Rect.Height;
        Assert.True(block.EmptyText.Actor.Active);
        for (var i = 0; i < 4; i++) block.Add(Ui.Card(320, 330));
        Step(2);
        // One line of cards could add 330 at most, so more than 500 shows that the four have gone
        // on to a second line.
        Assert.Equal((false, true), (block.EmptyText.Actor.Active, block.Rect.Height > empty + 500));
    }

    [Fact]
    public void A_name_runs_only_between_start_and_stop()
    {
        var name = Ui.Marquee(TextStyles.Row, "Friederike-Charlotte von Oppenheimer").On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 200, 60);
        float Place() => name.Label.Rect.AnchoredPosition.X;
        StepSeconds(2);
        Assert.Equal(0, Place());
        name.ScrollStart();
        StepSeconds(2);
        name.ScrollStop();
        var stopped = Place();
        StepSeconds(1);
        Assert.Equal((true, stopped), (stopped < -90, Place()));
        name.ScrollStart();
        // A new start begins from 0 and not from where the last run was stopped.
        Assert.Equal(0, Place());

        StepSeconds(2);
        name.Actor.ActiveSelf = false;
        var hidden = Place();
        StepSeconds(1);
        name.Actor.ActiveSelf = true;
        StepSeconds(0.9);
        // Hiding ends the run: the name has not moved while hidden, nor in the 0.9 seconds after
        // it is shown again.
        Assert.Equal(hidden, Place());
    }

    [Theory]
    [InlineData(1000, 600, 0, 0.5f, 0, "500", "500")]
    [InlineData(1000, 600, 0, 0.7f, 0, "700", "600")]
    [InlineData(1000, 600, 0, 0.3f, 0, "300", "300")]
    [InlineData(1000, 600, 200, 1, 0.5f, "1100", "600")]
    [InlineData(1000, 600, 200, 1, 1, "1200", "600")]
    [InlineData(0, 0, 0, 1, 1, "0", "0")]
    public void Both_sides_of_a_duel_count_up_to_their_own_ends(int you, int vs, int boost, float fill, float boostFill, string youText, string vsText)
    {
        var gauge = Ui.DoubleGauge().On(Canvas.Actor);
        gauge.SetBaseCP(you, vs, 0);
        gauge.SetBoostCP(boost, 0, 0);
        (gauge.GaugeFillAmount, gauge.BoostFillAmount) = (fill, boostFill);
        Assert.Equal((youText, vsText), (Digits(gauge.YouCPText), Digits(gauge.VsCPText)));
        Assert.Equal(boost > 0, gauge.YouBoostText.Actor.ActiveSelf);
    }

    [Fact]
    public void A_level_shows_what_was_gained_in_it()
    {
        var progress = new LevelProgressBarUI { LevelPlate = Ui.Tag("", Palette.Turf400), ExpGauge = Ui.Gauge(0, 1) };
        progress.SetExpGauge(new() { BasePoint = 100, Point = 150, NextPoint = 300 });
        // Points count from the start of the level: 150 - 100 gained of 300 - 100 needed. The
        // pattern strips the markup around the numbers.
        Assert.Equal("50 /200", Regex.Replace(progress.ExpGauge.Numbers.Text, "<[^>]*>", ""));
    }

    [Fact]
    public void A_picture_that_comes_late_does_not_replace_a_later_one()
    {
        var image = Ui.Picture(null).On(Canvas.Actor);
        var (first, second) = (new TaskCompletionSource<Picture?>(), new TaskCompletionSource<Picture?>());
        var (old, current) = (Draw.Coin(paid: true), Draw.Coin(paid: false));
        image.ShowLater(first.Task);
        image.ShowLater(second.Task);
        // The request made last is answered first. The answer to the older one then arrives and
        // has to be ignored.
        second.SetResult(current);
        Step();
        first.SetResult(old);
        Step();
        Assert.Same(current, image.Picture);
    }

    [Fact]
    public void Of_the_sizes_of_a_booster_one_is_chosen()
    {
        var chosen = new List<ITEM_SIZE_ID>();
        var row = Ui.Card().On(Canvas.Actor);
        ITEM_SIZE_ID[] sizes = [ITEM_SIZE_ID.S, ITEM_SIZE_ID.M];
        var toggles = Array.ConvertAll(sizes, size => Ui.BoosterToggle(size).On(row).At((int)size * 160, 0));
        foreach (var toggle in toggles) toggle.Set(3, toggle.ItemSize == ITEM_SIZE_ID.S, () => chosen.Add(toggle.ItemSize));
        Step();
        // S is chosen at the start, so the first click tells nothing, the second chooses M, the
        // third repeats it and the fourth returns to S.
        foreach (var index in new[] { 0, 1, 1, 0 })
        {
            Finger.Click(toggles[index].Button);
            StepSeconds(0.4);
        }
        Assert.Equal([ITEM_SIZE_ID.M, ITEM_SIZE_ID.S], chosen);
        Assert.Equal([true, false], toggles.Select(toggle => toggle.Face.Chosen));
    }

    [Fact]
    public void A_learned_skill_tells_once_that_it_was_closed_and_rests_then()
    {
        var closed = 0;
        var window = Ui.TrainingAcquireWindow().On(Canvas.Actor);
        window.Initialize(() => closed++);
        Step();
        // The window has not been opened yet, so closing it must not count.
        window.Close();
        Assert.Equal(0, closed);
        // The tag belongs to the name and has to appear as plain letters, not turn the text bold.
        window.Setup(POWER_TYPE.Red, new() { SkillType = SPECIAL_SKILL_TYPE.Shoot, Names = new() { EN = "<b>Volley" } }, isInUse: true);
        window.Open();
        StepSeconds(1);
        Assert.Equal(["You’ve learned <b>Volley.", "It’s in your boots now."], window.Page.Text.ShownText.Split('\n'));
        Host.Input.KeyDown(Key.Escape);
        StepSeconds(1);
        Assert.Equal((1, false), (closed, window.Page.Content.ActiveSelf));
    }

    [Theory]
    [InlineData(GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.Red, true, false)]
    [InlineData(GAME_OFFENSIVE_MODE.Deffence, POWER_TYPE.Red, false, false)]
    [InlineData(GAME_OFFENSIVE_MODE.Deffence, POWER_TYPE.Blue, true, false)]
    [InlineData(GAME_OFFENSIVE_MODE.Deffence, POWER_TYPE.Yellow, false, true)]
    [InlineData(GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.Yellow, false, false)]
    [InlineData(GAME_OFFENSIVE_MODE.None, POWER_TYPE.Red, false, false)]
    [InlineData(GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.None, false, false)]
    public void A_skill_helps_one_side_or_the_keeper(GAME_OFFENSIVE_MODE side, POWER_TYPE energy, bool field, bool keeper)
    {
        MD_SpecialSkillBaseMaster Skill(SPECIAL_SKILL_TYPE type) => new() { SkillType = type };
        var skills = new SpecialParameter(Skill(SPECIAL_SKILL_TYPE.Past), Skill(SPECIAL_SKILL_TYPE.Block), Skill(SPECIAL_SKILL_TYPE.Keeper));
        // In these cases the field is helped by Red in offence and Blue in defence, the keeper by
        // Yellow in defence alone. Without a side or an energy nobody is helped.
        Assert.Equal((field, keeper), (skills.HaveSpecialSkillFD(side, energy), skills.HaveSpecialSkillGK(side, energy)));
    }

    /// <summary>
    /// Expects a closed dropdown, as the first click has to open it. The option is the index of a
    /// row in the list, counted from 0.
    /// </summary>
    void Choose(OriginalDropdownController dropdown, int option)
    {
        // Lets an earlier opening or closing finish before the click.
        StepSeconds(0.5);
        Finger.Click(dropdown.DropdownButton);
        StepSeconds(0.5);
        Finger.Click(dropdown.View.Content.Actor.Children[option].Get<SimplePressButtonPane>()!);
        StepSeconds(0.1);
    }

    /// <summary>
    /// Keeps the digits alone, so signs and separators in the text play no part in the comparison.
    /// </summary>
    static string Digits(Label label) => string.Concat(label.Text.Where(char.IsDigit));
}
