/*
 * Checks how labels measure, break, shrink and cut their text, in many languages and with real
 * fonts. The tests put a Label of a given width on the screen and read its letters, lines and
 * sizes; LinesOf turns the letters back into lines of text. Widths are chosen for a font size of
 * 40, at which a Japanese or Chinese letter is 40 wide. The last tests look at fallback fonts,
 * measuring on several threads and the memory that drawn letters take.
 */
using SkiaSharp;

namespace Kiln.Tests;

public sealed class TextTests : UiTest
{
    static readonly TextStyle body = new("Regular", 40) { Wraps = true };

    Label PutLabel(string text, TextStyle style, float width = 400, float height = 400, bool readsTags = false) =>
        Put(new Label { Text = text, Style = style, ReadsTags = readsTags }, width, height);

    /// <summary>The lines as they are broken.</summary>
    static string[] LinesOf(Label label)
    {
        // Letters of a line share their height on the screen. Spaces and line breaks are not
        // letters, so those at the end of a line drop out, while those between letters come back
        // with the slice of Text. The places count in the shown text, so this suits labels that
        // don't read tags.
        var lines = label.Letters.GroupBy(letter => MathF.Round(letter.Place.Y));
        return [.. lines.Select(line => label.Text[line.First().Start..(line.Last().Start + line.Last().Length)])];
    }

    [Theory]
    [InlineData("en", "Find the player at the stadium")]
    [InlineData("fr", "Trouvez le joueur près du stade")]
    [InlineData("de", "Fußballweltmeisterschaft für alle")]
    [InlineData("it", "Trova il giocatore allo stadio")]
    [InlineData("es", "¿Dónde está el niño del balón?")]
    [InlineData("pt", "Não há jogadores no estádio")]
    [InlineData("zh-Hant", "在體育場尋找球員並開始比賽吧")]
    [InlineData("ja", "スタジアムで選手を見つけよう")]
    public void Texts_measure_right_at_once_in_every_language(string language, string text)
    {
        Fonts.Language = language;
        var label = PutLabel(text, body, width: 200);
        var wide = label.PreferredWidth;
        // A letter takes between a quarter of the font size and little more than all of it.
        Assert.InRange(wide, text.Length * 10, text.Length * 41);
        // Breaking at words wastes room, so up to two lines more than the bare width needs are
        // fine: 500 would give 3 to 5.
        Assert.InRange(label.LineCount, (int)MathF.Ceiling(wide / 200), (int)MathF.Ceiling(wide / 200) + 2);
        // Places count from the middle of the label, so its right edge is at 100.
        Assert.All(label.Letters, letter => Assert.InRange(letter.Place.Right, -100, 101));

        label.Text = text + text;
        // The new text must be measured at once, not answered with the old width; 2 percent allow
        // for the seam between the copies.
        Assert.Equal(wide * 2, label.PreferredWidth, wide * 0.02f);
    }

    /// <summary>
    /// In the fourth case five letters would fit into 205, but then 。 would begin a line, so い goes
    /// down with it. ￥ stays with its number and ー with the letter before. Hyphens are a place to
    /// break in words that are too long, but not between digits.
    /// </summary>
    [Theory]
    [InlineData("one two three", 200, "one two", "three")]
    [InlineData("a  b\nc", 400, "a  b", "c")]
    [InlineData("Donaudampfschifffahrt", 200, "Donaudam", "pfschifffah", "rt")]
    [InlineData("彼は「はい。」と言った", 205, "彼は「は", "い。」と", "言った")]
    [InlineData("スーパースター選手", 165, "スーパー", "スター選", "手")]
    [InlineData("価格は￥500です", 130, "価格は", "￥500", "です")]
    [InlineData("user-generated 10-20", 190, "user-", "generated", "10-20")]
    [InlineData("more check-ins Check-in-Bonus", 205, "more", "check-ins", "Check-in-", "Bonus")]
    [InlineData("until 12/24 either/or", 180, "until", "12/24", "either/or")]
    public void Lines_end_where_readers_expect_it(string text, float width, params string[] lines) =>
        Assert.Equal(lines, LinesOf(PutLabel(text, body, width)));

