/*
 * Fills a chat list with lines that strain text display: tags and braces typed by users,
 * right-to-left script, joined emoji, and very long words and names. Fill adds a line by the
 * current user and a notification without a sender.
 */
namespace Vesk.Social;

/// <summary>Names and lines of all kinds, as people may write them.</summary>
sealed class ChatShowcase() : GameShowcase("Chat")
{
    static readonly (string Name, string Text)[] lines =
    [
        ("Tomo", "カナル通りのスタジアムにAランクの選手が来てるよ！"),
        ("<b>Bram</b>", "<color=#ff0000>Street battle</color> at {0} past?\nBring <size=90>boots</size>."),
        ("أمينة", "من وضع هذا العلم الجميل؟ It’s mine."),
        ("👩‍👩‍👧 Zoë ⚽", "👍🏽 🇵🇹 e\u0301 שלום"),
        (new string('W', 300), new string('a', 140)),
        ("Donaudampfschifffahrtsgesellschaftskapitän", string.Join(' ', Enumerable.Repeat("Wolkenkratzer", 20)))
    ];

    protected override void Fill(Actor page)
    {
        // The current user's detail must be loaded already; its avatar also serves the invented
        // people.
        var user = WorldManager.Instance!.UserDetail!;
        var list = ChatList.Build().On(page);
        list.BuildRow = line => ChatMessage.Build(line, isOwn: line.User == user.Key);
        // The index doubles as the minute, so these six lines get 20:00 to 20:05 and stay ahead of
        // the two at 20:20 and 20:21.
        var others = lines.Select((line, i) => new ChatLine(KeyAt(i), new UserSimpleInfo { Key = KeyAt(i), Name = line.Name, Avatar = user.Avatar }, line.Text));
        list.Show([.. others, new(KeyAt(20), user, "Ich habe einen! In zwei Minuten da."), new(KeyAt(21), null, "Check-in bonuses at <b>Canal Road</b> until 21:30.", new() { NotificationType = NOTIFICATION_TYPE.NewFollower })]);
    }

    /// <summary>
    /// Fixed date and fixed remaining bytes give the same key for a minute on every run. The minute
    /// must be 0 to 59, or DateTimeOffset throws.
    /// </summary>
    static Ulid KeyAt(int minute) => Ulid.NewUlid(new DateTimeOffset(2026, 5, 1, 20, minute, 0, TimeSpan.Zero), new byte[10]);
}
