/*
 * Shows a fixed page through the same reader and layout as a loaded one, but without the network.
 * No Message handler is set, so pressing the link has no effect.
 */
namespace Vesk;

/// <summary>A page with everything that pages can have.</summary>
public sealed class WebPageScene : ShowcasePage
{
    /// <summary>
    /// The head's title and style must not appear. Without article tags, everything lands in one
    /// card: eleven parts, of which ten remain once the heading is taken out.
    /// </summary>
    const string Html =
        """
        <!doctype html>
        <html lang="de"><head><title>x</title><style>p { color: red; }</style></head>
        <body>
        <h1>Nutzungsbedingungen</h1>
        <p>Kurze Regeln für ein freundliches Spiel.</p>
        <ul>
        <li><strong>Spiel fair.</strong> Kein Schummeln und keine Programme, die für dich spielen. 1 &lt; 2 &amp; 3.</li>
        <li><strong>Sei nett.</strong> Im Chat und bei Namen: keine Beleidigungen, keine Drohungen.</li>
        </ul>
        <h2>Drei Dinge für heute</h2>
        <ol><li>Gewinne ein Duell.</li><li>Besuche ein zweites Stadion.</li><li>Lies <a href="https://example.org/">die ganze Geschichte</a>.</li></ol>
        <p><strong>Trainer</strong> Corvin, eine Krähe<br><strong>Vereine</strong> alle erfunden</p>
        <p lang="ja">短いルールです。楽しく、仲よく遊びましょう。スタジアムや選手は、ゲームが公平であるように調整されることがあります。</p>
        <time>2026-03-12</time>
        </body></html>
        """;

    public override string Name => "WebPage";

    protected override void Build(Actor page)
    {
        var frame = Ui.MenuFrame("").On(page);
        // Show returns "Nutzungsbedingungen", which moves from the page into the frame's title.
        frame.Title.Text = WebView.Build().On(frame.Sheet).Show(Html) ?? "";
    }
}
