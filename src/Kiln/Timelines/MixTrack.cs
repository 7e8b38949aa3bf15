using System.Numerics;

namespace Kiln;

/// <summary>Sets numbers in every frame: those of its clips (<see cref="Act.Value"/>) by their weights, and for the rest what holds between them.</summary>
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

    /// <summary>Also when the play is stopped within a clip, nothing of it stays.</summary>
    protected internal override void Close(Take take, object? bound) => Set(take, bound, Between());
}
