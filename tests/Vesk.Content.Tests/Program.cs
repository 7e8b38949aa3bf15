using System.Reflection;

namespace Vesk.Content.Tests;

/// <summary>
/// Writes sheets of pictures into artifacts/shots, to look at: dotnet run --project tests/Vesk.Content.Tests -- [NAME...]
/// </summary>
static class Program
{
    static void Main(string[] names)
    {
        var sheets = typeof(Program).Assembly.GetTypes().SelectMany(type => type.GetMethods()).Where(method => method.IsDefined(typeof(SheetAttribute), false));
        foreach (var sheet in sheets.OrderBy(method => method.Name))
        {
            var isNamed = names.Contains(sheet.Name, StringComparer.OrdinalIgnoreCase);
            if (!isNamed && (names.Length > 0 || sheet.GetCustomAttribute<SheetAttribute>()!.OnlyByName)) continue;
            Console.WriteLine(sheet.Name);
            sheet.Invoke(null, null);
        }
    }
}

/// <summary>Marks a static method that writes a sheet of its own name.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class SheetAttribute : Attribute
{
    /// <summary>Whether it does more than write its sheet, so that one has to ask for it.</summary>
    public bool OnlyByName { get; init; }
}
