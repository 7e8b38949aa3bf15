namespace Vesk.Server;

/// <summary>Presents that wait for a user to take them. Some have a last day.</summary>
sealed class PresentBox
{
    /// <summary>The oldest first.</summary>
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

        public PresentItemBase Gift => new() { Type = Type, Id = Id, Number = Number };
    }
}
