/*
 * Plays a full-screen announcement for one player, with its own camera and a canvas above the
 * front interface. Build creates both switched off, and Play turns them on, loads the film and the
 * flags, waits briefly in the dark, then runs the sounds by their times. Skip completes a task
 * that each wait in Play watches, so a touch ends the sequence at once. Whatever the outcome, Play
 * removes the film and hides the stage again.
 */
namespace Vesk.Stadium;

/// <summary>A film over black that announces somebody of class A or above: flag, position, class. Any touch, or escape, ends it.</summary>
public sealed class ClassAEntryStaging : Component
{
    const double LeastDark = 0.2, PatienceForFlags = 2;

    /// <summary>
    /// Replaced by each Play; null before the first one.
    /// </summary>
    TaskCompletionSource? skip;

    public required Camera StagingCamera { get; init; }
    public required Canvas Cover { get; init; }

    /// <summary>When its sounds come, and when it ends.</summary>
    static (double At, string Sound)[] CuesOf(ABILITY_ID rank) =>
        rank >= ABILITY_ID.S ? [(0, "54"), (2.5, "55"), (9.1, "")] : [(0, "41"), (2.5, "42"), (5.5, "43"), (9.1, "")];

    public static ClassAEntryStaging Build()
    {
        var eye = new Actor("StagingCamera") { ActiveSelf = false };
        eye.Transform.LocalPosition = new(0, 0, -5);
        var camera = eye.Add(new Camera { Depth = 5, Clear = CameraClear.Color, Background = Palette.Ink950, Layers = LayerMask.Of(Layers.CutIn), FieldOfView = 40 });
        var cover = Ui.Canvas("CutIn", CanvasOrder.FrontUi + 50, fillsScreen: true);
        cover.Actor.ActiveSelf = false;
        var touch = Ui.Picture(null, takesTouches: true).On(cover).Fill();
        var sign = Ui.Chip(Icons.Last, GameText.GetText("Label_Common_Skip")).On(touch).Pin(Corner.BottomRight, -40, 60);
        // Presses on the sign should go to the full-screen picture, which holds the button.
        sign.Get<Image>()!.TakesTouches = false;
        var root = new Actor("ClassAEntryStaging").With(eye, cover.Actor);
        var staging = root.Add(new ClassAEntryStaging { StagingCamera = camera, Cover = cover });
        var button = touch.Actor.Add(new SimplePressButtonPane { SEName = UiSound.Confirm });
        touch.Actor.Add(new KeyRole(KeyMeaning.Leave));
        button.OnReactionComplete = _ => staging.Skip();
        return staging;
    }

    /// <summary>
    /// Does nothing before the first Play, and a second call or one after the end has no effect.
    /// </summary>
    public void Skip() => skip?.TrySetResult();

    /// <returns>Whether it was seen to its end.</returns>
    public async Task<bool> Play(DuelPlayerPopSlot slot)
    {
        // A new source for each run, so an earlier skip doesn't end this one.
        var skipped = (skip = new()).Task;
        Show(true);
        Actor? film = null;
        try
        {
            film = FilmOf(slot.PlayerClass);
            var flags = LoadFlags(slot);
            var begin = Time.Now;
            // Flags ready after 0.05 seconds still wait for 0.2; flags that don't come are given
            // up after 2. A failed load counts as completed, and a skip ends the wait at once.
            await Until(() => skipped.IsCompleted || Time.Now - begin >= LeastDark && (flags.IsCompleted || Time.Now - begin > PatienceForFlags));
            film?.ActiveSelf = true;
            // Their renderers exist only once the film has begun.
            if (flags.IsCompletedSuccessfully) Put(film, flags.Outcome());
            // The cues count from the start of the film, not from the dark before it.
            begin = Time.Now;
            foreach (var (at, sound) in CuesOf(slot.PlayerClass))
            {
                await Until(() => skipped.IsCompleted || Time.Now - begin >= at);
                // Checked before the sound, so none starts after a skip. The last cue has no sound
                // and only holds the film until 9.1 seconds.
                if (skipped.IsCompleted) return false;
                if (sound.Length > 0) SoundManager.Instance?.PlaySe(sound);
            }
            return true;
        }
        finally
        {
            // Also reached after a skip or an exception. This component may have been destroyed
            // during a wait, hence the check before hiding the stage.
            film.Live()?.Destroy();
            if (this.IsAlive()) Show(false);
        }
    }

    Actor? FilmOf(ABILITY_ID rank)
    {
        // Without a film for this class the sequence still runs, with its sounds over the plain
        // background.
        if (Assets.Load<Mold>("Effects/Appearance_" + rank) is not { } mold) return null;
        var film = mold.Instantiate(null);
        film.ActiveSelf = false;
        film.SetParent(Actor);
        // The staging camera draws only this layer.
        film.SetLayerOfTree(Layers.CutIn);
        return film;
    }

    /// <summary>
    /// Drawn on a worker thread while the dark lasts. A missing picture gives null for that flag
    /// alone.
    /// </summary>
    Task<(Texture? Country, Texture? Position)> LoadFlags(DuelPlayerPopSlot slot)
    {
        var player = Footballer.Of(DuelPlayerData.Of(slot.Player));
        return Own(Task.Run(() => (Disc(LoadAssetUtility.LoadCountryIconNew(player.CountryId) is { } flag ? Draw.FlagDisc(flag) : null), Disc(LocalPositionUtility.GetPositionIconBig(player.Position)))));
    }

    /// <summary>
    /// The position goes to the second place, although that is called Country too. A missing
    /// texture or place is passed over.
    /// </summary>
    static void Put(Actor? film, (Texture? Country, Texture? Position) flags)
    {
        foreach (var (place, texture) in (ReadOnlySpan<(string, Texture?)>)[("First/Country", flags.Country), ("Second/Country", flags.Position)])
            if (texture != null && film?.Find(place)?.Get<Renderer>() is { } renderer) renderer.OwnMaterial().Texture = texture;
    }

    static Texture? Disc(Picture? picture) => picture == null ? null : Texture.From(picture);

    void Show(bool isShown) => StagingCamera.Actor.ActiveSelf = Cover.Actor.ActiveSelf = isShown;
}
