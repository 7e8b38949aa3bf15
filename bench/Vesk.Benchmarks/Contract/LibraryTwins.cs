using System.Reflection;
using System.Reflection.Emit;
using MessagePack;

namespace Vesk.Benchmarks.Contract;

/// <summary>
/// Makes, for a record of the contract, a class with the same members that carries the MessagePack library's own
/// attributes, so that both ways can be measured on the same data.
/// </summary>
static class LibraryTwins
{
    static readonly ModuleBuilder module = AssemblyBuilder
        .DefineDynamicAssembly(new AssemblyName("LibraryTwins"), AssemblyBuilderAccess.Run)
        .DefineDynamicModule("LibraryTwins");

    static readonly Dictionary<Type, Type> made = [];

    public static Type Of(Type type)
    {
        if (type.IsArray)
            return Of(type.GetElementType()!).MakeArrayType();
        if (!type.IsClass || !Members(type).Any())
            return type;
        return made.TryGetValue(type, out var twin) ? twin : made[type] = Make(type);
    }

    static Type Make(Type record)
    {
        var twin = module.DefineType(record.Name, TypeAttributes.Public | TypeAttributes.Class);
        twin.SetCustomAttribute(Mark(typeof(MessagePackObjectAttribute), false));
        foreach (var (member, key) in Members(record))
            twin.DefineField(member.Name, Of(member.PropertyType), FieldAttributes.Public)
                .SetCustomAttribute(Mark(typeof(KeyAttribute), key));
        return twin.CreateType();
    }

    static IEnumerable<(PropertyInfo Member, string Key)> Members(Type record) =>
        from property in record.GetProperties()
        let key = property.GetCustomAttribute<Vesk.Contract.KeyAttribute>()
        where key is not null
        select (property, key.Name);

    static CustomAttributeBuilder Mark(Type attribute, object argument) =>
        new(attribute.GetConstructor([argument.GetType()])!, [argument]);
}