    /// <summary>
    /// 14 letters fit into 570. After the first 。 exactly 14 are left, so the break can go there.
    /// In the second case a break after はい。 would leave 22 and cost a third line, so it isn't
    /// taken.
    /// </summary>
    [Theory]
    [InlineData("短いページが2つ。読んで同意したら、始めます。", "短いページが2つ。", "読んで同意したら、始めます。")]
    [InlineData("はい。とても長いページを読んで同意したら始めますよ", "はい。とても長いページを", "読んで同意したら始めますよ")]
    [InlineData("マーシャ・ブルーマオーのなかまたち", "マーシャ・", "ブルーマオーのなかまたち")]
    public void Centred_lines_without_words_end_with_a_pause_if_they_need_not_be_more(string text, params string[] lines) =>
        Assert.Equal(lines, LinesOf(PutLabel(text, body with { Align = TextAlign.Center }, 570)));

    /// <summary>
    /// Filling the first line with 14 letters would leave 吧。 alone in the first case, so the break
    /// goes back to the pause. In the third case four characters are left over, and the line stays
    /// full.
    /// </summary>
    [Theory]
    [InlineData("贏了對決，他就會加入。很公平吧。", "贏了對決，他就會加入。", "很公平吧。")]
    [InlineData("完成：「結交這個位置的左後衛」。", "完成：", "「結交這個位置的左後衛」。")]
    [InlineData("贏了對決，他就會加入。這樣很公平吧。", "贏了對決，他就會加入。這樣很", "公平吧。")]
    public void A_last_letter_does_not_stand_alone_if_a_pause_can_help(string text, params string[] lines) =>
        Assert.Equal(lines, LinesOf(PutLabel(text, body, 570)));

    /// <summary>
    /// In the second case 10 letters fit, which would tear カラス. The break goes back to the comma,
    /// since the rest still fits into one line.
    /// </summary>
    [Theory]
    [InlineData("赤の高エネルギー", 285, "赤の", "高エネルギー")]
    [InlineData("ぼくはコーチで、カラスだ。", 405, "ぼくはコーチで、", "カラスだ。")]
    [InlineData("ロッカールームがいっぱいです。だれかと別れましょう。", 610, "ロッカールームがいっぱいです。", "だれかと別れましょう。")]
    [InlineData("選手がやって来る。ほら、だれか来たよ。", 490, "選手がやって来る。", "ほら、だれか来たよ。")]
    public void Lines_of_Japanese_end_with_words_if_they_need_not_be_more(string text, float width, params string[] lines) =>
        Assert.Equal(lines, LinesOf(PutLabel(text, body, width)));

    /// <summary>
    /// Six letters fit into 250 at full size. ヴァガボンド・ has seven and must shrink to stay whole. The
    /// third text goes on after the name and is torn after six letters.
    /// </summary>
    [Theory]
    [InlineData("ピム・ヴァガボンド", "ピム・", "ヴァガボンド")]
    [InlineData("ヴァガボンド・ピム", "ヴァガボンド・", "ピム")]
    [InlineData("ピム・ヴァガボンドの旅", "ピム・ヴァガ", "ボンドの旅")]
    public void A_name_gets_smaller_before_its_words_are_torn(string text, params string[] lines) =>
        Assert.Equal(lines, LinesOf(PutLabel(text, body with { MinSize = 10 }, 250)));

    [Fact]
    public void Only_our_own_texts_read_tags_and_what_fills_them_stays_literal()
    {
        var name = "<b>Boss</b>";
        var theirs = PutLabel(name, body);
        // The tags count as letters here, so they are shown as they were typed.
        Assert.Equal(name.Length, theirs.Letters.Sum(letter => letter.Length));

        // Format puts the name in as plain text: its tags are shown and don't make it bold. The
        // lone < in 5 < 6 isn't a tag either.
        var ours = PutLabel(TextTags.Format("<color=#FF0000>{0}</color> <size=200%><b>won</b></size> 5 < 6", name), body, 1000, readsTags: true);
        Assert.Equal("<b>Boss</b>won5<6", string.Concat(ours.Letters.Select(letter => ours.ShownText.Substring(letter.Start, letter.Length))));
        Assert.Equal(new Color(1, 0, 0), ours.Letters[0].RestColor);
        Assert.Equal(Color.White, ours.Letters[^1].RestColor);
        // The name has 11 letters, so number 11 is the w of the word at 200%.
        Assert.Equal(2, ours.Letters[11].Place.Height / ours.Letters[0].Place.Height, 0.1f);
    }

