/*
 * Keeps a user's uncollected presents as plain settable data.
 */
namespace Vesk.Server;

/// <summary>Presents waiting for a user to collect them. Some expire.</summary>
sealed class PresentBox
{
    /// <summary>Oldest first.</summary>
    public List<Present> Presents { get; set; } = [];

    internal sealed class Present
    {
        public Ulid Key { get; set; }
        public PRESENT_TYPE Type { get; set; }
        public long Id { get; set; }
        public int Number { get; set; }
        public LanguageStringValue? Message { get; set; }
        public DateTime Since { get; set; }
        public DateTime Until { get; set; }

        /// <summary>
        /// Built anew on each read, so changing the returned object leaves the present itself as it
        /// was.
        /// </summary>
        public PresentItemBase Gift => new() { Type = Type, Id = Id, Number = Number };
    }
}
