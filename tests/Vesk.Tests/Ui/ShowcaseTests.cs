/*
 * Finds the concrete ShowcasePage classes by reflection, loads each alone by its Name, steps one
 * second and requires a finished load and no logged errors.
 */
using Kiln;

namespace Vesk.Tests;

public sealed class ShowcaseTests : UiTest
{
    public static TheoryData<string> Pages => [.. typeof(ShowcasePage).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ShowcasePage)))
        .Select(type => ((ShowcasePage)Activator.CreateInstance(type)!).Name)];

    [Theory]
    [MemberData(nameof(Pages))]
    public void Every_page_of_controls_can_be_shown(string name)
    {
        Scenes.Learn(typeof(ShowcasePage).Assembly);
        var loading = Scenes.LoadAlone(name);
        StepSeconds(1);
        Assert.True(loading.IsCompletedSuccessfully, loading.Exception?.ToString());
        // Saved before Errors is checked, so a page that logged errors still leaves its picture.
        Save(name);
        Assert.Empty(Errors);
    }
}