    [Fact]
    public void Letters_that_a_font_lacks_come_from_the_one_that_the_language_prefers()
    {
        var font = Fonts.Get("Regular");
        // Japanese and Chinese share the code of this letter but draw it differently, so the face
        // has to follow the language.
        var japanese = font.FaceFor('直');
        Assert.NotSame(font.FaceFor('a'), japanese);
        Assert.Same(japanese, font.FaceFor('あ'));
        Fonts.Language = "zh-Hant";
        Assert.NotSame(japanese, font.FaceFor('直'));
        // The Japanese face still helps out when Chinese is preferred.
        Assert.Same(japanese, font.FaceFor('働'));
    }

    [Fact]
    public void What_is_too_long_shrinks_then_wraps_then_ends_with_an_ellipsis()
    {
        var title = body with { ShrinksFirst = true, MinSize = 32, MaxLines = 2 };
        var label = PutLabel("Abendspaziergang", title, width: 300);
        Assert.Equal(1, label.LineCount);
        // The upper limit lies below 40 to prove that the title did shrink.
        Assert.InRange(label.ShownFontSize, 32, 39.9f);

        // One line would now need less than the MinSize of 32, so the second line is used, and
        // nothing is cut yet.
        label.Text = "Abendspaziergang am Stadion";
        Assert.Equal(2, label.LineCount);
        Assert.False(label.IsCut);

        label.Text = "Abendspaziergang am Stadion bei Regen und Sturm mit allen";
        Assert.Equal(2, label.LineCount);
        Assert.True(label.IsCut);
        // The ellipsis has to fit into the width as well.
        Assert.True(label.TextExtent.X <= 300.1f);
    }

    [Fact]
    public void Names_from_right_to_left_keep_their_words_in_order()
    {
        var label = PutLabel("a محمد صلاح b", new("Regular", 40), 600);
        var places = label.Letters.ToDictionary(letter => letter.Start, letter => letter.Place.X);
        // From left to right: a, the second name from its last letter (10) to its first (7), the
        // first name, whose first letter (2) is furthest right, and b.
        Assert.True(places[0] < places[10] && places[10] < places[7] && places[7] < places[2] && places[2] < places[12]);
    }

    [Fact]
    public void Painters_on_other_threads_measure_like_the_main_one()
    {
        var style = new TextStyle("Display", 50);
        var texts = Enumerable.Range(0, 400).Select(i => $"{i} Übergröße 選手{i * 7}").ToArray();
        var widths = new float[texts.Length];
        // Every text is measured eight times, on whichever threads come along. Writers of the same
        // slot bring the same value, so their order doesn't matter.
        Parallel.For(0, texts.Length * 8, i => widths[i % texts.Length] = SkiaTexts.Measure(texts[i % texts.Length], style).X);
        // Otherwise the main thread might just get back what the others had kept.
        Shaping.Forget();
        Assert.Equal(texts.Select(text => SkiaTexts.Measure(text, style).X), widths);
    }

    [Fact]
    public void What_was_drawn_is_forgotten_when_everything_begins_anew()
    {
        SKGraphics.PurgeAllCaches();
        var empty = SKGraphics.GetFontCacheUsed();
        PutLabel("Every letter that was drawn is kept", body);
        UiSnapshot.Take();
        // Without this, the last check would also pass if drawing had kept nothing.
        Assert.True(SKGraphics.GetFontCacheUsed() > empty);
        Scenes.LoadAlone("Empty");
        Step();
        Assert.InRange(SKGraphics.GetFontCacheUsed(), 0, empty);
    }
}
