namespace Vesk.Server;

/// <summary>How often a user has bought items that are limited.</summary>
sealed class Purchases
{
    /// <summary>By the offer's id.</summary>
    public Dictionary<int, int> Ever { get; set; } = [];

    public Dictionary<int, int> Today { get; set; } = [];

    public DateTime Day { get; set; }

    public int CountOn(DateTime day, int offer) => Day == day ? Today.GetValueOrDefault(offer) : 0;

    public void Add(DateTime day, int offer, int number)
    {
        if (Day != day) (Day, Today) = (day, []);
        Today[offer] = Today.GetValueOrDefault(offer) + number;
        Ever[offer] = Ever.GetValueOrDefault(offer) + number;
    }
}
