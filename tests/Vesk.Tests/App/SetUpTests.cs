/*
 * Walks through the pages of the SetUp screen by calling its controller directly, then closes it
 * and waits until the scene is gone.
 */
using Kiln;
using Vesk.Start;

namespace Vesk.Tests;

public sealed class SetUpTests : GameTest
{
    [Fact]
    public void Each_ok_leads_to_the_next_page_and_the_last_one_nowhere()
    {
        Boot();
        KilnSceneManager.Instance.LoadScene("SetUp");
        StepUntil(() => Scenes.IsLoaded("SetUp"));
        var controller = Scenes.First<SetUpController>()!;
        // There is one ok button per page, and the active one tells which page is shown.
        bool[] Pages() => [.. controller.OkButton.Select(button => button.Actor.Active)];
        Assert.Equal([true, false], Pages());

        controller.SetupName.UsedName = true;
        controller.SetupName.InputField.Ended!("Mika");
        Assert.Equal("Mika", controller.SetupName.NameString);
        controller.SetupBirthday.YearField.Text = "2001";
        // With only the year filled in, the day reads as 0 instead of failing.
        Assert.Equal((0, 2001), (controller.SetupBirthday.Day, controller.SetupBirthday.Year));

        // The second round calls GoNext on the last page, which must stay.
        for (var i = 0; i < 2; i++)
        {
            controller.GoNext();
            Assert.Equal([false, true], Pages());
        }
        Trigger(controller.CloseButton);
        StepUntil(() => !Scenes.IsLoaded("SetUp"));
        Assert.Empty(Errors);
    }
}
