using System.Numerics;

namespace Kiln;

/// <summary>Sets numbers every frame: its clips' values (<see cref="Act.Value"/>) by weight, and <c>Between</c> for the rest.</summary>
public sealed record MixTrack(string Name, Func<Vector4> Between, Action<Take, object?, Vector4> Set, params Clip[] Clips) : Track(Name, Clips)
{
    protected internal override void Frame(Take take, object? bound, double time)
    {
        var (sum, rest) = (Vector4.Zero, 1f);
        for (var i = 0; i < Clips.Length; i++)
        {
            var weight = WeightOf(take, i, time);
            if (weight <= 0) continue;
            sum += Clips[i].Act.Value * weight;
            rest -= weight;
        }
        Set(take, bound, rest > 0 ? sum + Between() * rest : sum);
    }

    /// <summary>Leaves nothing behind, even if the play is stopped within a clip.</summary>
    protected internal override void Close(Take take, object? bound) => Set(take, bound, Between());
}
