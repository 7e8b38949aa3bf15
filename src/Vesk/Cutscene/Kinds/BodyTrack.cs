using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>Moves a footballer's bones. Anybody standing around while the last frame is held keeps breathing.</summary>
sealed record BodyTrack(string Name, BodyTake Body) : Track(Name)
{
    PoseMixer? mixer;
    float rested;

    protected override void Frame(Take take, object? bound, double time)
    {
        if (bound is not Actor model || !model.IsAlive()) return;
        mixer ??= new(model);
        if (time >= take.Timeline.Length && Body.Rest.Value is { } rest)
        {
            mixer.Add(rest, rested % rest.Length);
            rested += Time.Delta * (float)take.Speed;
        }
        else mixer.Add(Body.Body, (float)time);
        mixer.Apply();
    }
}
