/*
 * Finds the subclasses of FilmSheet by reflection, gathers the names of the scenes behind their
 * keys, and fails with the names in CutsceneBook.Written that no sheet covers.
 */
using Vesk.Content.Cutscenes;
using Vesk.Cutscene;

namespace Vesk.Tests.Cutscene;

public sealed class FilmSheetTests
{
    /// <summary>Nobody looks at a scene that has no strip.</summary>
    [Fact]
    public void Every_scene_has_a_strip()
    {
        var sheets = typeof(FilmSheet).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(FilmSheet))).Select(type => (FilmSheet)Activator.CreateInstance(type)!);
        var drawn = sheets.SelectMany(sheet => sheet.Keys).Select(key => CutsceneBook.Find(key)!.Name).ToHashSet();
        Assert.Empty(CutsceneBook.Written.Except(drawn));
    }
}
