/*
 * Throws 3000 random calls at a server and expects an answer to each. The test draws a player and
 * a hub operation, has Chance make arguments from the parameters' types and names, and hands the
 * answer back to Chance, which collects the keys in it for later arguments. Calls therefore reach
 * ever more things that really exist. The seed fixes the dice, so a failing seed can be tried
 * again, although the keys themselves come from the server.
 */
using System.Collections;
using System.Reflection;

namespace Vesk.Server.Tests.Hosting;

/// <summary>Calls that make no sense, but in a world in which all their keys exist.</summary>
public class AnythingTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public async Task Whatever_clients_ask_gets_an_answer_and_no_error(int seed)
    {
        await using var server = await TestServer.Start();
        // Fits the dates that Chance makes, 7 to 9 May 2031. The clock advances 300 times by at
        // most 199 seconds, under 17 hours in all, so those dates stay close to the present.
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        TestPlayer[] players = [await server.Join(), await server.Join()];
        var chance = new Chance(seed, server.World.Master);
        // A higher level and three of each item let more calls get beyond a refusal for lack of
        // them.
        foreach (var player in players)
        {
            await player.Hub.TestSetUserLevel(player.Key, 30);
            foreach (var item in server.World.Master.Items.Rows)
                server.World.Do(player.Key, call => call.GiveItem(item.ItemId, 3));
        }

        // Read from the interface, so a new operation takes part without a change here.
        var operations = typeof(IHubMethod).GetMethods().Where(method => method.Name is not "TestEcho").ToArray();
        for (var step = 0; step < 3000; step++)
        {
            var (player, operation) = (chance.Of(players), chance.Of(operations));
            var arguments = operation.GetParameters().Select(parameter => chance.Value(parameter.ParameterType, parameter.Name!, 0)).ToArray();
            var answer = (Task)operation.Invoke(player.Hub, arguments)!;
            try
            {
                await answer;
                // The task is finished at this point, so reading Result does not block. The
                // operation's name serves as the name of a key that is itself the answer.
                chance.Learn(answer.GetType().GetProperty("Result")?.GetValue(answer), operation.Name, 0);
            }
            catch (ZRAPIException e)
            {
                // Test operations fail where others refuse.
                Assert.StartsWith("Test", operation.Name);
                Assert.NotNull(e.Message);
            }

            if (step % 10 == 0) server.Clock.Advance(TimeSpan.FromSeconds(chance.Next(200)));
        }
    }

    /// <summary>Makes values of any type. Keys and numbers mostly suit their names, as far as answers have contained any.</summary>
    sealed class Chance(int seed, MasterData master)
    {
        /// <summary>
        /// The order matters, because KindOf takes the first kind that a name contains:
        /// FriendDeckKey would count as Friend. Key must stay last, as it accepts whatever is left.
        /// </summary>
        static readonly string[] kinds = ["Stadium", "Friend", "Deck", "Round", "Match", "Game", "Training", "Present", "Emblem", "Opponent", "Player", "Transaction", "Key"];

        readonly Random dice = new(seed);
        /// <summary>
        /// Each list starts with the default key, so that Of never draws from an empty list, even
        /// before anything was learned.
        /// </summary>
        readonly Dictionary<string, List<Ulid>> keys = kinds.ToDictionary(kind => kind, _ => new List<Ulid> { default });

        /// <summary>
        /// The first match wins here too. A name with shopItem also contains item, so shopItem must
        /// come earlier, and the empty name at the end matches everything.
        /// </summary>
        readonly (string Name, long[] Numbers)[] numbers =
        [
            ("shopItem", [.. master.ShopItems.Rows.Select(offer => offer.ShopItemId)]),
            ("item", [.. master.Items.Rows.Select(item => item.ItemId)]),
            ("skill", [.. master.Skills.Rows.Select(skill => skill.SkillId)]),
            ("master", [.. master.Players.Rows.Select(player => player.MasterId)]),
            ("team", [.. master.Teams.Rows.Select(team => team.TeamId)]),
            ("mission", [100000000, 100000003, 200000001, 300000001]),
            ("", [-1, 0, 1, 1, 1, 2, 3, 5, 100, int.MaxValue]),
        ];

        public int Next(int limit) => dice.Next(limit);

        public T Of<T>(IReadOnlyList<T> list) => list[dice.Next(list.Count)];

        /// <summary>
        /// The order of the checks matters: an enum has the type code of its underlying number, and
        /// a nullable type is generic, so both are handled before the general cases.
        /// </summary>
        public object? Value(Type type, string name, int depth)
        {
            if (type.IsEnum) return Of(Enum.GetValues(type).Cast<object>().ToList());
            if (Nullable.GetUnderlyingType(type) is { } inner) return dice.Next(3) == 0 ? null : Value(inner, name, depth);
            if (type.IsArray) return Fill(type.GetElementType()!, name, depth);
            // An array will do for a collection interface, while a class such as a list gets the
            // array as its constructor argument. Fill returns Array and not object[], which keeps
            // it one argument instead of being spread over several.
            if (type.IsGenericType)
                return type.IsInterface ? Fill(type.GenericTypeArguments[0], name, depth) : Activator.CreateInstance(type, Fill(type.GenericTypeArguments[0], name, depth));
            // The texts include half a surrogate pair, which is not valid Unicode, and the doubles
            // include NaN. One key in eight is drawn from a random kind, so that operations also
            // meet keys of the wrong sort.
            return Type.GetTypeCode(type) switch
            {
                TypeCode.Boolean => dice.Next(2) == 0,
                TypeCode.String => Of(["", "Robin", "Who is there?", "\uD83D", new string('x', 200)]),
                TypeCode.Double => Of([35.6812, 139.7671, 50.94, 6.96, -90, 181, double.NaN, 0]),
                TypeCode.DateTime => new DateTime(2031, 5, 7 + dice.Next(3), 0, 0, 0, DateTimeKind.Utc),
                TypeCode.Byte or TypeCode.Int16 or TypeCode.Int32 or TypeCode.Int64 => Number(type, name),
                _ when type == typeof(Ulid) => Of(keys[dice.Next(8) == 0 ? Of(kinds) : KindOf(name)]),
                _ => Record(type, depth),
            };
        }

        /// <summary>Remembers the keys in an answer.</summary>
        public void Learn(object? answer, string name, int depth)
        {
            // A key is filed under the name of the member that held it, and list items inherit the
            // name of their list. Five items of a list and six levels keep large answers cheap.
            // Strings are left out of the lists, as they would be taken apart into characters.
            if (answer is Ulid key) keys[KindOf(name)].Add(key);
            else if (answer is IEnumerable list and not string) list.Cast<object?>().Take(5).ToList().ForEach(item => Learn(item, name, depth + 1));
            else if (answer is not null && answer.GetType().Assembly == typeof(IHubMethod).Assembly && !answer.GetType().IsEnum && depth < 6)
                Members(answer.GetType()).ToList().ForEach(member => Learn(member.GetValue(answer), member.Name, depth + 1));
        }

        static string KindOf(string name) => kinds.First(kind => kind == "Key" || name.Contains(kind, StringComparison.OrdinalIgnoreCase));

        static IEnumerable<PropertyInfo> Members(Type type) =>
            type.GetProperties().Where(property => property.CanWrite && property.IsDefined(typeof(KeyAttribute), inherit: true));

        /// <summary>
        /// Names with "number" skip the lists of ids and get a small or extreme number: itemId
        /// draws an existing item, itemNumber perhaps -1 or 100.
        /// </summary>
        object Number(Type type, string name)
        {
            var number = Of(numbers.First(known => name.Contains(known.Name, StringComparison.OrdinalIgnoreCase) && !name.Contains("number", StringComparison.OrdinalIgnoreCase)
                || known.Name == "").Numbers);
            // Byte and short keep only the low seven bits, since Convert.ChangeType throws when a
            // value does not fit. So 100 stays 100 and -1 becomes 127.
            return Convert.ChangeType(type == typeof(long) ? number : type == typeof(int) ? (int)number : number & 0x7F, type);
        }

        Array Fill(Type element, string name, int depth)
        {
            // Zero to three elements, each one level deeper, so that lists inside records also use
            // up the depth that Record allows.
            var array = Array.CreateInstance(element, dice.Next(4));
            for (var i = 0; i < array.Length; i++)
                array.SetValue(Value(element, name, depth + 1), i);
            return array;
        }

        object? Record(Type type, int depth)
        {
            // The limit on depth ends types that contain themselves. One record in twelve is
            // missing at any level, even as a direct argument.
            if (depth > 3 || dice.Next(12) == 0) return null;
            var record = Activator.CreateInstance(type)!;
            foreach (var member in Members(type))
                member.SetValue(record, Value(member.PropertyType, member.Name, depth + 1));
            return record;
        }
    }
}
