using System.Numerics;

namespace Vesk.Effects;

/// <summary>
/// Plays effects by key and keeps them for reuse. Templates at "Effects/" plus the key are found automatically; screens with
/// templates of their own register those first. An effect goes back when its particles and animations have ended, or when its parent
/// is hidden.
/// </summary>
public sealed class EffectManager : SystemInBehaver<EffectManager>
{
    const int UsualCount = 10;

    readonly Dictionary<string, EffectPool> effects = [];

    /// <summary>Holds the effects made for a canvas, unless they are given another parent.</summary>
    public required Canvas Canvas { get; init; }

    public IReadOnlyDictionary<string, EffectPool> Effects => effects;

    public override void Initialize() => IsInitialized = true;

    /// <summary>The first template for a key is kept.</summary>
    /// <param name="max">Playing more of them at a time is logged.</param>
    public void EffectRegister(string key, Mold template, int max = UsualCount) =>
        effects.TryAdd(key, new(template, max, template.Specimen.HasRect ? Canvas.Actor : Actor));

    /// <summary>Creates as many of a registered effect as may play at a time, in advance and only a few in each frame.</summary>
    public async Task EffectPreCreateASync(string key, int countPerFrame = 1)
    {
        if (!effects.TryGetValue(key, out var pool)) return;
        while (pool.PreCreate(countPerFrame)) await NextFrame();
    }

    /// <param name="animation">The animators' state; empty for the usual one.</param>
    /// <param name="endAction">Called once, however it ends.</param>
    /// <returns>Null if there is no such effect.</returns>
    public EffectListItem? EffectPlay(
        string key, Actor? parent = null, Vector3 localPosition = default, Vector3? localScale = null, string animation = "", int layer = 0, Action? endAction = null)
    {
        if (!effects.ContainsKey(key) && Assets.Load<Mold>("Effects/" + key) is { } template) EffectRegister(key, template);
        if (!effects.TryGetValue(key, out var pool))
        {
            Log.Warn("EffectPlay:" + key);
            return null;
        }
        var item = pool.Rent();
        if (parent != null) item.Actor.SetParent(parent, keepWorldPlace: true);
        item.Transform.LocalPosition = localPosition;
        if (localScale is { } scale) item.Transform.LocalScale = scale;
        item.Play(animation, layer, endAction);
        return item;
    }

    /// <param name="clear">Removes everything it has emitted at once; otherwise that lives on, and the effect ends after it.</param>
    public void EffectStop(EffectListItem? item, bool clear = true)
    {
        if (item is not { IsPlaying: true }) return;
        if (clear) End(item);
        else item.Fade();
    }

    public void EffectAllStop(string key)
    {
        foreach (var item in ItemsOf(key)) End(item);
    }

    /// <summary>Ends all effects that play on an object or below it.</summary>
    public void RequestStopChilds(Actor parent)
    {
        foreach (var item in parent.AllInChildren<EffectListItem>().ToArray()) EffectStop(item);
    }

    public void EffectAllPause(string key)
    {
        foreach (var item in ItemsOf(key)) item.Pause();
    }

    /// <summary>Ends those that are playing and destroys all instances. The key stays registered.</summary>
    public void EffectAllDelete(string key)
    {
        EffectAllStop(key);
        effects.GetValueOrDefault(key)?.Clear();
    }

    protected override void Update()
    {
        // End actions may play or end other effects.
        foreach (var item in effects.Values.SelectMany(pool => pool.Items).Where(item => item is { IsPlaying: true, IsOver: true }).ToArray())
            if (item.IsPlaying) End(item);
    }

    /// <summary>A copy, since items leave when they end.</summary>
    EffectListItem[] ItemsOf(string key) => effects.TryGetValue(key, out var pool) && pool.Items.Count > 0 ? [.. pool.Items] : [];

    static void End(EffectListItem item)
    {
        item.Pool.Return(item);
        item.End();
    }

    sealed class Recipe : ManagerRecipe<EffectManager>
    {
        protected override EffectManager Build()
        {
            var canvas = Ui.Canvas("Canvas", CanvasOrder.FrontUi + 100);
            return new Actor(nameof(EffectManager)).With(canvas.Actor).Add(new EffectManager { Canvas = canvas });
        }
    }
}
