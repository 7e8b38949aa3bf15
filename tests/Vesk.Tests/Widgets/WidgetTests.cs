using Kiln;
using Vesk.Content;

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
        Assert.Equal([2, 0], picked);
        Assert.Equal(2, dropdown.View.Content.Actor.Children.Count);
        Assert.Equal("50", dropdown.SelectLabelText.Text);
    }

    [Fact]
    public void A_press_beside_an_open_dropdown_or_escape_only_closes_it()
    {
        var pressed = 0;
        var dropdown = Ui.Dropdown("1", "2").On(Canvas.Actor).Pin(Corner.Middle);
        var other = Ui.CloseButton().On(Canvas.Actor).Pin(Corner.Top);
        other.OnReactionComplete = _ => pressed++;
        Step();
        Finger.Click(dropdown.DropdownButton);
        StepSeconds(0.5);
        Finger.Click(other);
        Assert.Equal((0, false), (pressed, dropdown.IsListShow));

        StepSeconds(0.5);
        dropdown.Show();
        StepSeconds(0.5);
        Host.Input.KeyDown(Key.Escape);
        StepSeconds(0.5);
        Assert.Equal((0, false, 0), (pressed, dropdown.IsListShow, dropdown.Value));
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
        Assert.Equal(0, Place());

        StepSeconds(2);
        name.Actor.ActiveSelf = false;
        var hidden = Place();
        StepSeconds(1);
        name.Actor.ActiveSelf = true;
        StepSeconds(0.9);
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
        var progress = Ui.LevelProgress("EXP");
        progress.SetExpGauge(new() { BasePoint = 100, Point = 150, NextPoint = 300 });
        Assert.Equal((50, 200), (progress.ExpGauge.Value, progress.ExpGauge.Max));
    }

    [Fact]
    public void A_picture_that_comes_late_does_not_replace_a_later_one()
    {
        var image = Ui.Picture(null).On(Canvas.Actor);
        var (first, second) = (new TaskCompletionSource<Picture?>(), new TaskCompletionSource<Picture?>());
        var (old, current) = (Draw.Coin(paid: true), Draw.Coin(paid: false));
        image.ShowLater(first.Task);
        image.ShowLater(second.Task);
        second.SetResult(current);
        Step();
        first.SetResult(old);
        Step();
        Assert.Same(current, image.Picture);
    }

    void Choose(OriginalDropdownController dropdown, int option)
    {
        StepSeconds(0.5);
        Finger.Click(dropdown.DropdownButton);
        StepSeconds(0.5);
        Finger.Click(dropdown.View.Content.Actor.Children[option].Get<SimplePressButtonPane>()!);
        StepSeconds(0.1);
    }

    static string Digits(Label label) => string.Concat(label.Text.Where(char.IsDigit));
}
