/*
 * Builds filled values by reflection, for tests that need to see each member. Make chooses by type
 * and calls itself for elements and members, and one counter runs through the whole tree, so that
 * neighbours of the same type usually differ. Each Of starts a new counter, which makes two
 * samples of one type equal.
 */
using System.Reflection;

namespace Vesk.Contract.Tests;

/// <summary>Makes values of any type that travels, in which no member is at its default.</summary>
sealed class Sample
{
    int count;

    public static object Of(Type type) => new Sample().Make(type);

    public static IEnumerable<PropertyInfo> Members(Type record) =>
        record.GetProperties().Where(p => p.IsDefined(typeof(KeyAttribute)));

    object Make(Type type)
    {
        count++;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return $"Stade {count} 球場";
        if (type == typeof(Ulid)) return new Ulid([.. Enumerable.Range(count, 16).Select(i => (byte)i)]);
        if (type == typeof(DateTime)) return new DateTime(2026, 2, 3, 4, 5, 6, DateTimeKind.Utc).AddTicks(count);
        // From 1 to 100, so never zero, and small enough for an enum stored in a byte.
        if (type.IsEnum) return Enum.ToObject(type, count % 100 + 1);
        if (type == typeof(bool)) return true;
        if (type == typeof(byte)) return (byte)count;
        // The remainder keeps the number within a short; a count of 2 gives 74.
        if (type.IsPrimitive) return Convert.ChangeType(count * 37 % short.MaxValue, type);
        if (type.IsArray) return MakeArray(type.GetElementType()!);
        if (type.IsGenericType) return MakeList(type);
        return MakeRecord(type);
    }

    Array MakeArray(Type element)
    {
        var array = Array.CreateInstance(element, 2);
        for (var i = 0; i < array.Length; i++)
            array.SetValue(Make(element), i);
        return array;
    }

    object MakeList(Type type)
    {
        var items = MakeArray(type.GetGenericArguments()[0]);
        // An array already serves as a list interface; a concrete list is built from it.
        return type.IsInterface ? items : Activator.CreateInstance(type, items)!;
    }

    /// <summary>
    /// Needs a constructor without parameters and a type that doesn't contain itself, or the
    /// recursion would not end.
    /// </summary>
    object MakeRecord(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var member in Members(type))
            member.SetValue(record, Make(member.PropertyType));
        return record;
    }
}
