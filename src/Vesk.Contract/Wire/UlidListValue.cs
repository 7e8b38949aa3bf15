namespace Vesk.Contract;

/// <summary>A list of keys, as the argument of operations that take several at once.</summary>
public partial class UlidListValue
{
    [Key("list")] public IEnumerable<Ulid>? UlidList { get; set; }

    public UlidListValue Clone()
    {
        if (UlidList is null) throw new ArgumentNullException(nameof(UlidList));
        return new UlidListValue { UlidList = UlidList.ToList() };
    }
}
