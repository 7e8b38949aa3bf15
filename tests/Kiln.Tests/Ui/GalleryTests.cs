namespace Kiln.Tests;

/// <summary>A page with everything on it, to be looked at.</summary>
public sealed class GalleryTests : UiTest
{
    [Fact]
    public void A_page_of_everything()
    {
        Put(new Image { IsPlain = true, Color = Color.Hex("F2F7F4") }, 1080, 1920);
        Put(new Label { Text = "Matchday", Color = Color.Hex("0B2620"), Style = new("Display", 84) { Lean = 0.14f } }, 900, 120, 0, 850);
        Put(new Label { Text = "Fußballweltmeisterschaftsqualifikation: Öffnungszeiten und Übergrößen", Color = Color.Hex("48625A"), Style = new("Regular", 38) { Wraps = true } }, 900, 200, 0, 700);
        Put(new Label { Text = "日本語のテキストは、行の頭に「、」や「。」を置きません。スタジアムで選手を見つけましょう！", Color = Color.Hex("48625A"), Style = new("Regular", 38) { Wraps = true } }, 900, 200, 0, 480);
        Put(new Label { Text = "Ours: <b>bold</b>, <color=#12C776>turf</color> and <size=150%>large</size>", ReadsTags = true, Color = Color.Hex("48625A"), Style = new("Regular", 38) }, 900, 80, 0, 330);
        Put(new Label { Text = "Theirs: <b>literal</b> 김민재 😀 محمد صلاح", Color = Color.Hex("48625A"), Style = new("Regular", 38) }, 900, 80, 0, 260);
        Save(UiSnapshot.Take(), "gallery");
    }
}
