namespace Vesk.Contract.Generator;

/// <summary>How the values of a type travel.</summary>
enum WireForm
{
    /// <summary>A boolean, integer or float, which the MessagePack library writes by itself.</summary>
    Number,
    String,
    Bytes,
    DateTime,
    Ulid,
    Enumeration,
    Record,
    Array,
    Sequence,
    Optional,

    /// <summary>Left to the MessagePack library's standard formatters.</summary>
    Other,
}
