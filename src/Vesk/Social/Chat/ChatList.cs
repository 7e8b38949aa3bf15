using System.Numerics;

namespace Vesk.Social;

/// <summary>
/// The rows of the chosen chat. Only rows that are new or gone are built or destroyed. A user at the end stays there; one who
/// reads further up keeps their place.
/// </summary>
sealed class ChatList : Component
{
    const float End = 0.01f;

    readonly Dictionary<Ulid, ChatMessage> rows = [];
    Ulid[] shown = [];

    public required DraggableScrollView View { get; init; }

    /// <summary>The keys of the lines, from top to bottom.</summary>
    public IReadOnlyList<Ulid> Shown => shown;

    /// <summary>Builds the row of a line.</summary>
    public Func<ChatLine, ChatMessage>? BuildRow { get; set; }

    /// <summary>Whether the newest line can be seen.</summary>
    public bool IsAtEnd => !Overflows || View.VerticalPosition < End;

    bool Overflows => View.Content.Height > View.Rect.Height;

    public static ChatList Build()
    {
        var view = Ui.ScrollArea("ChatList");
        view.Content.Actor.Add(new VerticalLayout { Padding = new(0, 30), StretchesChildren = true, FitsHeight = true });
        return view.Actor.Add(new ChatList { View = view });
    }

    public void ScrollDown() => View.VerticalPosition = 0;

    public void ScrollUp() => View.VerticalPosition = 1;

    /// <summary>Makes way for another chat.</summary>
    public void Clear()
    {
        foreach (var row in rows.Values) row.Actor.Destroy();
        rows.Clear();
        shown = [];
    }

    public void Show(IReadOnlyList<ChatLine> lines)
    {
        var keys = lines.Select(static line => line.Key).ToArray();
        if (keys.AsSpan().SequenceEqual(shown)) return;
        var (follows, eyes) = (IsAtEnd, Eyes(keys));
        var before = eyes?.Rect.AnchoredPosition.Y ?? 0;
        foreach (var gone in shown.Except(keys))
        {
            rows[gone].Actor.Destroy();
            rows.Remove(gone);
        }
        for (var i = 0; i < lines.Count; i++)
        {
            if (!rows.TryGetValue(lines[i].Key, out var row)) rows[lines[i].Key] = row = BuildRow!(lines[i]).On(View.Content.Actor);
            row.Actor.SiblingIndex = i;
        }
        shown = keys;
        // Reading the position arranges the rows.
        _ = View.VerticalPosition;
        if (follows) ScrollDown();
        else if (eyes != null) View.Content.AnchoredPosition += new Vector2(0, before - eyes.Rect.AnchoredPosition.Y);
    }

    /// <summary>The first row in view that will still be there.</summary>
    ChatMessage? Eyes(Ulid[] next)
    {
        var top = -View.Content.AnchoredPosition.Y;
        return shown.Where(next.Contains).Select(key => rows[key]).FirstOrDefault(row => row.Rect.AnchoredPosition.Y - row.Rect.Height / 2 < top);
    }
}
