/*
 * Builds the row for one chat line, which ChatList then keeps under the line's key and puts in
 * order. A line with an author gets a face, name, time and bubble; one without gets the plate of a
 * notice. Both kinds measure their text to set the row's height, and return a component with the
 * button to which ChatController.BuildRow attaches the press.
 */
namespace Vesk.Social;

/// <summary>One line in the open chat: somebody's face and words, the user's own on the other side, or a notice on a dark plate.</summary>
sealed class ChatMessage : Component
{
    const float Width = 1080, Edge = 36, FaceSize = 104, TextEdge = 164, HeadHeight = 46, MostBubble = 700, MostName = 480, Below = 26;

    /// <summary>Leads to the author, or to what the notice is about.</summary>
    public required SimplePressButtonPane? Button { get; init; }

    public static ChatMessage Build(ChatLine line, bool isOwn) => line.Author is { } author ? OfUser(line, author, isOwn) : OfGame(line);

    static ChatMessage OfUser(ChatLine line, UserBase author, bool isOwn)
    {
        // Own lines are mirrored: from a right-hand corner, inward offsets are negative, so sign
        // turns 36 into -36.
        var (side, sign) = isOwn ? (Corner.TopRight, -1) : (Corner.TopLeft, 1);
        Fill? ring = isOwn ? Palette.Turf500 : null;
        var face = Ui.Picture(Draw.Face(null, ring), takesTouches: true).Pin(side, sign * Edge, 0, FaceSize, FaceSize);
        face.ShowFace(LoadAssetUtility.LoadUserBust(author), ring);

        var name = Ui.Text(TextStyles.Caption.InOneLine() with { Font = TextStyles.Bold }, author.Name ?? "", isOwn ? Palette.TextOnLightAccent : null);
        // Must be set before the time is placed, which starts 14 past the name: a name 200 wide
        // puts it at 164 + 200 + 14 = 378 from the side.
        name.Rect.SizeDelta = new(MathF.Min(MostName, name.Rect.Width), HeadHeight);
        var time = Ui.Text(TextStyles.Caption, line.Time.ExactTimeHere(), isOwn ? Palette.TextOnLightAccent : Palette.TextOnLightSecond);
        time.Rect.SizeDelta = new(time.Rect.Width, HeadHeight);
        Place(name, isOwn ? -TextEdge : TextEdge);
        Place(time, isOwn ? -TextEdge - name.Rect.Width - 14 : TextEdge + name.Rect.Width + 14);

        var bubble = Ui.Bubble(line.Text, isOwn, MostBubble);
        bubble.Pin(side, sign * (TextEdge - 8), -HeadHeight);
        // The face sets the least height: a bubble 40 high gives max(104, 86) + 26 = 130, one 100
        // high gives 146 + 26 = 172.
        var row = Actor.WithRect("Line", rect => rect.SizeDelta = new(Width, MathF.Max(FaceSize, HeadHeight + bubble.Rect.Height) + Below));
        row.With(face.Actor, name.Actor, time.Actor, bubble.Actor);
        return row.Add(new ChatMessage { Button = face.Actor.Add(new SimplePressButtonPane()) });

        void Place(Label label, float x) => label.Pin(side, x, 0);
    }

    static ChatMessage OfGame(ChatLine line)
    {
        const float margin = 30, left = 122;
        var isDoor = NoticeDoors.Leads(line.Notice);
        var plate = Ui.Picture(Draw.Flat(Palette.Ink800, 30), takesTouches: true);
        var text = Ui.Text(TextStyles.Body, line.Text, Palette.TextOnDark);
        // The width comes first because the height depends on where the text wraps: 802 beside an
        // arrow, 856 without one.
        text.Rect.SizeDelta = new(Width - 2 * Edge - left - (isDoor ? 84 : margin), 0);
        text.Rect.SizeDelta = text.Rect.SizeDelta with { Y = MathF.Ceiling(text.PreferredHeight) };
        text.On(plate).Pin(Corner.TopLeft, left, -margin + 8 - HeadHeight + 10);
        Ui.Icon(NoticeDoors.IconOf(line.Notice), 60, Palette.TextOnDarkAccent, Palette.TextOnDarkAccent).On(plate).Pin(Corner.Left, 32);
        var head = Ui.Text(TextStyles.Caption with { Font = TextStyles.Bold }, GameText.GetText("Chat_NotificationButton"), Palette.TextOnDarkAccent).On(plate).Pin(Corner.TopLeft, left, -18);
        Ui.Text(TextStyles.Caption, line.Time.ExactTimeHere(), Palette.TextOnDarkSecond).On(plate).Pin(Corner.TopLeft, left + head.Rect.Width + 14, -18);
        if (isDoor) Ui.Icon(Icons.Next, 44, Palette.TextOnDarkSecond).On(plate).Pin(Corner.Right, -24);

        // The plate ends Below short of the row, so it is the text's height + 86; the text starts
        // 58 down, which leaves 28 under it.
        var row = Actor.WithRect("Notice", rect => rect.SizeDelta = new(Width, text.Rect.Height + HeadHeight + 40 + Below));
        plate.On(row).Fill(Edge, 0, Edge, Below);
        var button = isDoor ? plate.Actor.Add(new SimplePressButtonPane()) : null;
        return row.Add(new ChatMessage { Button = button });
    }
}
