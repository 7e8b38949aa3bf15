/*
 * Checks that a name plate of the stadium menu ignores a click but opens by Enter when its button
 * has the key focus.
 */
using Kiln;
using Vesk.Stadium;

namespace Vesk.Tests.Stadium;

public sealed class PlateTests : UiTest
{
    [Fact]
    public void Keys_open_somebody_by_his_name_and_a_press_on_it_does_nothing()
    {
        var opened = 0;
        var plate = StadiumMenuUserName.Build().On(Canvas).Pin(Corner.Middle);
        plate.Setup(new() { Name = "Abril" });
        plate.OpenButton.OnReactionComplete = _ => opened++;
        Step();
        Finger.Click(plate);
        // A second is time enough for a reaction to complete, so zero means that none began.
        StepSeconds(1);
        Assert.Equal(0, opened);
        KeyFocus.Set(plate.OpenButton);
        Host.Input.KeyDown(Key.Enter);
        StepSeconds(1);
        Assert.Equal(1, opened);
    }
}
