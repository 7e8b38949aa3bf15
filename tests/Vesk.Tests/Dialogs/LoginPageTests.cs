/*
 * Runs a small HTTP provider on a loopback port and tries the login page and the web client
 * against it. Serve answers requests in the background while the test steps the game, so the
 * listener has to be started before Serve is called. One test presses a link whose address is a
 * JSON message and sees whether the page closes; the other compares the cookie counts that Serve
 * collects in visitors.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Kiln;
using Vesk.Contract;
using Vesk.Start;

namespace Vesk.Tests;

/// <summary>A provider that serves "/page" with a link, and "/away" that leads to the same page on another host.</summary>
public sealed class LoginPageTests : UiTest
{
    const string Key = "01ARZ3NDEKTSV4RRFFQ69G5FAV";

    readonly HttpListener provider = new();
    readonly int port = FreePort();

    /// <summary>How many cookies each visitor had.</summary>
    readonly List<int> visitors = [];

    [Theory]
    [InlineData("/page", $$"""{"Name":"Mika","key":"{{Key}}"}""", true)]
    [InlineData("/away", $$"""{"key":"{{Key}}"}""", false)]
    [InlineData("/page", """{"key":"../../../../../../../etc"}""", false)]
    [InlineData("/page", """{"key":""}""", false)]
    [InlineData("/page", $"""["{Key}"]""", false)]
    [InlineData("/page", "null", false)]
    public void Only_the_providers_own_page_can_say_who_the_user_is(string path, string message, bool signsIn)
    {
        foreach (var host in new[] { "127.0.0.1", "localhost" }) provider.Prefixes.Add($"http://{host}:{port}/");
        provider.Start();
        // Encoding the quotes keeps the JSON whole inside the single-quoted href.
        Serve($"<p><a href='{WebUtility.HtmlEncode(message)}'>Go on</a></p>").Forget();

        var page = LoginPage.Open(Canvas, new() { LoginType = LOGIN_TYPE.Google, Url = $"http://127.0.0.1:{port}{path}" });
        StepUntil(() => !page.View.Waiting.ActiveSelf);
        StepSeconds(0.5);
        var link = Scenes.All<Label>().Single(label => label.ShownText == "Go on");
        Finger.Press(link.Rect.ToScreen(link.Letters[0].Place.Center));
        Finger.Release();
        StepSeconds(0.5);
        Assert.Equal(signsIn, !page.IsAlive());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_provider_forgets_who_signed_in_when_the_user_signs_out()
    {
        provider.Prefixes.Add($"http://127.0.0.1:{port}/");
        provider.Start();
        Serve("").Forget();
        SystemSetting.ClearWebViewCookie();
        Visit();
        Visit();
        SystemSetting.ResetUser();
        Visit();
        // The second visit brings back the cookie that the first answer set; after ResetUser the
        // count is 0 again.
        Assert.Equal([0, 1, 0], visitors);

        void Visit()
        {
            for (var page = Web.Http.GetAsync($"http://127.0.0.1:{port}/page"); !page.IsCompleted; Thread.Yield()) Step();
        }
    }

    async Task Serve(string html)
    {
        while (provider.IsListening)
        {
            var call = await provider.GetContextAsync();
            visitors.Add(call.Request.Cookies.Count);
            call.Response.Headers.Add("Set-Cookie", "user=mika; path=/");
            if (call.Request.Url!.AbsolutePath == "/away") call.Response.Redirect($"http://localhost:{port}/page");
            else await call.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(html));
            call.Response.Close();
        }
    }

    static int FreePort()
    {
        // Port 0 lets the system choose a free port, and disposing the probe on return releases it
        // for the listener.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
