/*
 * Holds each type that the generated resolver knows to two laws: it survives a round trip, and its
 * equality sees each member. A type added to the resolver is tested without a change here, as long
 * as Sample can make it.
 */
using MessagePack;

namespace Vesk.Contract.Tests.Records;

/// <summary>What must hold for each type that travels.</summary>
public class EveryTypeTests
{
    public static TheoryData<Type> Types => new(ZRAPIConstGeneratedResolverGetFormatterHelper.Types);

    public static TheoryData<Type> Records => new(ZRAPIConstGeneratedResolverGetFormatterHelper.Types
        .Where(type => Sample.Members(type).Any() && !IsEnvelope(type)));

    [Theory]
    [MemberData(nameof(Types))]
    public void Comes_back_as_it_went_out(Type type)
    {
        var value = Sample.Of(type);
        var bytes = MessagePackSerializer.Serialize(type, value, Wire.Options);

        var read = MessagePackSerializer.Deserialize(type, bytes, Wire.Options);

        Assert.Equal(bytes, MessagePackSerializer.Serialize(type, read, Wire.Options));
        // Envelopes are held only to equal bytes, the others to equal values too.
        if (!IsEnvelope(type)) Assert.Equal(value, read);
    }

    [Theory]
    [MemberData(nameof(Records))]
    public void Is_equal_exactly_when_each_member_is(Type type)
    {
        var record = Sample.Of(type);
        Assert.True(record.Equals(Sample.Of(type)));

        foreach (var member in Sample.Members(type))
        {
            var other = Sample.Of(type);
            // Reflection turns null into the default for a value type, so this changes members of
            // either sort. Both directions are compared, as equality must be symmetric.
            member.SetValue(other, null);
            Assert.False(record.Equals(other), member.Name);
            Assert.False(other.Equals(record), member.Name);
        }
    }

    static bool IsEnvelope(Type type) => type.IsDefined(typeof(EnvelopeAttribute), inherit: false);
}
