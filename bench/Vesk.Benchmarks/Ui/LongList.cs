/*
 * Measures how a long list scrolls, one frame per iteration, so that the maximum column shows the
 * slowest single frame. Prepare opens the content, loads players and portraits, and builds a list
 * that gets its rows' contents from Fill. Each Frame then moves the list's content and has Step
 * update and paint the canvas.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Kiln;
using SkiaSharp;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Benchmarks.Ui;

using Ui = Vesk.Ui;

/// <summary>Single frames of a list with 10,000 people while it scrolls; the slowest one counts. The graphics card isn't included.</summary>
[MaxColumn, MemoryDiagnoser]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 60, iterationCount: 1000, invocationCount: 1)]
public class LongList
{
    const int People = 10_000;

    readonly SKNoDrawCanvas target = new(540, 960);
    MD_PlayerMaster[] players = [];
    Picture?[] portraits = [];
    KilnHost host = null!;
    Canvas canvas = null!;
    InfiniteScroll list = null!;
    float place;

    /// <summary>Canvas units a second: a slow drag, a hard fling, and the scroll bar pulled from end to end in ten seconds.</summary>
    [Params(1_000, 12_000, 168_000)]
    public int Speed { get; set; }

    [GlobalSetup]
    public void Prepare()
    {
        GameContent.Open();
        host = new();
        players = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json");
        // At most 24 portraits, from players with different BaseIds; an entry can be null.
        portraits = [.. players.DistinctBy(player => player.BaseId).Take(24).Select(PortraitOf)];
        canvas = Scenes.Kept.Add(Ui.Canvas("Canvas", 0).Actor).Get<Canvas>()!;
        list = Ui.InfiniteList(() => Ui.Row(Draw.Face(null), "", " ", opens: true), Fill).On(canvas.Actor);
        list.Init(People);
        for (var i = 0; i < 60; i++) Step();
    }

    [GlobalCleanup]
    public void End() => host.Dispose();

    [Benchmark]
    public void Frame()
    {
        // Advances by a sixtieth of a second's distance whatever the real time: 200 units at speed
        // 12,000. The remainder jumps back towards the top once the last full view is passed.
        place = (place + Speed / 60f) % (list.View.Content.Height - list.Rect.Height);
        list.View.Content.AnchoredPosition = new Vector2(0, place);
        Step();
    }

    void Step()
    {
        host.Step();
        _ = ((ICanvasPainter)canvas).Version;
        canvas.Paint(target, new(540, 960), usesRasters: true);
    }

    /// <summary>
    /// Both arrays are repeated to cover all 10,000 rows, so neither may be empty. They wrap at
    /// their own lengths, so a row's portrait needn't belong to its player.
    /// </summary>
    void Fill(int index, Row row)
    {
        var player = players[index % players.Length];
        row.Name.Text = $"{index + 1}  {player.Names?.EN}";
        row.Second.Text = $"{player.Position}, {player.Ability}";
        row.Picture.Picture = Draw.Face(portraits[index % portraits.Length]);
    }

    static Picture? PortraitOf(MD_PlayerMaster player) =>
        Assets.Load<Picture>($"SoccerPlayerImage/Front/{player.Avatar?.HeadModel}_{Base40.DeconvertCodeNum2(player.MasterId).Code}");
}
